import type { SpeechCheckResult } from '#/media/speech/types';

import { addTake, isSaidRight, NO_TRY, triesLeft } from './spoken-try';

const takes = (...scores: number[]) =>
  scores.map((total_score, place): SpeechCheckResult => ({
    total_score,
    result: [],
    audio_url: `take ${place + 1}`,
  }));

it.each<[string, number[], [number, string, boolean]]>([
  ['keeps the best take, and the first of equal ones', [0.4, 0.7, 0.7], [70, 'take 2', true]],
  ['ignores a later, weaker take', [0.8, 0.3], [80, 'take 1', true]],
  ['replaces a take that scored nothing', [0, 0], [0, 'take 2', false]],
  ['fails the learner at 51 points', [0.514], [51, 'take 1', false]],
  ['passes the learner at 52 points', [0.515], [52, 'take 1', true]],
])('%s', (_, scores, [score, myAudio, isRight]) => {
  const tries = takes(...scores).reduce(addTake, NO_TRY);
  expect(tries).toMatchObject({ score, myAudio, countRecord: scores.length });
  expect(isSaidRight(tries)).toBe(isRight);
});

it('says how many tries are left', () => {
  const all = [0, 1, 2, 3].map((countRecord) => triesLeft({ ...NO_TRY, countRecord }));
  expect(all).toEqual([
    'Bạn có 3 lần thu âm',
    'Bạn còn 2 lần thu âm',
    'Bạn còn 1 lần thu âm',
    'Bạn đã hết số lần thu âm',
  ]);
});
