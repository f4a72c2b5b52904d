import type { ScreenShot } from './screen-shot';

/** The library that draws the page into a picture is large: it comes with the first report. */
export async function screenShot(): Promise<ScreenShot> {
  try {
    const { captureScreen } = await import('react-native-view-shot');
    return { uri: await captureScreen({ format: 'jpg', quality: 0.8 }) };
  } catch (error) {
    return { error };
  }
}
