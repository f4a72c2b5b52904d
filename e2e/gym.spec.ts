/*
 * Checks the Gym tab from three sides: the vocabulary course that needs a first lesson, the reload
 * by a press on the tab, and the tools open to a guest. The learner's progress and the failing
 * replies are set on the server, and the next press makes the page show them.
 */
import { button, expect, learnTab, test } from './test';

const HUB = '/gym/course';

test('the course of words opens after a first lesson, which leads home', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await page.goto('/');
  const gym = page.getByRole('tab', { name: 'Gym' });
  await gym.click();
  const words = button(page, 'Học từ vựng');

  await words.click();
  const title = page.getByText('Bạn chưa thể học khoá học này');
  await expect(title).toBeVisible();
  await button(page, 'Để sau').click();
  await expect(title).toBeHidden();

  // Closing the window unlocks nothing, so the same press brings it back, this time to follow its
  // offer of a lesson.
  await words.click();
  await button(page, 'Học ngay').click();
  await expect(page.getByText('Nice to meet you!').first()).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(learnTab(page)).toBeVisible();

  // The progress changes while the page stays open. The course can open only if the app takes
  // notice of it without a full reload.
  await server.standAt({ token, road: 'GIAO_TIEP', topic: 1, lessons: [1] });
  await gym.click();
  await words.click();
  await expect(page.getByRole('tab', { name: 'Gym' })).toBeHidden();
  await expect(title).toBeHidden();
});

test('a press on the tab reloads the Gym, and tells when that fails', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await server.answer(HUB, { httpStatus: 500, body: {}, times: 1 });
  await page.goto('/');
  const gym = page.getByRole('tab', { name: 'Gym' });
  await gym.click();
  await button(page, 'Thử lại').click();
  const dictionary = button(page, 'Từ điển phát âm');
  await expect(dictionary).toBeVisible();

  // The delay keeps the loading state on the screen long enough to see that the tabs and the tools
  // are gone.
  await server.answer(HUB, { httpStatus: 500, body: {}, delay: 500, times: 1 });
  await gym.click();
  await expect(gym).toHaveCount(0);
  await expect(page.getByText('Từ điển phát âm')).toBeHidden();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(gym).toBeVisible();
  // After a failed reload, the tools loaded earlier come back along with the alert.
  await expect(page.getByText('Từ điển phát âm')).toBeVisible();
});

test('a guest has all tools but those of the members', async ({ page, server }) => {
  // No token is passed here, and the test never signs in, so the progress belongs to a guest.
  await server.standAt({ road: 'GIAO_TIEP' });
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').click();
  await page.getByRole('tab', { name: 'Gym' }).click();

  await button(page, 'Bộ bài học của tôi').click();
  await expect(button(page, 'Bộ bài học của tôi')).toBeHidden();
  await page.goBack();
  await button(page, 'Thư viện video').click();
  await expect(button(page, 'Đăng ký')).toBeVisible();
});
