import type { PictureToShare, ShareEnding } from './share-picture';
import { SHARPNESS, viewCanvas } from './view-canvas';

function download(file: File) {
  const address = URL.createObjectURL(file);
  const link = Object.assign(document.createElement('a'), { href: address, download: file.name });
  link.click();
  // The browser reads the address once the click has been dealt with.
  setTimeout(() => URL.revokeObjectURL(address), 1000);
}

/** Many browsers share no files: the picture is downloaded then. */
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
