import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { onBackPress } from '#/platform/input/back-button';

/**
 * Runs the callback instead of going back when the learner presses the Back button of the phone or browser
 * while this screen is in front.
 */
export function useBackPress(callback: () => void) {
  useFocusEffect(
    useCallback(
      () =>
        onBackPress(() => {
          callback();
          return true;
        }),
      [callback],
    ),
  );
}

const doNothing = () => {};

/** Makes the Back button do nothing, for screens that can only be left through a button of their own. */
export const useBlockBack = () => useBackPress(doNothing);
