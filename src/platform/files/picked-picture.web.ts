import { launchImageLibraryAsync } from 'expo-image-picker';

import type { FormFile } from './form-file';

const TYPE = 'image/jpeg';
const QUALITY = 0.4;

/** Browsers have no window to cut a picture in: its middle is taken. */
async function cutMiddle(uri: string, side: number) {
  const picture = new Image();
  picture.src = uri;
  await picture.decode();
  const { naturalWidth: width, naturalHeight: height } = picture;
  const edge = Math.min(width, height);

  const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side });
  const drawing = canvas.getContext('2d')!;
  // The new type knows no transparency, which would turn black.
  drawing.fillStyle = 'white';
  drawing.fillRect(0, 0, side, side);
  drawing.drawImage(picture, (width - edge) / 2, (height - edge) / 2, edge, edge, 0, 0, side, side);
  return new Promise<Blob>((resolve, reject) => {
    canvas.toBlob(
      (blob) => (blob ? resolve(blob) : reject(new Error('No picture'))),
      TYPE,
      QUALITY,
    );
  });
}

export async function pickSquarePicture(side: number): Promise<FormFile | undefined> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: ['images'] });
  const uri = assets?.[0]?.uri;
  if (!uri) return undefined;
  try {
    const blob = await cutMiddle(uri, Math.round(side));
    return { uri: URL.createObjectURL(blob), name: 'avatar.jpg', type: TYPE };
  } finally {
    URL.revokeObjectURL(uri);
  }
}
