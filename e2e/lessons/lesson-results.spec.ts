/*
 * Follows what comes after the last answer of a lesson: the list of learned words, a summary of
 * the day, and the introduction of a newly unlocked mission. Each test prepares the server first,
 * finishes a very short lesson, and then walks through the screens until the learn tab is back.
 */
import { exercise, expect, ONE_QUESTION, SUMMARY, test } from '../lessons';
import { keepLastStep, nextQuestion } from '../study';
import { button, joinReturnFlow, learnTab } from '../test';

test('a guest retries loading the learned words, and Back does not leave the result', async ({
  page,
  server,
  lessons,
}) => {
  await server.answerWith(SUMMARY, [
    { word_data: { word: 'good morning', meaning_vi: 'chào buổi sáng' }, interval: 1 },
  ]);
  // The first two requests fail and the third gets the words. The test presses 'Thử lại' once, so
  // one of the three requests has to come without a press.
  await server.answer(SUMMARY, { httpStatus: 500, body: { status: 500 }, times: 2 });
  await lessons.openPhrases(ONE_QUESTION);
  await button(page, 'chào buổi sáng').click();

  await button(page, 'Thử lại').click();
  await page.goBack();
  // The words are still shown after Back. The `interval` of 1 from the summary appears as 'Ôn lại
  // sau 1 NGÀY'.
  await expect(button(page, /good morning.*Ôn lại sau 1 NGÀY/)).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Các từ bạn đã học xong' })).toBeVisible();

  await button(page, 'Hoàn thành').click();
  await expect(learnTab(page)).toBeVisible();
  // A guest has no place in the leaderboard, so finishing must not ask for a result there.
  expect(await server.received('/leaderboard/learn_result')).toEqual([]);
});

test('a summary of the day opens once after a lesson, and Back leads home from it', async ({
  page,
  server,
  lessons,
}) => {
  await joinReturnFlow(page);
  const screens = [{ type: 'SPEAK_SUMMARY', data: { title: 'Số lần bạn mở miệng' } }];
  await server.answerWith('/retention/summary', { screens });
  const tea = { word: 'tea', sentence: 'Mình uống tea.', word_en1: 'tea', word_vi1: 'trà' };
  await lessons.openWords([[exercise('LEARN_SENTENCE_CODE_SWITCHING_WORD', tea)]]);
  await button(page, 'trà').click();
  // The second click must not start the end of the lesson again. The single '/retention/end_flow'
  // request at the end of the test confirms this.
  await button(page, 'Hoàn thành').dblclick();

  await expect(page.getByText('lượt mở miệng')).toBeVisible();
  await page.goBack();
  await expect(learnTab(page)).toBeVisible();
  expect(await server.received('/retention/end_flow')).toHaveLength(1);
});

test('a lesson unlocks a hidden mission, which is introduced and then appears on the road', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  // The keys are mission ids and the values their states on the road. They have to be set before
  // the page loads, because the road is read from the server.
  const missions = { 701: 5, 702: 5, 703: 1, 704: 1, 706: 0, 705: 0 };
  await server.standAt({ token, road: 'TU_VUNG', level: 7, missions });
  await keepLastStep(page);
  await page.goto('/');
  await button(page, 'Tiếp tục').click();
  await nextQuestion(page).click();

  // The score has to be on the screen first. A button named 'Tiếp tục' is also used on the home
  // page, so the name alone doesn't tell which screen is open.
  await page.getByRole('group', { name: /^Điểm nhận được/ }).waitFor();
  await button(page, 'Tiếp tục').click();
  await expect(page.getByRole('heading', { name: 'Phát âm IPA' })).toBeVisible();
  await button(page, 'Tuyệt vời').click();
  await expect(learnTab(page)).toBeVisible();
  // An exact match, so that a longer text that merely contains these words does not count as the
  // mission on the road.
  await expect(page.getByText('Luyện phát âm', { exact: true })).toBeVisible();
});
