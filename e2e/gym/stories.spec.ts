import { button, expect, test } from '../test';

const LIST = '/learnext/api/v1/kivo-open/stories';
const LIKE = '/story/change_favorite_status';
const DETAIL = '/learnext/api/v1/kivo-open/story/9';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').click();
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, /^Truyện ngắn/).click();
});

test('a guest reads a story, has a word translated, likes the story and opens another', async ({
  page,
  server,
}) => {
  const cards = page.getByRole('button', { name: /lượt thích$/ });
  await expect(cards.first()).toHaveAccessibleName('Chiếc ô bị quên, 12.3N lượt thích');
  await cards.last().scrollIntoViewIfNeeded();
  await expect(cards).toHaveCount(10);
  const asked = (await server.received(LIST)).map(({ query }) => query.previous_story_id);
  expect(asked).toEqual([undefined, '3']);

  await button(page, /^Bữa sáng ngon/).click();
  // On a busy machine, the page may still be sliding in under the first tap.
  await expect(async () => {
    await page.getByText('breakfast', { exact: false }).first().click();
    await expect(page.getByTestId('translation')).toHaveText('bữa sáng', { timeout: 3000 });
  }).toPass();
  await expect(page.getByText('Chủ nhật, Lan dậy sớm.')).toBeHidden();
  await button(page, 'Hiện tiếng Việt').click();
  await expect(page.getByText('Chủ nhật, Lan dậy sớm.')).toBeVisible();

  await button(page, 'Thích, 9999 lượt').click();
  await expect(button(page, 'Thích, 10.0N lượt')).toHaveAttribute('aria-pressed', 'true');
  await button(page, /^Con mèo của hàng xóm/)
    .last()
    .click();
  await expect(page.getByRole('heading', { name: 'Con mèo của hàng xóm' })).toBeVisible();
  await expect(page.getByText('Mỗi tối lúc mười giờ')).toBeVisible();

  await button(page, 'Quay lại').click();
  await expect(button(page, 'Bữa sáng ngon, 10.0N lượt thích')).toBeVisible();
});

test('a story that fails to load can be loaded again, and a like that fails is taken back', async ({
  page,
  server,
}) => {
  await server.answer(DETAIL, { httpStatus: 500, body: {}, times: 1 });
  await button(page, /^Bữa sáng ngon/).click();
  await button(page, /thử lại|tải lại/i).click();

  await server.answer(LIKE, { httpStatus: 500, body: {} });
  await button(page, 'Thích, 9999 lượt').click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(button(page, 'Thích, 9999 lượt')).toHaveAttribute('aria-pressed', 'false');
});
