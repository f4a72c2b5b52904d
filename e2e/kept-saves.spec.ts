import type { Page } from '@playwright/test';

import { nextQuestion, plainStep, SAVE, test } from './study';
import { button, expect, learnTab } from './test';

const LOGOUT = '/usersv/api/v1/logout';

/** The steps whose saves the server has accepted, in its order. */
function watchAccepted(page: Page) {
  const steps: unknown[] = [];
  page.on('response', (reply) => {
    if (!reply.url().includes(SAVE) || !reply.ok()) return;
    steps.push(reply.request().postDataJSON().lesson_detail_id);
  });
  return steps;
}

test.beforeEach(async ({ page, server, study }) => {
  await study.open([plainStep, plainStep, plainStep], { isSignedIn: true });
  await server.answer(SAVE, { httpStatus: 503, body: {} });
  await nextQuestion(page).click();
  await nextQuestion(page).click();
  await expect.poll(async () => (await study.saves()).length).toBeGreaterThan(3);
});

test('what the server could not take is saved by the next start, once', async ({
  page,
  server,
}) => {
  const accepted = watchAccepted(page);
  await page.route('**/elsewhere', (route) =>
    route.fulfill({ contentType: 'text/html', body: '' }),
  );
  await page.goto('/elsewhere');
  await server.answerWith(SAVE, {});
  const roadAfterwards = page.waitForResponse(
    (reply) => accepted.length === 2 && /\/communicate\/topics\?/.test(reply.url()),
  );
  await page.goto('/');
  await roadAfterwards;
  // The device notes that they have arrived.
  await page.waitForTimeout(500);

  await page.reload();
  await expect(learnTab(page)).toBeVisible();
  await page.waitForTimeout(1500);
  expect(accepted).toEqual([1, 2]);
});

test('whoever signs out takes nothing unsaved along, and can’t turn back', async ({
  page,
  server,
}) => {
  await page.reload();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Cài đặt').click();
  const accepted = watchAccepted(page);
  await server.answerWith(SAVE, {});
  await server.answer(LOGOUT, { delay: 1000, body: { status: 200 } });
  const leaving = page.waitForRequest(new RegExp(LOGOUT));
  await button(page, 'Đăng xuất').click();
  await leaving;
  expect(accepted).toEqual([1, 2]);
  await page.goBack();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Cài đặt tài khoản')).toBeVisible();
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
});
