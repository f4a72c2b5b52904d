/*
 * Feeds lists of events to `countPlays`, beginning with the state from `startPlays`, and compares
 * the final number of plays and the toast. The two sets of rules differ only in when a play
 * counts.
 */
import { countPlays, startPlays, type PlayEvent, type PlayRules } from './play-limit';

const atPress: PlayRules = {
  most: 2,
  countedAt: 'press',
  toasts: { first: null, left: 1500, last: null },
  isHidden: true,
};
/**
 * The same events give other numbers here: a press alone adds nothing, and a failure has nothing
 * to take back.
 */
const atEnd: PlayRules = { ...atPress, countedAt: 'end' };

const FIRST = 'Bạn có 2 lần nghe';
const ONE_LEFT = 'Bạn còn 1 lần nghe';
const LAST = 'Số lần nghe lại đã hết';

// No toast is expected right after a press, because `isHidden` removes it. A failure doesn't bring
// it back.
it.each<[string, PlayRules, PlayEvent['type'][], [number, string | undefined]]>([
  ['starts with no plays', atPress, [], [0, FIRST]],
  ['counts a play at the press', atPress, ['press'], [1, undefined]],
  ['says after a play how many are left', atPress, ['press', 'end'], [1, ONE_LEFT]],
  ['counts the last play at the press too', atPress, ['press', 'end', 'press'], [2, undefined]],
  [
    'says after the last play that none are left',
    atPress,
    ['press', 'end', 'press', 'end'],
    [2, LAST],
  ],
  ['doesn’t count a play that fails', atPress, ['press', 'fail'], [0, undefined]],
  [
    'doesn’t count presses if only whole plays count',
    atEnd,
    ['press', 'press', 'press'],
    [0, undefined],
  ],
  ['counts a whole play at its end', atEnd, ['press', 'end'], [1, ONE_LEFT]],
  ['doesn’t subtract a failed play that wasn’t counted', atEnd, ['press', 'fail'], [0, undefined]],
])('%s', (_, rules, events, [plays, toast]) => {
  const limit = events.reduce(
    (before, type) => countPlays(before, { type }, rules),
    startPlays(rules),
  );
  // Compares only these two fields, so the time limit in `due` isn't checked.
  expect([limit.plays, limit.toast]).toEqual([plays, toast]);
});
