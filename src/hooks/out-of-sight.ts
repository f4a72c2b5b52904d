import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

import { setReachable } from '#/platform/input/window-focus';

/** Props for a view that stays mounted out of sight: nobody presses it then, or hears of it. */
export function useOutOfSight(isOut: boolean) {
  const view = useRef<View>(null);
  useLayoutEffect(() => setReachable(view.current, !isOut), [isOut]);
  return {
    ref: view,
    // Phones leave out views that only lay others out. Were this one to come and go with `isOut`,
    // everything inside would be taken off the screen for a moment: a field loses the keyboard, a film
    // its picture.
    collapsable: false,
    pointerEvents: isOut ? 'none' : 'auto',
    'aria-hidden': isOut,
  } as const;
}
