import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

import { setReachable } from '#/platform/input/window-focus';

/**
 * Props for a view that stays mounted while it is hidden. While `isOut` is true, it can't be pressed, and
 * screen readers ignore it.
 */
export function useOutOfSight(isOut: boolean) {
  const view = useRef<View>(null);
  useLayoutEffect(() => setReachable(view.current, !isOut), [isOut]);
  return {
    ref: view,
    // Keeps the view in the native layout. Phones remove views that only arrange others, so this one would
    // come and go with `isOut`. Each time, everything inside would leave the screen for a moment: a text
    // field would lose the keyboard, and a video its picture.
    collapsable: false,
    pointerEvents: isOut ? 'none' : 'auto',
    'aria-hidden': isOut,
  } as const;
}
