// The scenes of the listening course's films: two people who talk, or the thing that they talk about.
import { CAST } from '../course/cast.mjs';
import { coffee } from '../course/food.mjs';
import { lamp } from '../course/indoors.mjs';
import { bust } from '../course/people.mjs';
import { shop } from '../course/places.mjs';
import { circle, place } from '../kit.mjs';
import { CORAL, land, plain, pointer, room, sign, tableTop, thing, town } from './stage.mjs';

/** A woman and a man. `faces` describes how each of them looks at this moment. */
export const pair = (faces, woman, man, y = 92) => [
  place(bust({ ...CAST[woman], ...faces.woman }), 74, y, 1.1),
  place(bust({ ...CAST[man], ...faces.man }), 246, y, 1.1),
];

const apples = [
  [130, 154],
  [160, 154],
  [190, 154],
  [145, 130],
  [175, 130],
].map(([x, y]) => thing('red-apple', x, y, 36));

export const filmScenes = {
  market: (faces) =>
    land('sky', place(shop(), 160, 156, 1.25), pair(faces, 'seller', 'boy'), tableTop(), apples),
  // The sign doesn't show the price, because the lesson asks about it.
  apples: () => plain('yellow', thing('red-apple', 118, 104, 108), sign('1 kg', 222, 114, 40)),
  paying: () => plain('mint', thing('dollar-banknote', 160, 96, 140)),

  cafe: (faces) =>
    room(
      'mint',
      place(lamp(), 160, 0),
      pair(faces, 'barista', 'colleague'),
      tableTop(),
      place(coffee(), 160, 166, 0.8),
    ),
  coffee: () => room('mint', tableTop(), place(coffee(), 160, 172, 1.5)),
  cake: () => plain('pink', thing('shortcake', 160, 100, 130)),

  street: (faces) => town(thing('bus', 160, 112, 124), pair(faces, 'girl', 'driver', 104)),
  corner: () =>
    town(
      thing('hotel', 200, 88, 140),
      thing('bus-stop', 92, 118, 84),
      circle(124, 90, 15, CORAL, { stroke: '#fff', 'stroke-width': 3 }),
      sign('9', 124, 97, 20, '#fff'),
      pointer(92, 68),
    ),
  clock: () => plain('lilac', thing('alarm-clock', 160, 98, 130)),
};
