import type { RefObject } from 'react';
import type { View } from 'react-native';

import { SHARPNESS, viewCanvas } from './view-canvas';

export async function viewPicture(view: RefObject<View | null>) {
  const canvas = await viewCanvas(view.current as unknown as HTMLElement, SHARPNESS);
  return canvas.toDataURL('image/png');
}
