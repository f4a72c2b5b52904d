/*
 * Checks the limits at which a take's score changes the answer and the learner's progress.
 */
import { percentOf, progressAfter, READY, verdict } from './verdict';

// A take without a score gets the same texts as one between the two limits.
it.each([
  [29, 'Không sao, thử lại nào', 'Không ổn rồi'],
  [30, 'Không sao, thử lại nào', 'Không ổn rồi'],
  [31, 'Cố đạt 75 điểm nhé', 'Cố thêm tí nữa nha'],
  [74, 'Cố đạt 75 điểm nhé', 'Cố thêm tí nữa nha'],
  [undefined, 'Cố đạt 75 điểm nhé', 'Cố thêm tí nữa nha'],
])(
  'answers %s percent with "%s" after the first take, and with "%s" later',
  (percent, first, later) => {
    expect(verdict(percent, true).text).toBe(first);
    expect(verdict(percent, false).text).toBe(later);
  },
);

// 0.745 becomes 74.5 percent, which rounds to 75. Which praise comes back isn't fixed, so one of
// the four is enough.
it('praises a score that rounds up to 75', () => {
  const percent = percentOf({ total_score: 0.745 });
  expect(percent).toBe(75);
  expect([
    'Ái chà chà được quá',
    'Phát âm cũng khá chuẩn',
    'Chiến thần phát âm',
    'Cứ gọi là tốt',
  ]).toContain(verdict(percent, true).text);
});

// A 75 reaches READY at once, 30 and 74 add one step each, and 29 or a missing score adds nothing.
it.each([
  ['one good take', [75], true],
  ['two fair takes', [30, 74], true],
  ['a fair and a poor take', [74, 29], false],
  ['ten poor takes', Array(10).fill(29), false],
  ['takes without a score', [undefined, undefined], false],
])(
  'knows whether the learner may go on after %s (%j): %s',
  (_, percents: (number | undefined)[], isReady) => {
    const progress = percents.reduce<number>(
      (before, percent) => progressAfter(before, percent),
      0,
    );
    expect(progress === READY).toBe(isReady);
  },
);
