import { captureScreen } from 'react-native-view-shot';

export interface ScreenShot {
  /** The address of the picture. */
  uri?: string;
  error?: unknown;
}

/** A picture of what the learner sees, for a problem report. Never fails. */
export async function screenShot(): Promise<ScreenShot> {
  try {
    return { uri: await captureScreen({ format: 'jpg', quality: 0.8 }) };
  } catch (error) {
    return { error };
  }
}
