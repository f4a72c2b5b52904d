import { coffee } from '../course/food.mjs';
import { lamp } from '../course/indoors.mjs';
import { place } from '../kit.mjs';
import { closeBy, room, tableTop, thing, who } from './stage.mjs';

const FIVE = [
  ['grandmother', 1.1],
  ['doctor', 1.25],
  ['girl', 0.95],
  ['interviewer', 1.18],
  ['boy', 0.95],
];

const apples = [
  [150, 138],
  [182, 138],
  [214, 138],
  [166, 112],
  [198, 112],
];

/**
 * Scenes for the lessons of the communication road, in addition to those that were drawn for words and
 * phrases.
 */
export const talkScenes = {
  cafe: room(
    'mint',
    place(lamp(), 196, 0),
    closeBy('barista', 100, 84, 1),
    tableTop(),
    place(coffee(), 196, 160, 0.8),
  ),
  market: room(
    'yellow',
    closeBy('seller', 78, 84, 1),
    tableTop(),
    apples.map(([x, y]) => thing('red-apple', x, y, 40)),
  ),
  five: room(
    'peach',
    FIVE.map(([name, size], at) => who(name, 40 + at * 49, { arms: 'hanging' }, size)),
  ),
};
