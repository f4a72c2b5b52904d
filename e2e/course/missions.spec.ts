/*
 * Checks which screen a learner sees after stopping a resumed lesson.
 */
import { expect, test } from '../test';

test("the learner resumes a mission, stops its lesson, and returns to the road, not to the lesson's introduction", async ({
  page,
  server,
}) => {
  await page.goto('/');
  // Mission 101 stands at 2, which the road shows as 2/5.
  await server.standAt({ road: 'TU_VUNG', level: 1, missions: { 101: 2 } });
  await page.getByRole('button', { name: 'Bắt đầu ngay' }).click();
  await expect(page.getByText('2/5')).toBeVisible();
  const goOn = page.getByRole('button', { name: 'Tiếp tục' });
  await goOn.click();
  await expect(page.getByText('Lời chào đầu tiên')).toBeVisible();
  await page.getByRole('button', { name: 'Dừng học' }).click();
  await page.getByRole('button', { name: 'Tạm dừng' }).click();
  await expect(goOn).toBeVisible();
  // The introduction was passed on the way in, so simply going back one screen could show it
  // again.
  await expect(page.getByText('Lời chào đầu tiên')).toBeHidden();
});
