import { countPlays, startPlays, type PlayEvent, type PlayRules } from './play-limit';

const atPress: PlayRules = {
  most: 2,
  countedAt: 'press',
  toasts: { first: null, left: 1500, last: null },
  isHidden: true,
};
const atEnd: PlayRules = { ...atPress, countedAt: 'end' };

const FIRST = 'Bạn có 2 lần nghe';
const ONE_LEFT = 'Bạn còn 1 lần nghe';
const LAST = 'Số lần nghe lại đã hết';

it.each<[string, PlayRules, PlayEvent['type'][], [number, string | undefined]]>([
  ['nothing yet', atPress, [], [0, FIRST]],
  ['a press counts', atPress, ['press'], [1, undefined]],
  ['one play', atPress, ['press', 'end'], [1, ONE_LEFT]],
  ['the last press locks', atPress, ['press', 'end', 'press'], [2, undefined]],
  ['all plays', atPress, ['press', 'end', 'press', 'end'], [2, LAST]],
  ['a broken play is given back', atPress, ['press', 'fail'], [0, undefined]],
  ['a pause doesn’t count', atEnd, ['press', 'press', 'press'], [0, undefined]],
  ['only the end counts', atEnd, ['press', 'end'], [1, ONE_LEFT]],
  ['nothing to give back', atEnd, ['press', 'fail'], [0, undefined]],
])('%s', (_, rules, events, [plays, toast]) => {
  const limit = events.reduce(
    (before, type) => countPlays(before, { type }, rules),
    startPlays(rules),
  );
  expect([limit.plays, limit.toast]).toEqual([plays, toast]);
});
