/*
 * Checks the reducer behind the level card by replaying lists of events from START and comparing
 * the final state. Short helpers build the events, and each row of the table names a situation,
 * its events and the expected phase, content and delay.
 */
import type { LevelInfo, LevelItem } from '#/features/learn-feed/store/road';

import { cardState, START, type CardEvent } from './card-state';

/**
 * The names differ so that a comparison can tell which level's details are in the state.
 */
const one: LevelInfo = { level_name: 'một' };
const two: LevelInfo = { level_name: 'hai' };
const locked: LevelItem = { id: 3, level_name: 'ba', is_lock: true };

/**
 * Keeps the details at hand, whereas otherStage drops them.
 */
const reload: CardEvent = { type: 'levelsAsked', isOtherStage: false };
const otherStage: CardEvent = { type: 'levelsAsked', isOtherStage: true };
/**
 * Without `level` the row knows nothing of it, and the reducer falls back to null.
 */
const ask = (levelId: number, level?: LevelItem): CardEvent => ({
  type: 'levelAsked',
  levelId,
  level,
});
const get = (info: LevelInfo): CardEvent => ({ type: 'loaded', info });
/**
 * In use this event is scheduled through `due`; here it is sent by hand, so no timer is needed.
 */
const slow: CardEvent = { type: 'isSlow' };
const fail: CardEvent = { type: 'failed' };
const pickLocked: CardEvent = { type: 'lockedPicked', level: locked };

/**
 * The common beginning: level 1 is loaded and visible, with levelId 1.
 */
const shown = [reload, ask(1), get(one)];

// In [...shown, ask(2)] the id differs from 1, so the old details go; the phase was "shown", so it
// turns "quiet" with 500 ms to wait. After a reload the phase is already "loading" and stays so,
// with nothing due.
it.each<[string, CardEvent[], { phase: string; info: unknown; after?: number }]>([
  ['the first level waits behind placeholders', [reload, ask(1)], { phase: 'loading', info: null }],
  ['then it shows', shown, { phase: 'shown', info: one }],
  ['a reload keeps its missions', [...shown, reload, ask(1)], { phase: 'loading', info: one }],
  ['unless it leads elsewhere', [...shown, reload, ask(2)], { phase: 'loading', info: null }],
  ['another stage keeps nothing', [...shown, otherStage], { phase: 'loading', info: null }],
  [
    'a pressed level is quiet at first',
    [...shown, ask(2)],
    { phase: 'quiet', info: null, after: 500 },
  ],
  [
    'and shows what the row knows of it',
    [...shown, ask(2, { id: 2 })],
    { phase: 'quiet', info: { id: 2 }, after: 500 },
  ],
  ['placeholders come when it is slow', [...shown, ask(2), slow], { phase: 'loading', info: null }],
  ['not once it is here', [...shown, ask(2), get(two)], { phase: 'shown', info: two }],
  ['nor over a locked one', [...shown, ask(2), pickLocked], { phase: 'shown', info: locked }],
  ['a failure leaves nothing old', [...shown, reload, fail], { phase: 'failed', info: null }],
  [
    'a second attempt starts quietly',
    [...shown, fail, ask(1)],
    { phase: 'quiet', info: null, after: 500 },
  ],
])('%s', (_, events, { phase, info, after }) => {
  // reduce also passes an index and the array, which cardState ignores.
  const state = events.reduce(cardState, START);
  expect(state).toMatchObject({ phase, info });
  // Where a row gives no `after`, this demands that nothing is scheduled.
  expect(state.due?.after).toBe(after);
});
