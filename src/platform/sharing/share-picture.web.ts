import type { PictureToShare } from './share-picture';

/** Pixels for each point, as on a good phone: whoever gets the picture may look at it on one. */
const SHARPNESS = 3;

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
  const { default: html2canvas } = await import('html2canvas');
  const canvas = await html2canvas(view.current as unknown as HTMLElement, {
    useCORS: true,
    scale: SHARPNESS,
  });
  const type = format === 'png' ? 'image/png' : 'image/jpeg';
  const drawn = await new Promise<Blob | null>((take) => canvas.toBlob(take, type, 1));
  if (!drawn) throw new Error('The view could not be drawn');
  const file = new File([drawn], `${fileName}.${format}`, { type });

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
