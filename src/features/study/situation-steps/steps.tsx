/*
 * Merges two maps of step players. If both had a key, `cards` would win.
 */
import cards from './cards/steps';
import choices from './choices/steps';

export default { ...choices, ...cards };
