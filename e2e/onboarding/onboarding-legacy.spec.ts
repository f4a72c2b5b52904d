import type { Page } from '@playwright/test';

import { button, expect, test } from '../test';

test.use({ pageClock: 'fast' });

const POST = 'POST /onboarding/stage';

const tick = (page: Page, name: string) => page.getByRole('checkbox', { name }).click();

async function begin(page: Page) {
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').click();
  await expect(page.getByText('Tên của bạn là gì?')).toBeVisible();
}

test('the learner answers four questions, and the answers are sent together', async ({
  page,
  server,
}) => {
  await server.onboard('legacy');
  await begin(page);
  await expect(button(page, 'Tiếp Tục')).toBeDisabled();
  // The field is already focused.
  await page.keyboard.type('Hồng Nhung');
  await button(page, 'Tiếp Tục').click();
  await button(page, 'Người đi làm').click();
  await tick(page, 'Giao tiếp trong công việc');
  await tick(page, 'Giao tiếp hằng ngày');
  await button(page, 'Tiếp tục').click();

  // If the answers can't be sent, the learner can choose again.
  await server.answer(POST, { httpStatus: 500, body: {}, times: 2 });
  await button(page, 'Mình biết một chút').click();
  await expect(button(page, 'Mình chưa biết gì')).toBeDisabled();
  await button(page, 'Thử lại').click();
  await button(page, 'Mình chưa biết gì').click();
  await expect(page.getByText(/^\d+%$/)).toBeVisible();

  const posts = await server.received(POST);
  expect(posts.at(-1)?.body).toMatchObject({
    api_version: 'v3',
    onboarding_answers: [
      { question_symbol: 'username', answer: 'Hồng Nhung' },
      { question_symbol: 'level', answer: 'khong_biet_gi' },
      { question_symbol: 'age', answer: 'nguoi_di_lam' },
      { question_symbol: 'motivation', answer: 'giao_tiep_cong_viec,giao_tiep_doi_song' },
    ],
  });

  // The answers are saved, so the questions are closed.
  await page.goBack();
  await expect(button(page, 'Bắt đầu ngay')).toBeVisible();
});

test('the learner can reload questions that failed to load, and can close them', async ({
  page,
  server,
}) => {
  await server.onboard('legacy');
  await server.answer('GET /onboarding/stage', { httpStatus: 500, body: {}, times: 2 });
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').click();
  await button(page, 'Thử lại').click();
  await expect(page.getByText('Tên của bạn là gì?')).toBeVisible();
  await button(page, 'Đóng').click();
  await expect(button(page, 'Bắt đầu ngay')).toBeVisible();
});

test('a learner whose first screen is a question can close it and get home', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.onboard('legacy', token);
  await page.goto('/');
  await expect(page.getByText('Tên của bạn là gì?')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Tên của bạn là gì?')).toBeVisible();
  await button(page, 'Đóng').click();
  await expect(page.getByRole('tab', { name: 'Learn' })).toBeVisible();
});
