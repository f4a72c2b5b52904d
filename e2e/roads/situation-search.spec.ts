import type { Page } from '@playwright/test';

import { expect, placeAtRest, test } from '../test';

const SEARCH = '/communicate/topics/search';

const field = (page: Page) => page.getByPlaceholder('Tìm tình huống bạn muốn học');

test.beforeEach(async ({ page, server, signIn }) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP', topic: 2 });
  await page.goto('/');
  await page.getByText('Không hiện thông báo này nữa').click();
  await page.getByRole('button', { name: 'Tìm tình huống' }).click();
  await expect(field(page)).toBeFocused();
});

test('the learner finds a situation, and the road opens there, until they open a lesson', async ({
  page,
  server,
}) => {
  await page.keyboard.type('khach', { delay: 60 });
  const hotel = page.getByRole('button', { name: 'Nhận phòng khách sạn' });
  await hotel.click();
  const keywords = (await server.received(SEARCH)).map(({ query }) => query.keyword);
  expect(keywords.filter(Boolean)).toEqual(['khach']);

  await expect(field(page)).toBeHidden();
  await expect(hotel).toHaveAttribute('aria-expanded', 'true');
  await expect(hotel).toBeInViewport();

  await page.getByRole('button', { name: 'Nhiệm vụ khám phá' }).click();
  await page.getByRole('button', { name: 'Làm: Trò chuyện với Emma' }).click();
  await expect(page.getByRole('button', { name: 'Bắt đầu' })).toBeVisible();
  await page.getByRole('button', { name: 'Quay lại' }).click();
  await page.getByRole('button', { name: 'Đóng' }).click();
  const suggested = page.getByRole('button', { name: 'Giới thiệu bản thân' });
  await expect(suggested).toHaveAttribute('aria-expanded', 'true');
  await expect(suggested).toBeInViewport();
});

test('a search that fails offline keeps the earlier results', async ({ page, context }) => {
  await page.getByRole('button', { name: 'Ăn uống', exact: true }).click();
  await expect(page.getByText('Tình huống đề xuất cho bạn')).toBeHidden();
  const cafe = page.getByRole('button', { name: 'Gọi cà phê' });
  await expect(cafe).toBeVisible();

  await context.setOffline(true);
  await field(page).fill('không có gì như thế');
  await expect(cafe).toBeHidden();
  await expect(cafe).toBeVisible();
  await context.setOffline(false);
  await field(page).press('Enter');
  await expect(page.getByText('Không có tình huống')).toBeVisible();

  await page.getByRole('button', { name: 'Xoá' }).click();
  await expect(cafe).toBeVisible();
  await page.getByRole('button', { name: 'Quay lại' }).click();
  await expect(field(page)).toBeHidden();
  await expect(page.getByRole('tab', { name: 'Learn' })).toBeVisible();
});

test('dragging the categories with the mouse scrolls them, and selects none', async ({ page }) => {
  const last = page.getByRole('button', { name: 'Công việc', exact: true });
  await expect(last).not.toBeInViewport();
  const { x, y } = await placeAtRest(page.getByRole('button', { name: 'Đời sống', exact: true }));
  await page.mouse.move(x + 10, y + 10);
  await page.mouse.down();
  await page.mouse.move(x - 400, y + 10, { steps: 5 });
  await page.mouse.up();
  await expect(last).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('Tình huống đề xuất cho bạn')).toBeVisible();
});
