/*
 * Plays lessons of the listening course from the Gym tab and checks what follows them: progress in
 * the list, points, a new stage and the scroll position. The guest's test plays a lesson as the
 * test server provides it, while the other two replace answers of the server to get a one-question
 * lesson or a long list. The first two also read the received requests to see what the app
 * reported.
 */
import type { ListenFinish } from '../../src/features/listening/listening-lessons/records';
import { expect, test } from '../study';
import { button, placeAtRest } from '../test';

const FINISH = '/listening/lesson/lesson-complete';

/** The timeout for clicks on answers that are locked until their passage has been played. */
const HEARD = { timeout: 40_000 };

test('a guest plays a lesson, and the course moves on to the next one', async ({
  page,
  server,
  study,
}) => {
  await study.openRoad();
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, 'Học nghe').click();
  const stage = button(page, 'Những câu đầu tiên');
  // The same stage row is read again after the lesson, when it must have gone from 0/3 to 1/3.
  await expect(stage).toContainText('0/3');
  await page.getByRole('button', { name: 'Người bạn mới' }).click();

  await page.locator('[role=button] img[src*="teacher"]').click(HEARD);
  await button(page, 'London').click(HEARD);

  // Taps the words in the order of the gaps, then checks the sentence.
  const fill = async (...words: string[]) => {
    for (const word of words) await button(page, word).click();
    await button(page, 'Kiểm tra').click();
  };
  // This check fails, because each word is in the other's gap.
  await fill('student', 'meet');
  await button(page, 'Làm lại').click();
  // The retry starts with empty gaps, so both words are placed again.
  await fill('meet', 'student');
  await button(page, 'Tiếp tục').click();

  await page.getByRole('radio', { name: 'from' }).click();
  await button(page, 'Kiểm tra').click();
  await button(page, 'Tiếp tục').click();
  await button(page, 'Làm quen với nhau').click();

  await button(page, 'Hoàn thành').click();
  await expect(stage).toContainText('1/3');
  await expect(button(page, /Đã học.*Người bạn mới/)).toBeVisible();
  // The next lesson in the list must now be the selected one.
  await expect(button(page, /Lớp học của mình/)).toHaveAttribute('aria-pressed', 'true');

  const [finish, ...others] = await server.received(FINISH);
  // `satisfies` lets the compiler compare these fields with the record's type, so a renamed field
  // shows up as a type error.
  expect(finish?.body).toMatchObject({
    course_stage_id: 1,
    level_mission_user_id: null,
    consecutive_correct_answers: 2,
  } satisfies Partial<ListenFinish>);
  // Finishing a lesson must send a single request.
  expect(others).toEqual([]);
});

test('the learner gets their points and moves up a stage, and Back does not return to the result', async ({
  page,
  server,
  signIn,
}) => {
  // With "tea" as the right answer to the only question, one tap ends the lesson.
  const data = { question: 'Chọn trà', answer_text_1: 'tea', answer_text_2: 'milk' };
  await server.answerWith('/listening/lesson/11', {
    turn_play: 7,
    lesson_data: [{ id: 1, type_learn: 'SUMMARY_1', data }],
  });
  const stageUp = { is_show_popup: true, is_stage_up: true, focus_stage_id: 3 };
  // The half point tests the rounding: 30.5 must be shown as 31.
  await server.answerWith(FINISH, { ...stageUp, score: 30.5, focus_stage_title: 'Cấp độ 3' });
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, 'Học nghe').click();
  await button(page, /Người bạn mới/).click();
  await button(page, 'tea').click();

  await expect(page.getByText('Khá đấy')).toBeVisible();
  await expect(page.getByLabel('31 điểm')).toBeVisible();
  await button(page, 'Hoàn thành').click();
  await expect(button(page, 'Lên cấp thôi!')).toBeVisible();
  // The server has sent no text for the popup. The popup must not show its default text, either.
  await expect(page.getByText('Content Modal')).toBeHidden();
  await button(page, 'Lên cấp thôi!').click();
  await button(page, 'Tiếp tục').click();

  await expect(button(page, 'Ra phố và đi xa')).toHaveAttribute('aria-expanded', 'true');
  // The turn_play of 7 from the lesson has to come back with the request for points, as text
  // because it is in the query.
  const [points] = await server.received('/leaderboard/learn_result');
  expect(points?.query).toMatchObject({ activity: 'NGHE_HIEU', activity_turn_play: '7' });
  const courses = await server.received('/gym/course/listening');
  // The last request for the course must ask for the stage that the server named in
  // focus_stage_id, here 3.
  expect(courses.at(-1)?.query).toMatchObject({ stage_id: '3' });
  // A single step back has to reach the gym, with no result screen in between.
  await button(page, 'Quay lại').click();
  await expect(button(page, 'Học nghe')).toBeVisible();
});

test('the list scrolls to the current lesson, also when the learner comes back', async ({
  page,
  server,
  signIn,
}) => {
  const COURSE = '/gym/course/listening';
  // The index serves as the id and counts from 0, so the lessons run from 0 to 19 and the pattern
  // for lesson 12 fits one row only.
  const rows = (length: number, row: (index: number) => object) =>
    Array.from({ length }, (_, index) => row(index));
  const stages = rows(9, (stage_id) => ({ stage_id, name: `Cấp ${stage_id}` }));
  const lessons = rows(20, (lesson_id) => ({ lesson_id, name: `Bài số ${lesson_id}` }));
  await server.answerWith(COURSE, { stages, current_stage_id: 7, current_lesson_id: 12 });
  await server.answerWith(`${COURSE}/lesson`, { lessons });
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, 'Học nghe').click();

  const current = button(page, /Bài số 12/);
  await expect(current).toBeInViewport();
  await current.click();
  // Leaves the lesson unfinished, so lesson 12 is still the current one on return.
  await button(page, 'Dừng học').click();
  await button(page, 'Tạm dừng').click();
  await expect(current).toHaveAttribute('aria-pressed', 'true');
  // Tried repeatedly, because the list may not have started to scroll yet on a busy machine.
  await expect(async () => {
    const { y } = await placeAtRest(current);
    // Being in view isn't enough here: the row's upper edge must rest between 100 and 250 pixels
    // from the top of the window.
    expect(y).toBeGreaterThan(100);
    expect(y).toBeLessThan(250);
  }).toPass();
});
