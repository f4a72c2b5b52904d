// The pictures of the local server's course: {name: SVG}.
import { badges, branches } from './badges.mjs';
import { campaigns } from './campaigns.mjs';
import { certificates } from './certificates.mjs';
import { club } from './club.mjs';
import { gym } from './gym.mjs';
import { intros } from './intros.mjs';
import { leaguePictures } from './league.mjs';
import { lessons } from './lessons.mjs';
import { levels } from './levels.mjs';
import { listening } from './listening.mjs';
import { mascot } from './mascot.mjs';
import { newYear } from './new-year.mjs';
import { topics } from './topics.mjs';
import { worlds } from './worlds.mjs';

/**
 * Turns {name: picture} into pairs with a prefixed name, such as `certificate-a1` for the key `a1`
 * of the certificates.
 */
const named = (kind, pictures) =>
  Object.entries(pictures).map(([name, svg]) => [`${kind}-${name}`, svg]);

/**
 * The prefixes keep equal names of different kinds apart. If two full names were the same,
 * `Object.fromEntries` would silently keep the later picture. A kind can contain a hyphen itself,
 * as `new-year` does, so the first hyphen of a name doesn't always end its kind.
 */
export const coursePictures = Object.fromEntries([
  ...named('topic', topics),
  ...named('lesson', lessons),
  ...named('level', levels),
  ...named('intro', intros),
  ...named('badge', badges),
  ...named('certificate', certificates),
  ...named('branch', branches),
  ...named('league', leaguePictures),
  ...named('world', worlds),
  ...named('gym', gym),
  ...named('club', club),
  ...named('campaign', campaigns),
  ...named('listening', listening),
  ...named('new-year', newYear),
  ...named('quibo', mascot),
]);
