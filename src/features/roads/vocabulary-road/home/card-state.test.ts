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
  ['the first level waits behind placeholders', [reload, ask(1)], { phase: 'loading', info: null }],
  ['then it shows', shown, { phase: 'shown', info: one }],
  ['a reload keeps its missions', [...shown, reload, ask(1)], { phase: 'loading', info: one }],
  ['unless it leads elsewhere', [...shown, reload, ask(2)], quiet],
  ['another stage keeps nothing', [...shown, otherStage], { phase: 'loading', levelId: null }],
  ['a pressed level is quiet at first', [...shown, ask(2)], { ...quiet, levelId: 2 }],
  ['placeholders come when it is slow', [...shown, ask(2), slow], { phase: 'loading', info: null }],
  ['not once it is here', [...shown, ask(2), get(two)], { phase: 'shown', info: two }],
  ['nor right after that', [...shown, ask(2), get(two), slow], { phase: 'shown', info: two }],
  ['nor over a locked one', [...shown, ask(2), pickLocked], { phase: 'shown', levelId: 3 }],
  ['a failure leaves no old missions', [...shown, reload, fail], { phase: 'failed', info: null }],
  ['a second attempt starts quietly', [...shown, fail, ask(1)], quiet],
])('%s', (_, events, expected) => {
  const state = events.reduce(cardState, startCard(1));
  expect(state).toMatchObject(expected);
  expect(state.due).toEqual(expected.due);
});
