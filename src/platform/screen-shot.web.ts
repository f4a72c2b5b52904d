import type { View } from 'react-native';

import type { ScreenShot } from './screen-shot';

/** The library that draws the page into a picture is large: it comes with the first report. */
export async function screenShot(view?: View | null): Promise<ScreenShot> {
  try {
    const { captureRef, captureScreen } = await import('react-native-view-shot');
    const picture = { format: 'jpg', result: 'data-uri' } as const;
    const taking = view
      ? captureRef(view, { ...picture, quality: 1 })
      : captureScreen({ ...picture, quality: 0.8 });
    return { uri: await taking };
  } catch (error) {
    return { error };
  }
}
