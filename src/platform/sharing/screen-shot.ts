import type { View } from 'react-native';
import { captureRef, captureScreen } from 'react-native-view-shot';

export interface ScreenShot {
  /** The address of the picture. */
  uri?: string;
  error?: unknown;
}

/** A picture of what the learner sees, or of one view of it, for a problem report. Never fails. */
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
