import './route-params';
import type { Feature } from '#/services/feature';

import { clubReducer } from './slice';

/**
 * What all parts of the club share: requests, the connections to the broker, and the code that enters a
 * room.
 */
export const clubBase: Feature = {
  slices: { club: clubReducer },
};
