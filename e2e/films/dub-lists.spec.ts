/*
 * Walks through the lists of films in the Gym tab, once to choose films to dub and once to open a
 * past dub. Films are found by the view count in their button's name, and a film that opens is
 * recognised by comparing its title with the label that was clicked. Both tests also make a
 * request fail and check that the learner can go on.
 */
import type { Page } from '@playwright/test';

import { button, expect, test } from '../test';

const LIST = '/learnext/api/v1/video/dub';

const films = (page: Page) => page.getByRole('button', { name: /lượt xem/ });

async function openList(page: Page) {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, 'Lồng tiếng').click();
}

test('a learner finds a film to dub, and then a recommended one', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await openList(page);
  await expect(button(page, 'Tất cả')).toBeVisible();
  const category = page.locator('[aria-pressed=false]:visible').first();
  // The name is read before the click. The locator looks for an unpressed category each time it is
  // used, so afterwards it would find a different one.
  const name = await category.innerText();
  await category.click();
  await expect(button(page, name)).toHaveAttribute('aria-pressed', 'true');

  const title = page.getByRole('heading').first();
  // Returns the label from before the click, as the list may change once the film opens. The label
  // holds more than the title, so the checks below look for the title inside it.
  const open = async () => {
    const film = films(page).first();
    const label = await film.innerText();
    await film.click();
    return label;
  };
  const first = await open();
  await expect(button(page, 'Bắt đầu lồng tiếng')).toBeEnabled();
  expect(first).toContain(await title.innerText());

  const second = await open();
  // The first film stays on the screen until the second has loaded, so the title is polled.
  await expect.poll(async () => second.includes(await title.innerText())).toBe(true);

  // If the next film can't be loaded, the current one stays and can still be dubbed.
  await server.answer(`${LIST}/detail`, { httpStatus: 500, body: {} });
  await open();
  await expect(page.getByRole('alert')).toBeVisible();
  expect(second).toContain(await title.innerText());
  await expect(button(page, 'Bắt đầu lồng tiếng')).toBeEnabled();

  await page.goBack();
  await expect(button(page, name)).toHaveAttribute('aria-pressed', 'true');
});

test('a learner opens one of their past dubs', async ({ page, server, signIn }) => {
  await signIn();
  const videos = [{ id: 7, name: 'Two tickets, please' }];
  await server.answerWith(LIST, { videos, has_history_results: true });
  await server.answerWith(`${LIST}/history`, { videos });
  await server.answer(`${LIST}/history_detail`, { httpStatus: 500, body: {}, times: 1 });
  await openList(page);
  await button(page, 'Video của tôi').click();

  await films(page).click();
  await expect(page.getByText('Đã có lỗi xảy ra, bạn thử lại sau nha')).toBeVisible();
  await server.answerWith(`${LIST}/history_detail`, { name: 'Two tickets, please', score: 81 });
  await films(page).click();
  await expect(page.getByText(/^Siêu phẩm lồng tiếng của/)).toBeVisible();
  // Skips the first request, which got the error. The second must ask for the same film.
  const [, asked] = await server.received(`GET ${LIST}/history_detail`);
  expect(asked).toMatchObject({ query: { video_id: '7' } });
});
