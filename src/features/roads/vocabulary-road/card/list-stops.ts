import type { LayoutRectangle } from 'react-native';

import { ratioH } from '#/theme/scale';

export type Place = Pick<LayoutRectangle, 'y' | 'height'>;

/** Between two missions. */
export const ROW_GAP = 1 + 2 * ratioH(8);

export const bottomOf = (place?: Place) => (place ? place.y + place.height : 0);

/** The offset at which a mission stands first, whole. */
export const stopAt = ({ y }: Place) => Math.max(y - ROW_GAP, 0);

/** The least offset that shows a mission down to its foot, and cuts none off at the top. */
export function stopShowing(place: Place, places: Place[], listHeight: number) {
  const least = Math.max(bottomOf(place) - listHeight, 0);
  return places.map(stopAt).find((stop) => stop >= least) ?? least;
}
