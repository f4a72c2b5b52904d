/*
 * Checks stage-test questions that need more than one choice: speaking, arranging letters and
 * words, filling gaps and putting sentences in order. Spoken takes use the browser's microphone
 * permission, while the score of each take is set through `answerCheck` before recording starts.
 * Saved records are then read back, and in the longest test returned as the result, to check both
 * the scores and the look back. Two shorter tests cover a test that can't be ended and a learner
 * without a microphone.
 */
import type { Page } from '@playwright/test';

import type { TestQuestion } from '../../src/features/tests/stage-test/records';
import { choice, expect, question, RESULT, SAVE, test } from '../stage-test';
import { button } from '../test';
import { watchToasts } from '../toasts';

test.use({ permissions: ['microphone'] });

/** How long a take, its upload and its scoring may last on a busy machine. */
const SCORED = { timeout: 15_000 };

/**
 * The reply to one take. The address of the audio is made from the score, so two takes with equal
 * scores would share it.
 */
const scored = (total_score: number) => ({
  total_score,
  audio_url: `/media/${total_score}.wav`,
  result: [{ score: total_score, letters: [{ letter: 'tea', score: total_score, phones: [] }] }],
});

const spoken = question('speaking_normal', 1, { word: 'tea', audio: '/media/weekend.mp3' });
const next = (page: Page) => button(page, 'Câu tiếp theo');

/**
 * Presses the buttons one after another. The order counts, because words and letters are placed in
 * the order they are pressed.
 */
async function press(page: Page, ...names: string[]) {
  for (const name of names) await button(page, name).click();
}

test('the best of three takes is saved, and the first one if two are equally good', async ({
  page,
  server,
  stageTest,
}) => {
  const toasts = await watchToasts(page);
  await stageTest.open({ speaking: [spoken, choice(2)] });
  // A spoken question can't be left before there is a score or the learner has refused to record.
  await expect(next(page)).toBeDisabled();
  const takes = ['Bạn còn 2 lần thu âm', 'Bạn còn 1 lần thu âm', 'Bạn đã hết số lần thu âm'];
  // The second and third takes both score 0.7, so the score alone can't tell them apart. Each take
  // therefore gets its own audio address, and "take-2" in the save shows that an equal later take
  // doesn't replace an earlier one.
  for (const [turn, score] of [0.4, 0.7, 0.7].entries()) {
    await server.answerCheck({ ...scored(score), audio_url: `/media/take-${turn + 1}.wav` });
    // The recording stops by itself, because the word is short.
    await button(page, 'Ghi âm').click();
    // The message has to appear before the loop goes on, since the next round replaces the scored
    // reply and could otherwise change the score of this take.
    await expect.poll(() => toasts, SCORED).toContain(takes[turn]);
  }
  await expect(button(page, 'Ghi âm')).toBeDisabled();

  await next(page).click();
  // The score is saved as a fraction, 0.7, and inside the record as 70. `countRecord` counts all
  // three takes, not only the one that was kept.
  await expect.poll(stageTest.saves).toMatchObject([
    {
      score: 0.7,
      data: {
        content_status: 'Đúng',
        selected: { score: 70, countRecord: 3, myAudio: '/media/take-2.wav' },
      },
    },
  ]);
});

test('a learner answers questions of different types, and looks back at the answers', async ({
  page,
  server,
  stageTest,
}) => {
  const ideas = ['She got up.', 'She had lunch.', 'She went home.'];
  const words = { question: 'Tôi thích trà.', answers: ['I', 'like', 'tea'] };
  await stageTest.open({
    vocabulary: [
      question('vocabulary_arrange_letter', 2, {
        question: 'I drink ______.',
        answers: ['cof', 'fee'],
        true_answer: 'coffee',
      }),
      question('vocabulary_arrange_word', 3, { ...words, true_answer: 'I like tea' }),
      question('listening_4', 4, {
        question: 'The _ near the _ .',
        answers: ['bank', 'bank', 'park'],
        audio: '/media/weekend.mp3',
      }),
      question('listening_3', 5, { answers: ideas, audio: '/media/weekend.mp3' }),
      spoken,
      choice(6),
    ],
  });

  // The two pieces are pressed in the wrong order on purpose, which gives "feecof" instead of
  // "coffee" and the score 0 that comes first in the list below.
  await press(page, 'fee', 'cof', 'Câu tiếp theo');
  await press(page, 'I', 'like', 'tea', 'Câu tiếp theo');
  // The gaps are still empty, so the learner can't go on yet.
  await expect(next(page)).toBeDisabled();
  // The locator is evaluated again at each click. The first click takes the last free "bank", and
  // the second takes the one that remains.
  const free = page.getByRole('button', { name: 'bank', exact: true, disabled: false });
  // Two of the buttons are called "bank". While one of these words is in the sentence, the other can still
  // be pressed.
  for (const _ of ['near', 'far']) await free.last().click();
  await next(page).click();
  // This works for any starting order. Each sentence is moved up three times, which is enough to
  // reach the top of three. "She went home." goes first, then "She had lunch." above it and "She
  // got up." above both, which is the order of `ideas`.
  for (const idea of ideas.toReversed()) {
    for (const _ of ideas) await button(page, idea).press('ArrowUp');
  }
  await next(page).click();
  await server.answerCheck(scored(0.3));
  await button(page, 'Ghi âm').click();
  // The click waits until the button is enabled, which takes as long as the recording and its
  // scoring.
  await next(page).click(SCORED);
  await expect
    .poll(async () => (await stageTest.saves()).map(({ score }) => score))
    .toEqual([0, 1, 1, 1, 0.3]);

  // Read before the sixth question is answered, so the result holds five records. That is why
  // "Hoàn thành" already appears on the fifth one when looking back.
  const vocabulary = (await stageTest.saves()).map(({ data }) => data as TestQuestion);
  await server.answerWith(RESULT, { module: { vocabulary }, total_score: 60 });
  await press(page, 'Đúng 6', 'Hoàn thành');
  await button(page, 'Xem chi tiết').click({ timeout: 20_000 });

  // The look back shows the right spelling, although the learner's own was wrong.
  await expect(page.getByText('coffee')).toBeVisible();
  await next(page).click();
  await expect(button(page, 'tea, từ thứ 3 trong câu: đúng')).toBeVisible();
  await next(page).click();
  await expect(button(page, 'bank: đúng')).toHaveCount(2);
  await next(page).click();
  for (const idea of ideas) await expect(button(page, `${idea}: đúng`)).toBeVisible();
  await next(page).click();
  // The saved score 0.3 is shown as 30.
  await expect(page.getByText('30', { exact: true })).toBeVisible();
  await expect(button(page, 'Ghi âm')).toBeDisabled();
  await button(page, 'Hoàn thành').click();
  await expect(button(page, 'Xem chi tiết')).toBeVisible();
});

test('the audio player comes back if the test can’t be ended', async ({
  page,
  server,
  stageTest,
}) => {
  const answers = ['She got up.', 'She had lunch.'];
  await stageTest.open({
    listening: [question('listening_3', 1, { answers, audio: '/media/weekend.mp3' })],
  });
  const play = button(page, 'Phát');
  await expect(play).toBeInViewport();
  // Two failures are needed because the app sends a failed save once more by itself. The delay
  // leaves enough time to see that the player has gone before it comes back.
  await server.answer(SAVE, { httpStatus: 500, body: {}, times: 2, delay: 1000 });
  await button(page, 'Hoàn thành').click();
  await expect(play).not.toBeInViewport();
  await expect(play).toBeInViewport();
  await expect(button(page, 'Hoàn thành')).toBeEnabled();
});

test.describe('without a microphone', () => {
  // Takes back the permission that the rest of the tests here are given.
  test.use({ permissions: [] });

  test('a learner can skip a spoken question', async ({ page, stageTest }) => {
    await stageTest.open({ speaking: [spoken, choice(2)] });
    await press(page, 'Ghi âm', 'Không', 'Câu tiếp theo');
    await expect(page.getByText('Câu số 2')).toBeVisible();
    // A skipped question is still saved, with the score 0.
    await expect.poll(stageTest.saves).toMatchObject([{ score: 0 }]);
  });
});
