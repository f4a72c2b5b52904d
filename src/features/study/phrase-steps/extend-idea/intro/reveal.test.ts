import type { RevealEvent } from '#/components/steps/revealing';

import { NOTHING_REVEALED, reveal } from './reveal';

const PRESS: RevealEvent[] = ['advance', 'arrived'];

it.each<[string, RevealEvent[], number, number | undefined]>([
  ['plays the first item before showing it', [], 1, 0],
  ['ignores a press during the animation', ['advance', 'advance'], 2, 0],
  ['plays the second item after the second press', [...PRESS, ...PRESS], 3, 1],
  ['plays nothing after the third press', [...PRESS, ...PRESS, ...PRESS], 4, undefined],
  [
    'shows the next part when the screen has slid in, but keeps playing the same sound',
    ['advance', 'transitionEnd'],
    3,
    0,
  ],
  [
    'still reacts to the arrow after the screen has slid in',
    ['advance', 'transitionEnd', 'arrived', 'advance'],
    4,
    undefined,
  ],
  ['shows nothing more after the button', Array(6).fill('transitionEnd'), 5, 0],
])('%s', (_, events, stage, heard) =>
  expect(events.reduce(reveal, NOTHING_REVEALED)).toMatchObject({ stage, heard }),
);
