import type { Page } from '@playwright/test';

import { expect, inSight, test } from '../lessons';
import { button, learnTab } from '../test';
import { playWords } from '../whole-lessons';

test.use({ permissions: ['microphone'] });

const begin = (page: Page) => button(page, 'Bắt đầu ngay').click();

const proposal = (page: Page) => page.getByText('Bài học đã sẵn sàng');

test('a guest who taps everything twice and leaves the first lesson finds the road open', async ({
  page,
  server,
}) => {
  await server.onboard('questions');
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').dblclick();
  await button(page, 'Chạm vào đây để bắt đầu').dblclick();

  const name = 'W'.repeat(16);
  await page.getByPlaceholder('Tên của bạn').fill(name);
  await button(page, 'Tiếp tục').dblclick();
  await button(page, 'Người đi làm').waitFor();
  await expect(page.getByText(`${name}!`).last()).toBeInViewport({ ratio: 1 });
  await button(page, 'Người đi làm').dblclick();
  await button(page, 'Rất quan trọng').dblclick();
  await page.getByRole('checkbox', { name: 'Giao tiếp hằng ngày' }).click();
  await button(page, 'Tiếp tục').dblclick();
  await expect(proposal(page)).toBeVisible();
  await button(page, 'Để sau').dblclick();

  await expect(button(page, 'Bắt đầu')).toBeVisible();
  await page.goBack();
  await button(page, 'Tạm dừng').dblclick();
  await expect(learnTab(page)).toBeVisible();

  await page.reload();
  await begin(page);
  await button(page, 'Tiếp tục').click();
  await expect(button(page, 'Học cơ bản')).toBeVisible();
});

test('a guest is invited to register after a lesson, and opens the second level by answering the questions', async ({
  page,
  server,
}) => {
  test.setTimeout(120_000);
  await server.onboard('late');
  await server.standAt({ road: 'TU_VUNG', level: 1, missions: { 101: 4, 102: 4 } });
  await page.goto('/');
  await begin(page);
  await playWords(page, server);

  // A guest who comes back from the registration form without an account can still continue.
  await button(page, 'Đăng ký').dblclick();
  await expect(page.getByPlaceholder('Nhập số điện thoại của bạn')).toBeFocused();
  await page.goBack();
  await button(page, 'Để sau').click();

  await button(page, 'Tiếp tục').click();
  await expect(page.getByText('Tên của bạn là gì?')).toBeVisible();
  await page.keyboard.type('Lan');
  await button(page, 'Tiếp Tục').click();
  await button(page, 'Sinh viên').click();
  await page.getByRole('checkbox', { name: 'Thi cử' }).click();
  await button(page, 'Tiếp tục').click();
  await button(page, 'Mình chưa biết gì').click();
  await expect(proposal(page)).toBeVisible();
  await button(page, 'Để sau').click();
  await expect(inSight(page.getByText('LEVEL 2', { exact: true }))).toBeVisible();
});
