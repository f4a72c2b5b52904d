// The round pictures of the activities for two learners in a room of the speaking club.
import { box, down, mirror, place } from '../kit.mjs';
import { words } from '../lettering.mjs';
import { bubble, voice } from '../things.mjs';
import { apple, coffee } from './food.mjs';
import { round } from './lessons.mjs';

export const club = {
  // One learner describes the word on the card, the other guesses it.
  'guessing-word': round(
    'yellow',
    place(
      [box(-17, -21, 34, 42, 5, down('#FFFFFF', '#F1EEF8')), place(apple(), 0, 17, 0.56)],
      24,
      36,
      1,
      -8,
    ),
    place(
      mirror([
        bubble(down('#3BDDB2', '#12928F')),
        mirror(words('?', 0, 14, 46, '#fff', { centred: true })),
      ]),
      45,
      21,
      0.34,
    ),
  ),
  'mini-talk': round(
    'pink',
    place(coffee(), 28, 56, 0.4),
    place(mirror(bubble(down('#3BDDB2', '#12928F'), voice('#fff'))), 44, 20, 0.36),
  ),
};
