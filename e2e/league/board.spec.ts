import type {
  LeaderboardProfileReply,
  LeaderboardReply,
} from '../../src/features/league/weekly-league/records';
import { button, expect, placeAtRest, test } from '../test';

test("a large league shows a podium and sticky titles, and a rival's week next to the learner's", async ({
  page,
  server,
  signIn,
}) => {
  const { id } = await signIn({ username: 'Minh An' });
  const rows = Array.from({ length: 300 }, (_, index) => ({
    user_id: index === 8 ? id : -index,
    user_position: index + 1,
    user_name: index === 8 ? 'Minh An' : '',
    user_score: 300 - index,
  }));
  await server.answerWith('/leaderboard', {
    header: { rank_name: 'Giải đấu bạc', expired_time: new Date(Date.now() + 804e6).toISOString() },
    detail: {
      up_rank_users: rows.slice(0, 10),
      remain_rank_users: rows.slice(10, 290),
      down_rank_users: rows.slice(290),
    },
  } satisfies LeaderboardReply);
  await server.answerWith('/leaderboard/mechanism', [{ title: 'Một' }, { title: 'Hai' }]);
  await server.answerWith('/leaderboard/profile', {
    partner_name: 'Thu Trang',
    week_days: ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'],
    partner_scores: [247, 0, 12],
    user_scores: [20, 30, 10],
  } satisfies LeaderboardProfileReply);

  await page.goto('/');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Xem thêm').click();
  await button(page, 'Tiếp tục').click();
  await placeAtRest(page.getByText('Hai'));
  await button(page, 'Đã hiểu').click();
  await expect(page.getByText('Kết thúc sau 9 ngày')).toBeVisible();

  const place = (position: number) => placeAtRest(button(page, new RegExp(`^Hạng ${position}: `)));
  const [first, second, third] = [await place(1), await place(2), await place(3)];
  expect(second.x).toBeLessThan(first.x);
  expect(first.x).toBeLessThan(third.x);
  // The first three places stand on a podium, so the bottom edges of their cards are level.
  const feet = [first, second, third].map(({ y, height }) => Math.round(y + height));
  expect(new Set(feet).size).toBe(1);

  const up = page.getByText('Nhóm thăng hạng');
  const down = page.getByText('Nhóm rớt hạng');
  expect((await placeAtRest(up)).y).toBeGreaterThan((await place(10)).y);
  await page.mouse.move(180, 500);
  await page.mouse.wheel(0, 6000);
  await expect(button(page, /^Hạng 90: /)).toBeInViewport();
  expect((await placeAtRest(up)).y).toBeLessThan(100);
  await page.mouse.wheel(0, 100_000);
  await expect(button(page, /^Hạng 300: /)).toBeInViewport();
  expect((await placeAtRest(down)).y).toBeLessThan((await place(291)).y);

  await button(page, /^Hạng 300: /).click();
  await expect(page.getByText('Bắt đầu học')).toBeHidden();
  await expect(page.getByText('259 KN')).toBeVisible();
  await expect(page.getByText('82', { exact: true })).toBeVisible();
  // Both lines of the chart have dots for the first three days only. The other days are still to come.
  const dots = page.locator('svg:has(line) circle');
  await expect(dots).toHaveCount(6);
  const day = page.getByText('T4', { exact: true });
  const middle = ({ x, width }: { x: number; width: number }) => x + width / 2;
  expect(middle(await placeAtRest(day))).toBeCloseTo(middle(await placeAtRest(dots.last())), 0);
  expect((await server.received('/leaderboard/profile'))[0]?.query.user_id).toBe('-299');

  await page.goBack();
  await expect(button(page, /^Hạng 300: /)).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Profile', selected: true })).toBeVisible();
});
