import type { View } from 'react-native';
import { captureRef, captureScreen } from 'react-native-view-shot';

export interface ScreenShot {
  /** The picture's URI. */
  uri?: string;
  error?: unknown;
}

/** Takes a picture of the whole screen, or of one view, for a problem report. Never rejects. */
export async function screenShot(view?: View | null): Promise<ScreenShot> {
  try {
    const taking = view
      ? captureRef(view, { format: 'jpg', quality: 1 })
      : captureScreen({ format: 'jpg', quality: 0.8 });
    return { uri: await taking };
  } catch (error) {
    return { error };
  }
}
