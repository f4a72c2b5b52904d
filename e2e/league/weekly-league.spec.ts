import type { Page } from '@playwright/test';

import type { LearnResult } from '../../src/features/league/weekly-league/records';
import { expect, ONE_QUESTION, test } from '../lessons';
import { button, learnTab, placeAtRest } from '../test';

const RESULT = '/leaderboard/learn_result';

/** Answers the lesson's only question, declines notifications, and so gets to the points. */
async function goToPoints(page: Page) {
  await button(page, 'chào buổi sáng').click();
  await button(page, 'Hoàn thành').dblclick();
  await button(page, 'Để sau').click();
}

test('a learner who climbs from 12th to 9th place sees their points, congratulations and their own row', async ({
  page,
  server,
  lessons,
}) => {
  const warnings: string[] = [];
  page.on('console', (message) => warnings.push(message.text()));
  await lessons.openPhrases(ONE_QUESTION, { isSignedIn: true });
  const ownId = Number((await server.received('learn-or-practice'))[0]?.query.app_user_id);
  const rows = Array.from({ length: 30 }, (_, index) => ({
    user_id: index === 8 ? ownId : -index,
    user_position: index + 1,
    user_name: index === 8 ? 'Minh An' : '',
    user_score: 300 - index * 10,
  }));
  await server.answerWith(RESULT, {
    activity_score: 20,
    bonus_score: 5,
    motivation: { header: 'Giỏi quá!', description: 'Cứ thế nhé.' },
    leaderboard: {
      previous_position: 12,
      current_position: 9,
      rank_name: 'Giải đấu bạc',
      remaining_days: 4,
      up_rank_users: rows.slice(0, 5),
      remain_rank_users: rows.slice(5, 25),
      down_rank_users: rows.slice(25),
    },
  } satisfies LearnResult);
  const place = () => page.evaluate(() => [location.href, history.length]);
  const placeInLesson = await place();

  await goToPoints(page);
  await expect(page.getByRole('group', { name: 'Điểm nhận được: 20' })).toBeVisible();
  await expect(page.getByRole('group', { name: 'Điểm cộng thêm: 5' })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Giỏi quá!' })).toBeVisible();
  await button(page, 'Tiếp tục').click();

  const greeting = page.getByRole('alertdialog');
  await expect(greeting).toHaveText('Ôi chao! Bạn đã thăng3 hạng');
  await page.goBack();
  await button(page, 'Đóng').click();
  const ownRow = button(page, 'Hạng 9: Minh An (bạn), 220 KN');
  expect((await placeAtRest(ownRow)).y).toBeCloseTo(200, -1);

  await page.goBack();
  await ownRow.click({ trial: true });
  await expect(greeting).toBeHidden();
  await button(page, 'Xem bảng xếp hạng').click();
  // The browser's Back closes only the rules of the league. The back arrow on the screen then closes the
  // league's table and all screens of the lesson.
  await expect(page.getByText('Học để kiếm điểm')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Học để kiếm điểm')).toBeHidden();
  await button(page, 'Quay lại').click();
  await expect(learnTab(page)).toBeVisible();

  expect((await server.received(RESULT)).map(({ query }) => query)).toMatchObject([
    { activity: 'HOC_TU', activity_turn_play: '7', lesson_id: '1' },
  ]);
  expect(await place()).toEqual(placeInLesson);
  expect(warnings.filter((text) => text.includes('serializable'))).toEqual([]);
});

test('a learner shares their place in the league as a picture', async ({ page, lessons }) => {
  await lessons.openPhrases(ONE_QUESTION, { isSignedIn: true });
  await goToPoints(page);
  await expect(page.getByRole('group', { name: 'Điểm nhận được: 20' })).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await button(page, 'Đóng').click();

  const download = page.waitForEvent('download');
  await button(page, 'Chia sẻ').click();
  expect((await download).suggestedFilename()).toBe('xep-hang-lumora.png');
});
