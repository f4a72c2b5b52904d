import type { View } from 'react-native';

import type { ScreenShot } from './screen-shot';
import { viewCanvas } from './view-canvas';

export async function screenShot(view?: View | null): Promise<ScreenShot> {
  try {
    const screen = document.getElementById('root')!;
    const canvas = await viewCanvas((view as unknown as HTMLElement | null) ?? screen);
    return { uri: canvas.toDataURL('image/jpeg', view ? 1 : 0.8) };
  } catch (error) {
    return { error };
  }
}
