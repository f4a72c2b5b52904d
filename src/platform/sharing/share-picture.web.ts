import type { PictureToShare, ShareEnding } from './share-picture';
import { SHARPNESS, viewCanvas } from './view-canvas';

function download(file: File) {
  const address = URL.createObjectURL(file);
  const link = Object.assign(document.createElement('a'), { href: address, download: file.name });
  link.click();
  // The browser only reads the URL after the click has been handled.
  setTimeout(() => URL.revokeObjectURL(address), 1000);
}

/** Offers a view as a picture to other apps, or downloads it if the browser can't share files. */
export async function sharePicture({
  view,
  fileName,
  title,
  message,
  format,
}: PictureToShare): Promise<ShareEnding> {
  const canvas = await viewCanvas(view.current as unknown as HTMLElement, SHARPNESS);
  const type = format === 'png' ? 'image/png' : 'image/jpeg';
  const drawn = await new Promise<Blob | null>((take) => canvas.toBlob(take, type, 1));
  if (!drawn) throw new Error('The view could not be drawn');
  const file = new File([drawn], `${fileName}.${format}`, { type });

  if (navigator.canShare?.({ files: [file] })) {
    try {
      await navigator.share({ files: [file], title, text: message });
      return 'shared';
    } catch (error) {
      if ((error as DOMException).name === 'AbortError') return undefined;
    }
  }
  download(file);
  return 'kept';
}
