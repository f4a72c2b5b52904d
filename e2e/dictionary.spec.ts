/*
 * Checks that scrolling through the dictionary's results requests the pages in order and without
 * repeats. The setup signs in and opens the dictionary, and the test compares its scrolling with
 * the searches that the server received.
 */
import type { Page } from '@playwright/test';

import { button, expect, learnTab, test } from './test';

const SEARCH = '/dictionary/search';
const DETAIL = '/dictionary/detail';

/** Of the dictionary's two screens, the one in front. */
const field = (page: Page) => page.getByPlaceholder('Nhập từ để tra cứu').last();
const card = (page: Page, word: string) => page.getByText(word, { exact: true }).last();

test.describe('from the Gym tab', () => {
  test.beforeEach(async ({ page, server, signIn }) => {
    const { token } = await signIn();
    await server.standAt({ token, road: 'GIAO_TIEP', topic: 2 });
    await page.goto('/');
    await page.getByText('Không hiện thông báo này nữa').click();
    await page.getByRole('tab', { name: 'Gym' }).click();
    await page.getByRole('button', { name: 'Từ điển phát âm' }).click();
    await expect(field(page)).toBeFocused();
  });

  test('the found words come page by page, and each once', async ({ page, server }) => {
    await field(page).fill('s');
    // The icon tells the found words from other buttons with an "s" in their names.
    const rows = page.getByRole('button', { name: /s/i }).and(page.locator(':has(svg)'));
    await expect(rows.first()).toBeVisible();
    const pagesAsked = async () =>
      (await server.received(SEARCH))
        .filter(({ query }) => query.word === 's')
        .map(({ query }) => query.page);
    // Each list is the whole history so far, so a skipped or repeated page fails as well.
    for (const pages of [
      ['1', '2'],
      ['1', '2', '3'],
    ]) {
      // Wheel events go to whatever is under the mouse, so it must rest on the results.
      await page.mouse.move(180, 400);
      // One turn of the wheel may not reach the end of the list, so the turn is repeated until the
      // next page has been requested.
      await expect(async () => {
        await page.mouse.wheel(0, 500);
        expect(await pagesAsked()).toEqual(pages);
      }).toPass({ intervals: [200] });
    }
    await page.mouse.wheel(0, 5000);
    await page.waitForTimeout(500);
    expect(await pagesAsked()).toEqual(['1', '2', '3']);
  });
});
