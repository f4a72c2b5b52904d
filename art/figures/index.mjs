/*
 * Gathers all figures by name; a later group would replace an earlier figure's duplicate name.
 */
import { island } from './island.mjs';
import { people } from './people.mjs';
import { talkers } from './taxi-driver.mjs';
import { things } from './things.mjs';
import { town } from './town.mjs';

export const figures = {
  'map-town': town,
  'map-island': island,
  ...people,
  ...talkers,
  ...things,
};
