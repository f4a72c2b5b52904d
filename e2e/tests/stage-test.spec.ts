/*
 * Follows a stage test from its questions through the saving of answers to the result and back
 * again. The questions start as passed or open, and the app must begin at the first open one.
 * Replies are set before the press that needs them, and where several are set for one address, the
 * latest is used first. The checks compare the saves and result requests the server received with
 * what the learner sees, above all when a save or a result fails.
 */
import { setClock } from '../fast-clock';
import { choice, expect, RESULT, SAVE, swapMission, test, TEST } from '../stage-test';
import { button, learnTab } from '../test';

/**
 * `passed` makes questions that were answered earlier and `open` makes ones still to answer.
 * Together they decide where the test resumes.
 */
const passed = (...ids: number[]) => ids.map((id) => choice(id, { is_pass: true }));
const open = (...ids: number[]) => ids.map((id) => choice(id));

test('a learner pauses a test, continues it later, and looks back at their answers', async ({
  page,
  server,
  stageTest,
}) => {
  const line = page.getByRole('progressbar', { name: /Từ vựng|Nghe hiểu|Đặt câu/ });
  // Checks the place and the section together, because the place counts through all sections: five
  // words and two passed listening questions make the first open one number 8.
  const standsAt = async (place: number, section: string) => {
    await expect(line).toHaveAttribute('aria-valuenow', String(place));
    await expect(line).toHaveAccessibleName(section);
  };
  await stageTest.open({
    vocabulary: passed(1, 2, 3, 4, 5),
    listening: [...passed(6, 7), ...open(8, 9)],
    make_sentence: [...passed(10), ...open(11, 12)],
  });

  await standsAt(8, 'Nghe hiểu');
  await button(page, 'Đúng 8').click();
  // The second tap must not count for the next question.
  await button(page, 'Câu tiếp theo').dblclick();
  await standsAt(9, 'Nghe hiểu');
  await button(page, 'Sai 9').click();
  await button(page, 'Câu tiếp theo').click();
  // Question 10 was passed before, so the app goes from 9 straight to 11.
  await standsAt(11, 'Đặt câu');

  // The learner pauses the test, and later opens it again.
  await button(page, 'Đóng').click();
  await button(page, 'Tạm dừng').click();
  await expect(learnTab(page)).toBeVisible();
  await stageTest.openAgain({ make_sentence: [...passed(10, 11), ...open(12)] });
  // Choosing an answer doesn't send it. The saves read next still hold only questions 8 and 9, and
  // 12 follows when "Hoàn thành" is pressed.
  await button(page, 'Đúng 12').click();
  const answers = (await stageTest.saves()).map(({ question_id, type, score, turn_play }) => [
    question_id,
    type,
    score,
    turn_play,
  ]);
  expect(answers).toEqual([
    [8, 'listening', 1, 3],
    [9, 'listening', 0, 3],
  ]);

  // The result contains just the two saved listening records, so the look back counts from 1
  // again: question 8 is at place 1 and question 9 is "2. Sai".
  const module = { listening: (await stageTest.saves()).map(({ data }) => data) };
  await server.answerWith(RESULT, { module, total_score: 89, listening_score: 30 });
  await button(page, 'Hoàn thành').click();
  await expect(page.getByText('Tuyệt vời')).toBeVisible();
  await expect(page.getByLabel('2 trên 3 huy hiệu')).toBeVisible();
  await expect(page.getByText('2. Sai')).toBeVisible({ timeout: 20_000 });
  // The reply has no part for pronunciation, so its heading must not be shown.
  await expect(page.getByText('Phát âm')).toBeHidden();

  await button(page, 'Xem chi tiết').click();
  await standsAt(1, 'Nghe hiểu');
  await expect(button(page, 'Đúng 8: đúng')).toBeVisible();
  await button(page, 'Câu tiếp theo').click();
  await expect(button(page, 'Sai 9: sai')).toBeVisible();
  await button(page, 'Câu trước').click();
  await standsAt(1, 'Nghe hiểu');
  await button(page, 'Câu tiếp theo').click();
  await expect(button(page, 'Sai 9: sai')).toBeVisible();
  // The real clock makes the limit of 3 seconds below meaningful, since it has to be shorter than
  // the celebration.
  await setClock(page, 'real');
  await button(page, 'Hoàn thành').click();

  // The celebration must not play again, because it would hide the buttons for seven seconds.
  await button(page, 'Xem chi tiết').click({ timeout: 3000 });
  // Two presses must go back only one screen, to the result.
  await button(page, 'Đóng').evaluate((close: HTMLElement) => [1, 2].forEach(() => close.click()));
  // This button belongs to the result, so the press fails if the second "Đóng" has closed that
  // screen too.
  await button(page, 'Hoàn thành').click();
  await expect(learnTab(page)).toBeVisible();
  // Answers 8, 9 and 12. Looking back twice must not have saved anything again.
  expect(await stageTest.saves()).toHaveLength(3);
});

test('the result waits until every answer has been accepted', async ({
  page,
  server,
  stageTest,
}) => {
  await stageTest.open({ vocabulary: open(1, 2, 3) });
  await server.answerWith(RESULT, { module: {}, total_score: 100 });
  // The delayed reply is set last and used first, so it goes to answer 1. Both tries of answer 2
  // then fail, answer 3 is accepted, and answer 2 is sent once more, which gives the order 1, 2,
  // 2, 3, 2.
  await server.answer(SAVE, { httpStatus: 500, body: {}, times: 2 });
  await server.answer(SAVE, { delay: 5000, times: 1 });
  const answer = async (id: number, next: string) => {
    await button(page, `Đúng ${id}`).click();
    await button(page, next).click();
  };
  await answer(1, 'Câu tiếp theo');
  await answer(2, 'Câu tiếp theo');
  await expect(page.getByText('Chưa lưu được tiến trình học của bạn')).toBeVisible();

  await answer(3, 'Hoàn thành');
  await expect
    .poll(async () => (await stageTest.saves()).map((save) => save.question_id))
    .toEqual([1, 2, 2, 3, 2]);
  // Even with every answer sent, the result must not be requested while a reply is outstanding.
  // Afterwards it is requested exactly once.
  expect(await server.received(RESULT)).toEqual([]);
  await expect(page.getByText('Tuyệt vời')).toBeVisible({ timeout: 15_000 });
  expect(await server.received(RESULT)).toHaveLength(1);
});

test('a learner retries a failed answer and a failed result, and then gets new questions', async ({
  page,
  server,
  stageTest,
}) => {
  await stageTest.open({ vocabulary: open(1) }, { hasReturnFlow: true });
  // One press uses up both failures, because the app repeats a failed save by itself before it
  // shows the error. The second press of "Hoàn thành" succeeds without a new choice of answer.
  await server.answer(SAVE, { httpStatus: 500, body: {}, times: 2 });
  // A result without a `module` counts as failed, even though the request itself succeeds. The
  // later reply with an empty `module` and a score of 0 is accepted.
  await server.answerWith(RESULT, {});
  await button(page, 'Đúng 1').click();
  await button(page, 'Hoàn thành').click();
  await expect(page.getByText('Đã có lỗi xảy ra bạn vui lòng thử lại nhé!')).toBeVisible();
  await button(page, 'Hoàn thành').click();

  await expect(page.getByText('Bạn ấn thử lại nha')).toBeVisible();
  await server.answerWith(RESULT, { module: {}, total_score: 0 });
  await button(page, 'Thử lại').click();
  await expect(page.getByText('Tuyệt vời')).toBeVisible();

  // The return flow, which sums up the day after a lesson, has nothing to show here. The app therefore goes
  // back to the test's start screen.
  await server.answerWith('/retention/summary', { screens: [] });
  // The new reply has a different question, so seeing "Đúng 2" proves that the app didn't reuse
  // the finished test.
  await server.answerWith(`GET ${TEST}`, { vocabulary: open(2), turn_play: 4 });
  await button(page, 'Hoàn thành').click({ timeout: 20_000 });
  await button(page, 'Bắt đầu').click();
  await expect(button(page, 'Đúng 2')).toBeVisible();
});

test('a finished test shows its last result, and can be taken again', async ({
  page,
  server,
  signIn,
}) => {
  // Has to happen before the page loads the road.
  await swapMission(page);
  const { token } = await signIn();
  // The learner stands at level 2, so the test in level 1 is already finished and can be repeated.
  await server.standAt({ token, road: 'TU_VUNG', level: 2 });
  const module = { vocabulary: [{ ...choice(1), content_status: 'Sai' }] };
  await server.answerWith(RESULT, { module, total_score: 20, vocabulary_score: 0 });
  // This refusal has a message, and the app must show it. It is set without `times`, so it lasts
  // until the reply with open questions is set below.
  const refusal = { status: 100, message: 'Bài kiểm tra chưa sẵn sàng' };
  await server.answer(`GET ${TEST}`, { body: refusal });
  await page.goto('/');
  // The word boundary keeps "LEVEL 1" from also matching "LEVEL 10" and the levels after it.
  await page.getByRole('tab', { name: /^LEVEL 1\b/ }).click();
  await button(page, /^Học lại/)
    .first()
    .click();

  await expect(page.getByText('1. Sai')).toBeVisible();
  await expect(button(page, 'Xem chi tiết')).toBeHidden();
  await button(page, 'Làm lại').click();
  await expect(page.getByText(refusal.message)).toBeVisible();
  await server.answerWith(`GET ${TEST}`, { vocabulary: open(1), turn_play: 4 });
  await button(page, 'Làm lại').click();
  await expect(button(page, 'Đúng 1')).toBeVisible();
});
