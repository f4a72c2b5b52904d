import { afterSpoken, afterTyped, NO_TRIES, type Outcome, type Typed } from './tries';

/** A typed try, or the score of a spoken one. */
type Try = number | Typed;

const spoken = (score: number) => ({
  total_score: score / 100,
  result: [{ score: score / 100, letters: [] }],
});

function lastOf(tries: Try[]) {
  let outcome: Outcome & { isLast?: boolean } = {
    tries: NO_TRIES,
    countsForRun: false,
    countsForSkip: false,
  };
  for (const next of tries) {
    outcome =
      typeof next === 'number'
        ? afterSpoken(outcome.tries, spoken(next))
        : afterTyped(outcome.tries, next);
  }
  return outcome;
}

function marksOf({ tries, countsForSkip, countsForRun, isLast }: ReturnType<typeof lastOf>) {
  const marks = {
    details: tries.hasDetails,
    done: tries.isDone,
    ends: isLast,
    known: tries.isKnown,
    skip: countsForSkip,
    run: countsForRun,
  };
  return Object.entries(marks)
    .flatMap(([name, isOn]) => (isOn ? [name] : []))
    .join(' ');
}

const PRAISE = expect.stringMatching(/^(Ái chà|Phát âm cũng|Chiến thần|Cứ gọi)/);

it.each<[Try[], string, unknown]>([
  [[29], '', 'Không sao, thử lại nào'],
  [[30], 'details', 'Cố đạt 75 điểm nhé '],
  [[64], 'details', 'Cố đạt 75 điểm nhé '],
  [[65], 'details skip', 'Cố đạt 75 điểm nhé '],
  [[74], 'details skip', 'Cố đạt 75 điểm nhé '],
  [[74.5], 'details done known skip run', PRAISE],
  [[10, 29], 'details', 'Không ổn rồi'],
  [[10, 34], 'details', 'Cố thêm tí nữa nha'],
  [[10, 35], 'details done', 'Cố thêm tí nữa nha'],
  [[10, 75], 'details done known', PRAISE],
  [[10, 10, 0], 'details done', 'Không ổn rồi'],
  [[10, 10, 90], 'details done', PRAISE],
  [[80, 10], 'details done known', 'Không ổn rồi'],

  [['right'], 'ends known skip run', 'Đúng rồi bạn ơi'],
  [['wrong'], '', 'Thử lại bạn nhé!'],
  [['wrong', 'right'], 'details ends known', 'Đúng rồi bạn ơi'],
  [['wrong', 'wrong'], 'details', 'Thử lại bạn nhé!'],
  [['wrong', 'wrong', 'right'], 'details ends', 'Đúng rồi bạn ơi'],
  [['wrong', 'wrong', 'wrong'], 'details ends', 'Sai quá rồi'],

  [['wrong', 40], 'details done', 'Cố thêm tí nữa nha'],
  [[10, 10, 'wrong'], 'details ends', 'Sai quá rồi'],
  [[10, 10, 10, 'wrong'], 'details done', undefined],
  [[10, 10, 10, 'wrong', 'wrong', 'wrong', 'revealed'], 'details done ends', undefined],
])('turns the tries %j into the flags "%s"', (tries, marks, text) => {
  const outcome = lastOf(tries);
  expect(marksOf(outcome)).toBe(marks);
  expect(outcome.notice?.text).toEqual(text);
});

it('offers the model recording after a first try only if the first word in it scored at least 30', () => {
  const weak = (score: number) => ({ total_score: 0.2, result: [{ score, letters: [] }] });
  expect(afterSpoken(NO_TRIES, weak(0.29)).tries.hasSpeaker).toBe(false);
  expect(afterSpoken(NO_TRIES, weak(0.3)).tries).toMatchObject({
    hasSpeaker: true,
    letters: undefined,
  });
  expect(lastOf([0, 0]).tries.hasSpeaker).toBe(true);
});

it('treats a missing score as 0, and accepts a passing score that comes without word details', () => {
  expect(afterSpoken(NO_TRIES, {}).tries).toMatchObject({ count: 1, score: 0, isDone: false });
  expect(afterSpoken(lastOf([50]).tries, { total_score: 0.8 }).tries).toMatchObject({
    isDone: true,
    letters: undefined,
  });
});
