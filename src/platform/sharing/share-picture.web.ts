import type { PictureToShare } from './share-picture';

function download(file: File) {
  const address = URL.createObjectURL(file);
  const link = Object.assign(document.createElement('a'), { href: address, download: file.name });
  link.click();
  // The browser reads the address once the click has been dealt with.
  setTimeout(() => URL.revokeObjectURL(address), 1000);
}

/** Many browsers share no files: the picture is downloaded then. */
export async function sharePicture({ view, fileName, title, message, format }: PictureToShare) {
  // The library that draws a view into a picture is large.
  const { captureRef } = await import('react-native-view-shot');
  const base64 = await captureRef(view, { format, quality: 1, result: 'base64' });
  const bytes = Uint8Array.from(atob(base64), (sign) => sign.charCodeAt(0));
  const type = format === 'png' ? 'image/png' : 'image/jpeg';
  const file = new File([bytes], `${fileName}.${format}`, { type });

  if (navigator.canShare?.({ files: [file] })) {
    try {
      await navigator.share({ files: [file], title, text: message });
      return false;
    } catch (error) {
      if ((error as DOMException).name === 'AbortError') return false;
    }
  }
  download(file);
  return true;
}
