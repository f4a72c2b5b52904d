import './route-params';
import type { Feature } from '#/services/feature';

import { clubReducer } from './slice';

/** What all of the club stands on: its requests, its two lines to the broker, the way into a room. */
export const clubBase: Feature = {
  slices: { club: clubReducer },
};
