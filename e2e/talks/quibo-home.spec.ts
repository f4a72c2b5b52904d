import type { Page } from '@playwright/test';

import { button, expect, holdBack, test } from '../test';

const TOPICS = 'ai_conversation/topics';
const SEARCH = 'ai_conversation/topics/search';

const tab = (page: Page) => page.getByRole('tab', { name: 'Quibo' });
const group = (page: Page, name: string) => page.getByRole('heading', { name });

test.beforeEach(async ({ page, signIn }) => {
  await signIn();
  await page.goto('/');
  await tab(page).click();
});

test('a learner browses all situations, opens one, and returns to its card', async ({
  page,
  server,
}) => {
  await expect(group(page, 'Những câu đầu tiên')).toBeVisible();
  await page.mouse.move(180, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 900);
    await expect(button(page, 'Xin tăng lương')).toBeInViewport({ timeout: 100 });
  }).toPass();
  // This group continues on the next page of the list, but has only one heading.
  await expect(group(page, 'Ở chỗ làm')).toHaveCount(1);
  const pages = (await server.received(TOPICS)).map(({ query }) => query.page);
  expect(pages).toEqual(['1', '2', '3']);

  await button(page, 'Xin tăng lương').click();
  await expect(button(page, 'Bắt đầu')).toBeVisible();
  await expect(tab(page)).toBeHidden();
  await button(page, 'Quay lại').click();
  await expect(tab(page)).toBeVisible();
  await expect(button(page, 'Xin tăng lương')).toBeInViewport();

  await tab(page).click();
  await expect(button(page, 'Tạo tình huống')).toBeInViewport();
});

test('a learner finds a situation by words and by category', async ({ page, server }) => {
  await button(page, 'Tìm tình huống bạn muốn học').click();
  await expect(page.getByText('Đề xuất cho bạn')).toBeVisible();
  await expect(page.getByRole('textbox')).toBeFocused();
  await page.keyboard.type('khách', { delay: 60 });
  const hotel = button(page, 'Nhận phòng ở khách sạn Cọ Xanh');
  await expect(hotel).toBeVisible();
  await button(page, 'Ăn uống mỗi ngày').click();
  await expect(page.getByText('Không có tình huống')).toBeVisible();
  await expect(page.getByText('Đề xuất cho bạn')).toBeHidden();
  await button(page, 'Lên đường').click();
  await hotel.click();
  await expect(button(page, 'Bắt đầu')).toBeVisible();
  const asked = (await server.received(SEARCH)).map(({ query }) => query.keyword);
  expect(asked.filter(Boolean)).toEqual(['khách', 'khách', 'khách']);

  await button(page, 'Quay lại').click();
  await expect(page.getByRole('textbox')).toHaveValue('khách');
  await button(page, 'Xoá').click();
  await expect(button(page, 'Học lướt sóng với Kai')).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(tab(page)).toBeVisible();
});

test('a learner can load a page of situations again after it has failed', async ({
  page,
  server,
}) => {
  await expect(group(page, 'Những câu đầu tiên')).toBeVisible();
  await server.answer(TOPICS, { httpStatus: 500, body: {} });
  await tab(page).click();
  await page.mouse.move(180, 400);
  const retry = button(page, 'Chưa tải thêm được. Thử lại');
  await expect(async () => {
    await page.mouse.wheel(0, 900);
    await expect(retry).toBeInViewport({ timeout: 100 });
  }).toPass();
  await server.answer(TOPICS, {});
  await retry.click();
  await expect(group(page, 'Lên đường')).toBeVisible();

  await server.answer(TOPICS, { isDropped: true });
  await page.reload();
  await tab(page).click();
  const again = button(page, 'Thử lại');
  await expect(again).toBeVisible();
  await server.answer(TOPICS, {});
  await again.click();
  await expect(group(page, 'Những câu đầu tiên')).toBeVisible();
});

test('the small search button appears once the search field is out of view, even if content above the field loads late', async ({
  page,
}) => {
  const release = await holdBack(page, /quibo_world_topics/);
  await page.reload();
  await tab(page).click();
  const field = button(page, 'Tìm tình huống bạn muốn học');
  await expect(field).toBeVisible();
  release();
  await expect(page.getByText('THỬ NGHIỆM')).toBeVisible();

  const small = button(page, 'Tìm tình huống');
  // New content is covered for a moment, and can't be scrolled then. This trial click waits for that.
  await field.click({ trial: true });
  await page.mouse.move(180, 700);
  await page.mouse.wheel(0, 250);
  await expect(page.getByText('THỬ NGHIỆM')).not.toBeInViewport();
  await expect(field).toBeInViewport();
  await expect(small).toBeHidden();
  await page.mouse.wheel(0, 250);
  await expect(small).toBeVisible();
});
