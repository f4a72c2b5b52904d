import type { Locator } from '@playwright/test';

import { longRoadReplies } from '../server/features/roads/communication-road/long-road';
import { button, expect, holdBack, test } from './test';

test.use({ pageClock: 'fast' });

const CAMPAIGN = { id: 8, type: 'ROUTE', is_open: true, title: 'Xem có gì mới' };

/** Whether nothing covers the middle of the element. */
const isOnTop = (message: Locator) =>
  message.evaluate((element) => {
    const { left, top, width, height } = element.getBoundingClientRect();
    const over = document.elementFromPoint(left + width / 2, top + height / 2);
    return element.contains(over) || !!over?.contains(element);
  });

test('an offer comes before a greeting, and closes when the learner is signed out', async ({
  page,
  server,
  signIn,
  baseURL,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP' });
  await server.answerWith('/campaign/1', CAMPAIGN);
  const { home, lessons } = longRoadReplies(100, 58, new URL(baseURL ?? '').host);
  await server.answerWith('/communicate/lessons', lessons);
  const popups = [{ type: 'COMMUNICATE_SUGGEST_LESSON', title: 'Học tiếp nhé!' }];
  await server.answerWith('/communicate/topics', { ...home, popups });
  const offer = page.getByText(CAMPAIGN.title);
  const greeting = page.getByText('Học tiếp nhé!');
  await page.goto('/');
  await expect(offer).toBeVisible();
  await page.waitForTimeout(1000);
  await expect(greeting).toBeHidden();
  await button(page, 'Để sau').click();
  await expect(greeting).toBeVisible();
  await expect(offer).toBeHidden();

  // Another device signs in while the offer is open, which ends this session.
  const release = await holdBack(page, /communicate\/topics/);
  await server.answer('/communicate/topics', { httpStatus: 448, body: { status: 448 } });
  await page.reload();
  await expect(offer).toBeVisible();
  release();
  const notice = button(page, 'Ok, tớ hiểu rồi');
  await expect(notice).toBeVisible();
  await expect(offer).toBeHidden();
  await notice.click();
  await expect(notice).toBeHidden();
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
});

test('a change that fails is reported on the screen that the learner has opened since', async ({
  page,
  server,
  signIn,
}) => {
  await signIn({ username: 'Lan', email: 'lan@example.com' });
  await page.goto('/');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Cài đặt').click();
  await button(page, 'Cập nhật thông tin').click();
  const name = page.getByLabel('Họ và tên');
  await expect(name).toBeFocused();
  await name.fill('Lan Anh');
  const release = await holdBack(page, /usersv\/api\/v1\/user/);
  await server.answer('PUT /usersv/api/v1/user', {
    httpStatus: 500,
    body: { status: 500, message: 'Tên chưa đổi được' },
  });
  await button(page, 'Cập nhật').click();
  await button(page, 'Quay lại').last().click();
  await expect(name).toBeHidden();
  await button(page, 'Xoá tài khoản').click();
  await expect(page.getByText('Bạn chắc chắn chứ?')).toBeVisible();
  release();
  const toast = page.getByRole('alert').filter({ hasText: 'Tên chưa đổi được' });
  await expect(toast).toBeVisible();
  await expect.poll(() => isOnTop(toast)).toBe(true);
});
