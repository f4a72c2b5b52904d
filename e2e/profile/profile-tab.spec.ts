import type { Page } from '@playwright/test';

import { button, expect, holdBack, placeAtRest, test } from '../test';
import { watchToasts } from '../toasts';

const profileTab = (page: Page) => page.getByRole('tab', { name: 'Profile' });

const statistic = {
  learn_feed_progress: {
    current_level: 12,
    complete_level: 12,
    not_complete_level: 8,
    stage_level: [
      { stage: 2, level_quantity: 10 },
      { stage: 1, level_quantity: 10 },
    ],
  },
  leaderboard_info: { rank_block: { rank_name: 'Giải đấu bạc', remaining_days: 3 } },
  statistics: [
    { type: 'ipa', data: { average_score: 68, good_ipa: [{ ipa: 'θ', score: 90 }] } },
    { type: 'vocab', data: { new_vocab: 3, close_memorize_vocab: 2, memorize_vocab: 5 } },
    { type: 'structure', data: { practice_structure: 4 } },
  ],
};

test('a learner sees how far they have come, and swipes through the details', async ({
  page,
  server,
  signIn,
}) => {
  await signIn({ username: 'Lan Anh' });
  await server.answerWith('/personal/statistic', statistic);
  await page.goto('/');
  await profileTab(page).click();

  await expect(page.getByText('Lan Anh')).toBeVisible();
  await expect(page.getByText('12 level')).toBeVisible();
  await expect(page.getByText('20 level')).toBeVisible();
  await expect(page.getByText('Kết thúc sau 3 ngày')).toBeVisible();
  await expect(page.getByText('/θ/')).toBeVisible();

  const words = button(page, 'Xem chi tiết Từ & cụm');
  const patterns = button(page, 'Xem chi tiết Mẫu câu');
  await expect(page.getByText('mới ôn (0 từ)')).toBeAttached();
  await page.getByText('Phát âm').scrollIntoViewIfNeeded();
  for (const link of [words, patterns]) {
    await expect(link).not.toBeInViewport({ ratio: 1 });
    const { y } = await placeAtRest(page.getByText('Chi tiết', { exact: true }));
    await page.mouse.move(300, y + 60);
    await page.mouse.down();
    await page.mouse.move(200, y + 60, { steps: 5 });
    await page.mouse.up();
    await expect(link).toBeInViewport({ ratio: 1 });
    // The card stops in the middle, wherever the mouse was released.
    const { x, width } = await placeAtRest(link);
    expect(Math.round(x + width)).toBe(317);
  }
  await expect(page.getByText('100%')).toBeVisible();
});

test('pressing the open tab again reloads the numbers, or shows an error if that fails', async ({
  page,
  server,
  signIn,
}) => {
  const toasts = await watchToasts(page);
  await signIn();
  await page.goto('/');
  await profileTab(page).click();
  await expect(page.getByText('0 level', { exact: true })).toBeVisible();
  // The learner hasn't learned anything yet.
  await expect(page.getByText('Học ngay')).toBeVisible();

  await server.answer('/personal/statistic', { httpStatus: 500, body: {}, times: 1 });
  const release = await holdBack(page, /\/personal\/statistic/);
  await profileTab(page).click();
  await expect(profileTab(page)).toBeHidden();
  release();
  await expect(profileTab(page)).toBeVisible();
  const failures = () => toasts.filter((text) => text.startsWith('Đã có lỗi xảy ra'));
  await expect.poll(failures).toHaveLength(1);
  await expect(page.getByText('0 level', { exact: true })).toBeVisible();

  await server.answerWith('/personal/statistic', statistic);
  await profileTab(page).click();
  await expect(page.getByText('12 level')).toBeVisible();
  await expect(profileTab(page)).toBeVisible();
  expect(failures()).toHaveLength(1);
});

test('the league opens once it has loaded, and an error is shown if that fails', async ({
  page,
  server,
  signIn,
}) => {
  const toasts = await watchToasts(page);
  await signIn();
  await page.goto('/');
  await profileTab(page).click();
  const more = button(page, 'Xem thêm');
  await server.answer('/leaderboard', { httpStatus: 500, body: {}, times: 1 });
  await more.click();
  await expect.poll(() => toasts).toContainEqual(expect.stringContaining('đang gặp chút vấn đề'));
  await expect(more).toBeVisible();

  // The test counts the requests before the league opens, because the league's screen sends the same request
  // again.
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  const release = await holdBack(page, /\/leaderboard\?/);
  await more.dblclick();
  const leagues = () => asked.filter((url) => url.includes('/leaderboard?'));
  await expect.poll(leagues).toHaveLength(1);
  release();
  await expect(more).toBeHidden();
  await page.goBack();
  await expect(more).toBeVisible();
});

test('the learner picks a new profile picture', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/');
  await profileTab(page).click();
  const avatar = button(page, 'Đổi ảnh đại diện');
  // For a moment, the old picture is still there. The new one comes after it in the page.
  const source = () => avatar.locator('img').last().getAttribute('src');
  const before = await source();

  const picking = page.waitForEvent('filechooser');
  await avatar.click();
  await (await picking).setFiles('src/assets/images/common/img_start1.png');
  await expect.poll(source).toContain('/avatars/');
  expect(before).not.toContain('/avatars/');
  await expect(page.getByLabel('Đang tải')).toBeHidden();
});
