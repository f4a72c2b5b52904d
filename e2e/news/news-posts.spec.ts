/*
 * Checks that the posts in the news feed keep their state while the learner uses them. One test
 * likes three posts, one expanded, one answered and one playing audio, then reopens the feed to
 * see what was kept. The other drags inside an audio player and plays videos whose requests fail.
 */
import { button, expect, test } from '../test';

test.use({ pageClock: 'fast' });

test("a like doesn't reset what the learner has expanded, answered or started", async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await page.goto('/');
  await page.getByRole('button', { name: 'Thông báo, có tin mới' }).click();
  await page.getByText('Xem thêm...').click();
  // This is the end of the long text, which appears once the post is expanded.
  const end = page.getByText(/nghỉ cả tuần, bạn nhé/);
  await expect(end).toBeVisible();
  await button(page, 'Thích, 128 lượt').click();
  await expect(button(page, 'Bỏ thích, 129 lượt')).toBeVisible();
  await expect(end).toBeVisible();

  await button(page, 'To go, please.').click();
  // Once one answer is chosen, the other is disabled, so a disabled button shows that the post
  // still knows it was answered.
  await expect(button(page, 'For here, please.')).toBeDisabled();
  await button(page, 'Thích, 74 lượt').click();
  await expect(button(page, 'For here, please.')).toBeDisabled();

  await button(page, 'Phát').click();
  await button(page, 'Thích, 56 lượt').click();
  await expect(button(page, 'Tạm dừng')).toBeVisible();

  // Likes and answers are still there the next time, but the audio doesn't play.
  await expect.poll(() => server.received('PUT /favorite_status')).toHaveLength(3);
  // All three likes have reached the server by now, so reopening the feed can't overtake them.
  await button(page, 'Quay lại').click();
  // The exact name also proves that the bell no longer announces news.
  await page.getByRole('button', { name: 'Thông báo', exact: true }).click();
  await expect(button(page, 'Bỏ thích, 129 lượt')).toBeVisible();
  await expect(button(page, 'For here, please.')).toBeDisabled();
  await expect(button(page, 'Phát')).toBeVisible();
});

test("dragging the time line of an audio player doesn't switch tabs, and a broken video shows an error each time", async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.goto('/');
  await page.getByRole('button', { name: /^Thông báo/ }).click();
  await button(page, 'Phát').click();
  const timeLine = page.getByRole('slider');
  // Waits until the audio has moved on, so the drag starts on a player that is really playing.
  await expect(timeLine).not.toHaveAttribute('aria-valuenow', '0');
  const { x, y, width, height } = (await timeLine.boundingBox())!;
  // Dragging from right to left is the same movement that swipes to the next tab elsewhere on the
  // screen.
  await page.mouse.move(x + width - 10, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + 10, y + height / 2, { steps: 8 });
  await page.mouse.up();
  await expect(page.getByRole('tab', { name: 'Bảng tin', selected: true })).toBeVisible();
  await expect(button(page, 'Tạm dừng')).toBeVisible();

  await page.route(/\.mp4/, (route) => route.abort());
  for (let press = 0; press < 2; press++) {
    await button(page, 'Phát video').first().click();
    await expect(page.getByText(/đang gặp chút vấn đề/)).toBeVisible();
    await expect(button(page, 'Dừng video')).toBeHidden();
    // The message has to go away first, or the second round could mistake the old one for a new
    // error.
    await expect(page.getByText(/đang gặp chút vấn đề/)).toBeHidden();
  }
});
