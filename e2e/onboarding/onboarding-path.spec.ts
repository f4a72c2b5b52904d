import type { Page } from '@playwright/test';

import { setClock } from '../fast-clock';
import { button, expect, test } from '../test';
import { createAccount } from './create-account';
import { answerOnboarding } from './learning-path';

test.use({ pageClock: 'fast' });

const ready = (page: Page) => page.getByText('Bài học đã sẵn sàng');
const firstLesson = (page: Page) => page.getByTestId('study-step');

test('a guest sees how their learning path is built, and starts the first lesson', async ({
  page,
  server,
}) => {
  await server.onboard('questions');
  await answerOnboarding(page, server);
  await expect(page.getByText(/^[2-7]\d%$/)).toBeVisible();
  await setClock(page, 'real');
  await expect(page.getByText('99%')).toBeVisible();
  await expect(ready(page)).toBeVisible();

  await server.answer('/communicate/topics', { delay: 1500, times: 1 });
  await button(page, 'Để sau').dblclick();
  await expect(page.getByLabel('Đang tải')).toBeVisible();
  await expect(firstLesson(page)).toBeVisible();
  expect(await server.received('/communicate/topics')).toHaveLength(1);
});

test('nothing opens for a guest who has left while their learning path was being built', async ({
  page,
  server,
}) => {
  await server.onboard('questions');
  await answerOnboarding(page, server);
  await expect(page.getByText(/^[2-7]\d%$/)).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Bắt đầu ngay')).toBeVisible();
  await page.waitForTimeout(3000);
  await expect(button(page, 'Bắt đầu ngay')).toBeVisible();
  await expect(ready(page)).toBeHidden();
});

test('a guest accepts the invitation to sign up, and continues with the first lesson', async ({
  page,
  server,
}) => {
  await server.onboard('questions');
  await answerOnboarding(page, server);
  await button(page, 'Tạo tài khoản').dblclick();
  await expect(page.getByPlaceholder('Nhập số điện thoại của bạn')).toBeFocused();
  await page.goBack();
  await expect(ready(page)).toBeVisible();

  await button(page, 'Tạo tài khoản').click();
  await createAccount(page, server);
  await expect(firstLesson(page)).toBeVisible();
});
