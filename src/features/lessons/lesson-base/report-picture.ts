import { useEffect, useRef, useState, type RefObject } from 'react';
import type { View } from 'react-native';

import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import { holdStill } from '#/platform/input/system-question';
import { screenShot } from '#/platform/sharing/screen-shot';

import { sayTryAgain } from './lesson-run';

interface Options {
  /** Opens the report sheet even if the picture couldn't be taken. */
  isOptional?: boolean;
}

/**
 * Takes a picture of `view` when the learner presses the report button, then opens the report sheet. The app
 * pauses from the press on, so that the picture and the report are about the same moment.
 */
export function useReportPicture(
  sheet: RefObject<GlobalReportHandle | null>,
  { isOptional = false }: Options = {},
) {
  const view = useRef<View>(null);
  const [isCapturing, setCapturing] = useState(false);
  const [imageUri, setImageUri] = useState<string>();

  // Pauses the app while the picture is taken. In the render that ends this pause, the report sheet opens
  // and pauses the screen again, so nothing moves in between.
  useEffect(() => (isCapturing ? holdStill() : undefined), [isCapturing]);

  async function handleReport() {
    setCapturing(true);
    const { uri } = await screenShot(view.current);
    setCapturing(false);
    setImageUri(uri);
    if (uri || isOptional) sheet.current?.collapse();
    else sayTryAgain();
  }

  return { view, isCapturing, imageUri, handleReport };
}
