import type { Animated } from 'react-native';

export type PagePosition = Animated.AnimatedInterpolation<number>;

/**
 * For swiped pages that have been let go on page `from`: tells at once that they have come to
 * another one. On phones the pager does that itself.
 */
export const usePageLanding = (
  _position: PagePosition,
  _from: number | undefined,
  _onLand: (index: number) => void,
) => {};
