/*
 * Lists the finished grounds under their figure names.
 */
import { island } from './island.mjs';
import { town } from './town.mjs';

export const grounds = { 'map-town': town, 'map-island': island };
