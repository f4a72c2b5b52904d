import type { Animated } from 'react-native';

export type PagePosition = Animated.AnimatedInterpolation<number>;

/**
 * After a swipe that began on page `from`, calls `onLand` as soon as another page has been reached. Does
 * nothing on phones, where the pager reports this itself.
 */
export const usePageLanding = (
  _position: PagePosition,
  _from: number | undefined,
  _onLand: (index: number) => void,
) => {};
