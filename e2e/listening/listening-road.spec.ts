/*
 * Follows a signed-in learner along two ways through listening: a lesson on the road that ends in
 * points and a new level, and a campaign that opens the listening course. Both tests put the
 * learner's progress in place on the server before they load the page.
 */
import { expect, test } from '../study';
import { button, learnTab } from '../test';

/** The timeout for clicks on answers that are locked until their passage has been played. */
const HEARD = { timeout: 40_000 };

test('the learner does the listening lesson of a level, gets points, and reaches the next level', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  // With missions 901 and 902 at 5, the button pressed below opens the listening lesson.
  await server.standAt({ token, road: 'TU_VUNG', level: 9, missions: { 901: 5, 902: 5 } });
  await page.goto('/');
  await button(page, 'Tiếp tục').click();

  await page.locator('[role=button] img[src*="umbrella"]').click(HEARD);
  await button(page, 'Nắng nhưng lạnh').click(HEARD);
  for (const word of ['sunny', 'cold', 'Kiểm tra', 'Tiếp tục']) await button(page, word).click();
  await page.getByRole('radio', { name: 'evening' }).click();
  await button(page, 'Kiểm tra').click();
  await button(page, 'Tiếp tục').click();
  await button(page, 'Thời tiết hôm nay').click();

  await expect(page.getByLabel('100 điểm')).toBeVisible();
  await button(page, 'Hoàn thành').click();
  await expect(page.getByRole('group', { name: 'Điểm nhận được: 20' })).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await button(page, 'Đóng').click();
  await button(page, 'Tiếp tục').click();
  await expect(learnTab(page)).toBeVisible();
  await expect(page.getByText('LEVEL 10')).toBeVisible();
});

test('after the first stage of the listening course, a campaign leads to the list of all stages', async ({
  page,
  server,
  signIn,
  baseURL,
}) => {
  const { token } = await signIn();
  const headers = { authorization: token, 'Content-Type': 'application/json' };
  // Completes three lessons by direct requests with the learner's token, so the first stage is
  // already done when the page loads.
  for (const course_stage_lesson_id of [11, 12, 13]) {
    await fetch(`${baseURL}/kivo/api/v1/gym/course/listening/lesson/lesson-complete`, {
      method: 'POST',
      headers,
      body: JSON.stringify({ course_stage_lesson_id }),
    });
  }
  await page.goto('/');
  await button(page, 'Xem ngay').click();
  await button(page, /^Chuyện hằng ngày/).click();
  await expect(button(page, /Hôm nay trời thế nào/)).toBeVisible();
  // Following the campaign has to be reported to the server exactly once.
  expect(await server.received('PUT /noti-campaign/101')).toHaveLength(1);
});
