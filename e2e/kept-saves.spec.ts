import type { Page } from '@playwright/test';

import { createAccount } from './onboarding/create-account';
import { nextQuestion, plainStep, SAVE, test as base } from './study';
import { button, expect, learnTab } from './test';

const LOGOUT = '/usersv/api/v1/logout';

/**
 * Collects the ids of the steps whose saves the server accepts. Several are sent at once, so they can arrive
 * in any order.
 */
function watchAccepted(page: Page) {
  const steps: unknown[] = [];
  page.on('response', (reply) => {
    if (!reply.url().includes(SAVE) || !reply.ok()) return;
    steps.push(reply.request().postDataJSON().lesson_detail_id);
  });
  return steps;
}

const test = base.extend<{ isSignedIn: boolean }>({ isSignedIn: [true, { option: true }] });

test.beforeEach(async ({ page, server, study, isSignedIn }) => {
  await study.open([plainStep, plainStep, plainStep], { isSignedIn });
  await server.answer(SAVE, { httpStatus: 503, body: {} });
  await nextQuestion(page).click();
  await nextQuestion(page).click();
  await expect.poll(async () => (await study.saves()).length).toBeGreaterThan(3);
});

test("progress that the server couldn't save is sent again at the next start, once", async ({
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
  await expect(learnTab(page)).toBeVisible();
  // Gives the device time to note that the saves have been accepted.
  await page.waitForTimeout(500);

  await page.reload();
  await expect(learnTab(page)).toBeVisible();
  await page.waitForTimeout(1500);
  expect(accepted.toSorted()).toEqual([1, 2]);
});

test("unsaved progress is sent before the learner is signed out, and Back can't stop the sign-out", async ({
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
  expect(accepted.toSorted()).toEqual([1, 2]);
  await page.goBack();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Cài đặt tài khoản')).toBeVisible();
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
});

test.describe('a guest', () => {
  test.use({ isSignedIn: false });

  test('who signs up keeps unsaved progress, which is sent once', async ({ page, server }) => {
    const accepted = watchAccepted(page);
    await button(page, 'Dừng học').click();
    await button(page, 'Tạm dừng').click();
    await page.getByRole('tab', { name: 'Profile' }).click();
    await button(page, 'Tạo tài khoản miễn phí').click();
    await createAccount(page, server);
    await expect(learnTab(page)).toBeVisible();
    expect(accepted).toEqual([]);
    await server.answerWith(SAVE, {});
    await expect.poll(() => accepted.toSorted()).toEqual([1, 2]);
    await page.waitForTimeout(2000);
    expect(accepted).toHaveLength(2);
    const sent = (await server.received(SAVE)).slice(-2);
    expect(sent.map(({ path }) => path)).toEqual([`/kivo/api/v1${SAVE}`, `/kivo/api/v1${SAVE}`]);
    expect(sent[0]?.headers.authorization).toBeTruthy();
  });
});
