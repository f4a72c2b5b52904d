import { judge, NO_ATTEMPTS } from './attempts';

const said = (...scores: number[]) => ({
  total_score: scores.reduce((sum, score) => sum + score, 0) / scores.length,
  result: scores.map((score) => ({ score, letters: [] })),
});

const PRAISE = expect.stringMatching(/^(Ái chà chà|Phát âm cũng|Chiến thần|Cứ gọi là)/);

it.each([
  ['passes at the pass mark', [0.75], 75, true, PRAISE],
  ['rounds the score down', [0.749], 74, false, 'Không sao, thử lại nào'],
  ['scores 0.57 as 57, not 56', [0.57], 57, false, 'Không sao, thử lại nào'],
  ['judges a sentence by its total score', [0.95, 0.2, 0.2], 45, false, 'Không sao, thử lại nào'],
])('%s', (_, scores, score, hasPassed, text) => {
  expect(judge(NO_ATTEMPTS, said(...scores))).toMatchObject({
    attempts: { count: 1, score, hasPassed },
    notice: { text },
  });
});

it('lowers the pass mark at the third attempt, and accepts any score from the fourth on', () => {
  const heard = [0.4, 0.4, 0.29, 0.1, 0.2].map((score) => said(score));
  let attempts = NO_ATTEMPTS;
  const outcomes = heard.map((take) => {
    const outcome = judge(attempts, take)!;
    ({ attempts } = outcome);
    return [attempts.hasPassed, outcome.notice?.text];
  });
  expect(outcomes).toEqual([
    [false, 'Không sao, thử lại nào'],
    [false, 'Không sao, thử lại nào'],
    [false, 'Cố thêm tí nữa nha'],
    [true, undefined],
    [true, undefined],
  ]);

  const passed = judge(NO_ATTEMPTS, said(0.8))!.attempts;
  expect(judge(passed, said(0.1))?.attempts).toMatchObject({ score: 10, hasPassed: true });
});

it('returns nothing if no word was scored', () => {
  expect(judge(NO_ATTEMPTS, { total_score: 0.9 })).toBeUndefined();
  expect(judge(NO_ATTEMPTS, { result: [] })).toBeUndefined();
});
