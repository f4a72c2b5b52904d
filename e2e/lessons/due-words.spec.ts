/*
 * Plays a review of two due words from the home page to the result and back, then checks what was
 * sent to the server. The first word is skipped after a weak recording and the second is put
 * together from pieces, yet both have to be saved with the same fields. The answers of the stubbed
 * server have to be in place before the step that asks for them.
 */
import type { LearnExercise } from '../../src/features/lessons/word-lessons/exercise';
import { exercise, expect, SUMMARY, standsAt, test } from '../lessons';
import { answerExercise } from '../right-answers';
import { button, learnTab } from '../test';
import { watchToasts } from '../toasts';
import { passLeague } from '../whole-lessons';

test.use({ permissions: ['microphone'] });

const HELLO = { word_id: 10101, word: 'hello', meaning_vi: 'xin chào', answers: ['hel', 'lo'] };
/**
 * The pieces are in their right order and join into the word: 'good' + 'bye'.
 */
const GOODBYE = { word_id: 10102, word: 'goodbye', sentence: '_, Nam!', answers: ['good', 'bye'] };

const say: LearnExercise = {
  ...exercise('PRACTICE_WORD_LEVEL_3', { ...HELLO, is_show_skip_button: true }),
  learn_type: 'WORD',
};
const arrange = exercise('PRACTICE_WORD_LEVEL_2', GOODBYE);

test('the learner reviews two due words: marks one as known and answers the other', async ({
  page,
  server,
  signIn,
}) => {
  const toasts = await watchToasts(page);
  const { token } = await signIn();
  await server.standAt({ token, road: 'TU_VUNG', level: 1, missions: { 101: 4 } });
  await server.answerWith('/learnfeed/level/practice', {
    turn_play: 7,
    data_detail: [[[say]], [[arrange]]],
  });
  await page.goto('/');
  await button(page, 'Ôn tập siêu tốc: 4 từ').click();

  // The learner can only skip the word after trying to say it.
  await standsAt(page, 1);
  await expect(button(page, 'Báo lỗi')).toBeVisible();
  await expect(button(page, 'Bỏ qua từ')).toBeHidden();
  // The answer has to be set before the recording starts. A total score of 0.2 stands for a weak
  // try.
  await server.answerCheck({ success: true, total_score: 0.2, result: [] });
  await button(page, 'Ghi âm').click();
  await button(page, 'Bỏ qua từ').click();
  await button(page, 'Có, bỏ qua từ này').click();
  await standsAt(page, 2);
  expect(toasts).toContain('Từ vựng đã được đánh dấu là Đã thuộc.');

  await answerExercise(page, server, arrange);
  await button(page, 'Hoàn thành').click();
  await button(page, 'Để sau').click();
  await passLeague(page);
  await expect(learnTab(page)).toBeVisible();
  await expect(button(page, 'Ôn tập siêu tốc: 2 từ')).toBeVisible();

  const saves = await server.received('/learnfeed/level/save-practice-deepl');
  // Matching against an array also checks its length and order, so exactly two saves are expected,
  // 'hello' first. Extra fields in a body are ignored.
  expect(saves.map(({ body }) => body)).toMatchObject(
    [HELLO, GOODBYE].map(({ word_id }) => ({
      word_id,
      score: 0,
      level_mission_user_id: 1,
      turn_play: 7,
      type_learn: 'WORD',
      is_correct_answer: true,
    })),
  );
  const [summary] = await server.received(SUMMARY);
  expect(summary?.query).toMatchObject({ turn_play: '7', type_learn: 'WORD' });
  // Needs its own check, because toMatchObject accepts a query that has more fields than the
  // expected ones.
  expect(summary?.query).not.toHaveProperty('level_id');
});
