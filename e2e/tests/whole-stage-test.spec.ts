/*
 * Plays the first stage's test in the browser from the road to the result, then opens the details
 * and goes through the same questions again. beginTest returns the questions, and both loops
 * follow that order, answering in the first and checking in the second. The progress bar is
 * compared before each step, so a question that is skipped or out of order fails there.
 */
import type { TestQuestion } from '../../src/features/tests/stage-test/records';
import { button, expect, learnTab, test } from '../test';
import { answerQuestion, beginTest, goOn, seeRightAnswer } from './whole-stage-test';

const SECTION = /^(Từ vựng|Ngữ pháp|Nghe hiểu|Phát âm|Đặt câu)$/;

test.use({ pageClock: 'fast', permissions: ['microphone'] });

test('a learner answers the whole test of the first stage right, and looks back at it', async ({
  page,
  server,
  signIn,
}) => {
  test.setTimeout(240_000);
  const { token } = await signIn();
  const missions = { 601: 5, 602: 5, 603: 1 };
  await server.standAt({ token, road: 'TU_VUNG', level: 6, missions });
  await page.goto('/');
  const questions = await beginTest(page);
  const line = page.getByRole('progressbar', { name: SECTION });
  // indexOf compares by identity, which works because both loops take their questions from this
  // same array; the first one has index 0 and expects 1.
  const standsAt = (question: TestQuestion) =>
    expect(line).toHaveAttribute('aria-valuenow', String(questions.indexOf(question) + 1));
  for (const question of questions) {
    await standsAt(question);
    await answerQuestion(page, server, question);
    await goOn(page).click();
  }

  await expect(page.getByText(/^\d+\. Đúng$/)).toHaveCount(questions.length);
  await button(page, 'Xem chi tiết').click({ timeout: 30_000 });
  for (const question of questions) {
    await standsAt(question);
    await seeRightAnswer(page, question);
    await goOn(page).click();
  }

  await expect(button(page, 'Xem chi tiết')).toBeVisible();
  await button(page, 'Hoàn thành').click();
  await expect(learnTab(page)).toBeVisible();
  // Two of the level's missions are at 1/1: this test, and the film, which the learner had seen before.
  await expect(page.getByText('1/1', { exact: true })).toHaveCount(2);
});
