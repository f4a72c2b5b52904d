import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { onBackPress } from '#/platform/input/back-button';

/**
 * While the screen is in front, the phone's Back button runs the callback and does nothing else.
 * A hook must be named like one (not `handleBackPress`): the compiler skips any other function on a
 * later draw when its arguments have not changed.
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

/** For screens that are left through their own button only. */
export const useBlockBack = () => useBackPress(doNothing);
