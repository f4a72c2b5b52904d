import { launchImageLibraryAsync } from 'expo-image-picker';

import type { FormFile } from './form-file';

const TYPE = 'image/jpeg';
const QUALITY = 0.4;

/** The part of a picture to keep, in the picture's own pixels, and the factor to scale it by. */
interface Cut {
  left?: number;
  top?: number;
  width: number;
  height: number;
  scale?: number;
}

async function redraw(uri: string, cutOf: (picture: HTMLImageElement) => Cut) {
  const picture = new Image();
  picture.src = uri;
  await picture.decode();
  const { left = 0, top = 0, width, height, scale = 1 } = cutOf(picture);

  const size = { width: Math.round(width * scale), height: Math.round(height * scale) };
  const canvas = Object.assign(document.createElement('canvas'), size);
  const drawing = canvas.getContext('2d')!;
  // JPEG has no transparency: without a white background, transparent areas would turn black.
  drawing.fillStyle = 'white';
  drawing.fillRect(0, 0, size.width, size.height);
  drawing.drawImage(picture, left, top, width, height, 0, 0, size.width, size.height);
  return new Promise<Blob>((resolve, reject) => {
    canvas.toBlob(
      (blob) => (blob ? resolve(blob) : reject(new Error('No picture'))),
      TYPE,
      QUALITY,
    );
  });
}

async function pick(cutOf: (picture: HTMLImageElement) => Cut): Promise<FormFile | undefined> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: ['images'] });
  const uri = assets?.[0]?.uri;
  if (!uri) return undefined;
  try {
    const blob = await redraw(uri, cutOf);
    return { uri: URL.createObjectURL(blob), name: 'picture.jpg', type: TYPE };
  } finally {
    URL.revokeObjectURL(uri);
  }
}

/** About the largest area that an iPhone's browser can draw, in pixels. */
const LARGEST = 16_000_000;

export const pickPicture = () =>
  pick(({ naturalWidth: width, naturalHeight: height }) => ({
    width,
    height,
    scale: Math.min(1, Math.sqrt(LARGEST / (width * height))),
  }));

/** Browsers offer no way to crop a picture, so this takes the middle of it. */
export const pickSquarePicture = (side: number) =>
  pick(({ naturalWidth: width, naturalHeight: height }) => {
    const edge = Math.min(width, height);
    return {
      left: (width - edge) / 2,
      top: (height - edge) / 2,
      width: edge,
      height: edge,
      scale: side / edge,
    };
  });
