import type { LevelInfo } from '#/features/account/way-in/levels';

import { cardState, startCard, type CardEvent, type CardState } from './card-state';

const one: LevelInfo = { level_name: 'một' };
const two: LevelInfo = { level_name: 'hai' };

const reload: CardEvent = { type: 'levelsAsked', isOtherStage: false };
const otherStage: CardEvent = { type: 'levelsAsked', isOtherStage: true };
const ask = (levelId: number): CardEvent => ({ type: 'levelAsked', levelId });
const get = (info: LevelInfo): CardEvent => ({ type: 'loaded', info });
const slow: CardEvent = { type: 'isSlow' };
const fail: CardEvent = { type: 'failed' };
const pickLocked: CardEvent = { type: 'lockedPicked', levelId: 3 };

const shown = [reload, ask(1), get(one)];
const quiet = { phase: 'quiet', info: null, due: { event: slow, after: 500 } } as const;

it.each<[string, CardEvent[], Partial<CardState>]>([
  ['shows placeholders for the first level', [reload, ask(1)], { phase: 'loading', info: null }],
  ['shows a level that has loaded', shown, { phase: 'shown', info: one }],
  [
    'keeps the missions during a reload',
    [...shown, reload, ask(1)],
    { phase: 'loading', info: one },
  ],
  ['drops the missions if the reload leads to another level', [...shown, reload, ask(2)], quiet],
  [
    'shows placeholders and no level while another stage loads',
    [...shown, otherStage],
    { phase: 'loading', levelId: null },
  ],
  [
    'shows no placeholders at first for a pressed level',
    [...shown, ask(2)],
    { ...quiet, levelId: 2 },
  ],
  [
    'shows placeholders for a slow level',
    [...shown, ask(2), slow],
    { phase: 'loading', info: null },
  ],
  [
    'shows a pressed level that has loaded',
    [...shown, ask(2), get(two)],
    { phase: 'shown', info: two },
  ],
  [
    'ignores a slowness event after the level has loaded',
    [...shown, ask(2), get(two), slow],
    { phase: 'shown', info: two },
  ],
  ['shows a locked level at once', [...shown, ask(2), pickLocked], { phase: 'shown', levelId: 3 }],
  [
    'shows no old missions after a failure',
    [...shown, reload, fail],
    { phase: 'failed', info: null },
  ],
  ['shows no placeholders at first for a second attempt', [...shown, fail, ask(1)], quiet],
])('%s', (_, events, expected) => {
  const state = events.reduce(cardState, startCard(1));
  expect(state).toMatchObject(expected);
  expect(state.due).toEqual(expected.due);
});
