/*
 * Walks through the year-end review twice on stubbed server replies. The first pass starts with
 * the introduction, checks each number and downloads the card in two formats. The second pass
 * starts after the server has stopped offering the review, and must open straight at the first
 * number.
 */
import { button, expect, test } from '../test';

test.use({ pageClock: 'fast' });

const review = {
  description: 'Chiến binh chăm chỉ',
  top_rank: 5,
  review_elements: [
    { type: 'SPEAK', title: 'Bạn đã mở miệng nói', quantity: 28300, unit: 'lần' },
    { type: 'WORD', title: 'Bạn đã nhớ', quantity: 78, unit: 'số từ', subScore: '%' },
  ],
};

test('a learner looks back at the year, saves and shares the card, and skips the introduction the next time', async ({
  page,
  server,
  signIn,
}) => {
  // Sets both flags together. It is called with true before the page loads and with false before
  // the second visit.
  const offer = (isWaiting: boolean) =>
    server.answerWith('/personal/statistic', {
      year_end_review_block: {
        is_show_popup: isWaiting,
        is_show_year_end_review_signal: isWaiting,
      },
    });
  await signIn({ username: 'Trần Gia Bảo' });
  await offer(true);
  await server.answerWith('/personal/year_end_review', review);
  await page.goto('/');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Xem ngay').click();
  await expect(page.getByText('đáng nhớ của Bảo')).toBeVisible();
  await button(page, 'Xem ngay').last().click();

  /** The animated text field that shows the number. */
  const number = (name: string) => page.getByLabel(name, { exact: true }).locator('input');
  await expect(number('28,300')).toHaveValue('28,300');
  await button(page, 'Tiếp tục').click();
  // Joins `quantity` 78 and `subScore` "%" from the second element.
  await expect(number('78%')).toHaveValue('78%');
  // Text matching ignores case, so this finds the unit "số từ" however it is capitalized.
  await expect(page.getByText('SỐ TỪ')).toBeInViewport();
  await button(page, 'Tiếp tục').click();

  await expect(page.getByText('TOP 5%')).toBeVisible();
  for (const [name, file] of [
    ['Chia sẻ', 'nhin-lai-2023.jpg'],
    ['Tải ảnh xuống', 'nhin-lai-2023.png'],
  ] as const) {
    // Starts to wait before the press, because a download that begins at once would otherwise be
    // missed.
    const download = page.waitForEvent('download');
    await button(page, name).click();
    expect((await download).suggestedFilename()).toBe(file);
  }
  const told = await server.received('/communicate/review_action');
  // An array must match in length and order, so a third report or a swapped pair fails.
  expect(told.map(({ body }) => body)).toMatchObject([
    { user_action: 'OPEN_REVIEW' },
    { user_action: 'FINISHED_REVIEW' },
  ]);

  await offer(false);
  await button(page, 'Đóng').click();
  await button(page, 'Xem ngay').click();
  await expect(page.getByText('Bạn đã mở miệng nói')).toBeVisible();
});
