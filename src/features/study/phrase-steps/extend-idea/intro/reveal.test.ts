import type { RevealEvent } from '#/components/steps/revealing';

import { NOTHING_REVEALED, reveal } from './reveal';

const PRESS: RevealEvent[] = ['advance', 'arrived'];

it.each<[string, RevealEvent[], number, number | undefined]>([
  ['the first item is heard before it is seen', [], 1, 0],
  ['a press during a move does nothing', ['advance', 'advance'], 2, 0],
  ['the second press changes the sounds', [...PRESS, ...PRESS], 3, 1],
  ['the third one ends them', [...PRESS, ...PRESS, ...PRESS], 4, undefined],
  ['a transition leaves the sounds alone', ['advance', 'transitionEnd'], 3, 0],
  ['the arrow lives on after it', ['advance', 'transitionEnd', 'arrived', 'advance'], 4, undefined],
  ['there is nothing after the button', Array(6).fill('transitionEnd'), 5, 0],
])('%s', (_, events, stage, heard) =>
  expect(events.reduce(reveal, NOTHING_REVEALED)).toMatchObject({ stage, heard }),
);
