/*
 * Takes the whole placement test with the right answers, from the invitation on the first screen
 * to the level at the end. The questions aren't written here: they are read from the reply that
 * the app itself receives, and each one is answered according to its type. The saved answers are
 * then compared with that same list, in order and by score.
 */
import type { Page } from '@playwright/test';

import {
  SECTIONS,
  type LevelTest,
  type LevelTestAnswer,
  type LevelTestQuestion,
} from '../../src/features/tests/placement-test/records';
import { pressInTurn } from '../right-answers';
import { button, expect, learnTab, test, type ServerDesk } from '../test';

test.use({ pageClock: 'fast', permissions: ['microphone'] });

/**
 * The score is set before the recording starts, so that it is ready when the take is sent. The
 * final check expects the same 0.9.
 */
async function speak(page: Page, server: ServerDesk) {
  await server.answerCheck({ success: true, total_score: 0.9, result: [] });
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click();
}

/** Gives the right answer to a question, as a learner would. */
async function answer(page: Page, server: ServerDesk, question: LevelTestQuestion) {
  const { type, answer_right = [] } = question;
  if (type === 'speaking1') return speak(page, server);
  if (/knowledge2|listening1/.test(type)) return pressInTurn(page, answer_right[0]?.split(' '));
  // The sentence may already contain the same word. The words to choose from are below the sentence, so the
  // last match is one of them.
  for (const text of answer_right) await button(page, text).last().click();
  return undefined;
}

test('a learner answers the whole placement test right, and continues to learn', async ({
  page,
  server,
  signIn,
}) => {
  // The loop goes through every question of the test, which takes longer than a usual time limit
  // allows.
  test.setTimeout(180_000);
  const { token } = await signIn();
  await server.standAt({ token, road: 'TU_VUNG', level: 3 });
  await server.answerWith('/campaign/1', {
    id: 8,
    type: 'ROUTE',
    is_open: true,
    title: 'Bạn đang ở trình độ nào?',
    router_button_tab: 'REVIEW_APP',
  });
  await page.goto('/');
  await button(page, 'Xem ngay').click();
  await pressInTurn(page, ['Có chứ', 'Không muốn', 'Chắc chắn', 'Đương nhiên']);
  // Waiting for the reply begins together with the press. If it began afterwards, a quick reply
  // could be missed.
  const [reply] = await Promise.all([
    page.waitForResponse(/\/aptitude-test\?/),
    button(page, 'Bắt đầu').click(),
  ]);
  const { data } = (await reply.json()) as { data: LevelTest };

  // The order of `SECTIONS` has to be the order in which the app asks, or the answers would be
  // given to the wrong questions.
  const questions = SECTIONS.flatMap((name) => data[name]);
  for (const question of questions) {
    await answer(page, server, question);
    const isLast = question === questions.at(-1);
    await button(page, isLast ? 'Hoàn thành' : 'Câu tiếp theo').click();
    // After the last pronunciation question there is one more screen to pass before the next
    // section.
    if (question === data.pronunciation.at(-1)) await button(page, 'Tiếp tục').click();
  }

  await expect(page.getByText('B1', { exact: true })).toBeVisible();
  const saved = (await server.received('/aptitude-test/save-result')).map(
    ({ body }) => body as unknown as LevelTestAnswer,
  );
  // Spoken questions keep the score of the take, 0.9, and the others score 1. The order is
  // compared as well, so a missing or repeated save is noticed.
  expect(saved.map(({ question_id, scored }) => [question_id, scored])).toEqual(
    questions.map(({ question_id, type }) => [question_id, type === 'speaking1' ? 0.9 : 1]),
  );
  await button(page, 'Ấn để tiếp tục').click();
  await expect(learnTab(page)).toBeVisible();
});
