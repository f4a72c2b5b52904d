/*
 * Covers the Gym tab for a learner and for a guest: the lock on the vocabulary course, the reload
 * of an open tab, and the tools that need no account. `changeReply` and `holdBack` act on replies
 * on their way to the page, while `server` decides what is sent in the first place. Both have to
 * be set up before the step that causes the request.
 */
import { expect, test } from '../study';
import { button, changeReply, holdBack, learnTab } from '../test';

const HUB = '/gym/course';

test('the vocabulary course is locked until the learner has done a lesson, and offers them one', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  // The list of popups is emptied before the page opens, so that none of them covers the buttons.
  await changeReply(page, /\/communicate\/topics\?/, () => ({ popups: [] }));
  await page.goto('/');
  const gym = page.getByRole('tab', { name: 'Gym' });
  await gym.click();
  const words = button(page, 'Học từ vựng');

  await words.click();
  const title = page.getByText('Bạn chưa thể học khoá học này');
  await expect(title).toBeVisible();
  await button(page, 'Để sau').click();
  await expect(title).toBeHidden();

  await words.click();
  await button(page, 'Học ngay').click();
  await expect(page.getByText('Nice to meet you!').first()).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(learnTab(page)).toBeVisible();

  // The lesson is recorded on the server while the page is open, so the next press on the tab must
  // bring in the new progress.
  await server.standAt({ token, road: 'GIAO_TIEP', topic: 1, lessons: [1] });
  await gym.click();
  await words.click();
  await expect(page.getByText('Lộ trình từ vựng')).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(words).toBeVisible();
});

test('a press on the open Gym tab reloads it, and shows an error if that fails', async ({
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

  await server.answer(HUB, { httpStatus: 500, body: {}, times: 1 });
  // The reply waits until `release` is called. The loading state can thus be checked at leisure,
  // without depending on a delay.
  const release = await holdBack(page, new RegExp(HUB));
  await gym.click();
  await expect(gym).toHaveCount(0);
  await expect(page.getByText('Từ điển phát âm')).toBeHidden();
  // Only now does the failure reach the page. The alert appears, and the tools from the first load
  // return.
  release();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(gym).toBeVisible();
  await expect(page.getByText('Từ điển phát âm')).toBeVisible();
});

test('a guest can use the dictionary, lesson sets and stories, but needs an account for the video library', async ({
  page,
  study,
}) => {
  // There is no sign-in before this, so the road is opened as a guest.
  await study.openRoad();
  await page.getByRole('tab', { name: 'Gym' }).click();

  for (const tool of ['Từ điển phát âm', 'Bộ bài học của tôi', 'Truyện ngắn']) {
    await button(page, tool).click();
    // This button belongs to the Gym, so its absence shows that the tool has really opened. Going
    // back then brings the list for the next tool.
    await expect(button(page, 'Tìm bạn luyện nói')).toBeHidden();
    await button(page, 'Quay lại').click();
  }
  await button(page, 'Thư viện video').click();
  await expect(button(page, 'Tạo tài khoản miễn phí')).toBeVisible();
});
