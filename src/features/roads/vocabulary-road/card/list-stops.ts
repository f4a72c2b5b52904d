import type { LayoutRectangle } from 'react-native';

import { ratioH } from '#/theme/scale';

export type Place = Pick<LayoutRectangle, 'y' | 'height'>;

/** The height of the gap between two missions. */
export const ROW_GAP = 1 + 2 * ratioH(8);

export const bottomOf = (place?: Place) => (place ? place.y + place.height : 0);

/** Returns the scroll offset at which a mission is the first one that is fully visible. */
export const stopAt = ({ y }: Place) => Math.max(y - ROW_GAP, 0);

/**
 * Returns the smallest scroll offset at which a mission is visible down to its lower edge, and no mission is
 * cut off at the top.
 */
export function stopShowing(place: Place, places: Place[], listHeight: number) {
  const least = Math.max(bottomOf(place) - listHeight, 0);
  return places.map(stopAt).find((stop) => stop >= least) ?? least;
}
