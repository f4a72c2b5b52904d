import type { Page } from '@playwright/test';

import { button, expect, test, type ServerDesk } from '../test';

const CREATION = 'POST /gpt_personalization/conversation';

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const create = (page: Page) => button(page, 'TẠO TÌNH HUỐNG');
const waiting = (page: Page) => page.getByText('Đang tạo tình huống của bạn ...');
const lastCreation = async (server: ServerDesk) => (await server.received(CREATION)).at(-1)?.body;

test.beforeEach(async ({ page, signIn }) => {
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await button(page, 'Tạo tình huống').click();
});

test('a learner’s own situation is sent as typed, and can be sent again after a refusal', async ({
  page,
  server,
}) => {
  await field(page, 'Nhân vật của tôi').fill(' Đầu bếp ');
  await field(page, 'Tình huống').fill('Khách chê món phở quá mặn');
  await field(page, 'Nhân vật AI').fill('   ');
  await expect(create(page)).toBeDisabled();
  await field(page, 'Nhân vật AI').fill('');
  await field(page, 'Nhân vật AI').pressSequentially('Một vị khách người Anh rất khó tính');
  await expect(field(page, 'Nhân vật AI')).toHaveValue('Một vị khách người Anh rất khó');
  await expect(page.getByText('30/30')).toBeVisible();
  await page.getByRole('radio', { name: 'Nữ' }).click();

  const refusal = { status: 201, message: 'Tình huống này chưa nói được' };
  await server.answer(CREATION, { body: refusal, times: 1 });
  await create(page).click();
  await expect(page.getByText(refusal.message)).toBeVisible();
  await expect(waiting(page)).toBeHidden();
  expect(await lastCreation(server)).toMatchObject({
    topic_id: null,
    is_default_topic: false,
    user_character: ' Đầu bếp ',
    ai_character: 'Một vị khách người Anh rất khó',
    ai_character_gender: 'FEMALE',
    situation: 'Khách chê món phở quá mặn',
  });

  // If the learner closes the waiting screen, the situation doesn't open. The toast about the refusal has to
  // disappear first, because it would cover the close button.
  await expect(page.getByText(refusal.message)).toBeHidden();
  await server.answer(CREATION, { delay: 1500, times: 1 });
  await create(page).click();
  await expect(waiting(page)).toBeVisible();
  await button(page, 'Đóng').click();
  await page.waitForTimeout(3500);
  await expect(create(page)).toBeEnabled();
  await expect(field(page, 'Nhân vật của tôi')).toHaveValue(' Đầu bếp ');

  await create(page).click();
  await expect(waiting(page)).toBeVisible();
  await expect(waiting(page)).toBeHidden();
  await expect(page.getByText('Khách chê món phở quá mặn').last()).toBeVisible();
});

test('a situation that others liked opens without further questions', async ({ page, server }) => {
  await field(page, 'Tình huống').fill('Không được gửi');
  await page.getByRole('button').filter({ hasText: 'Nhân vật AI' }).first().click();
  await expect(waiting(page)).toBeVisible();
  await expect(waiting(page)).toBeHidden();
  expect(await lastCreation(server)).toMatchObject({
    is_default_topic: true,
    user_character: null,
    ai_character: null,
    ai_character_gender: null,
    situation: null,
  });
});
