/*
 * Uses the dictionary as a learner would: typing, choosing a word, going from one word to the next
 * and leaving. The first group opens it from the Gym, while the last test reaches it through a
 * mission. Since two dictionary screens can be open together, `field` and `row` take the last
 * match, which is on the screen in front. The tests recognise an opened word by its pronunciation
 * or translation, and count requests on the server.
 */
import type { Page } from '@playwright/test';

import { button, expect, test } from '../test';

const SEARCH = '/dictionary/search';

/**
 * The search field of the screen in front. The dictionary has two screens with such a field, and both can be
 * open at the same time.
 */
const field = (page: Page) => page.getByPlaceholder('Nhập từ để tra cứu').last();
/** The row of a word on the screen in front. If both screens show the word, that row comes last. */
const row = (page: Page, word: string) => button(page, word).last();
/** The line below a word: its pronunciation or, if there is none, its translation. */
const sound = (page: Page, text: string) => page.getByText(text, { exact: true });

test.describe('the dictionary', () => {
  test.beforeEach(async ({ page, server, signIn }) => {
    const { token } = await signIn();
    await server.standAt({ token, road: 'GIAO_TIEP', topic: 2 });
    await page.goto('/');
    // This notice is closed first, so that it doesn't get in the way of the tab.
    await page.getByText('Không hiện thông báo này nữa').click();
    await page.getByRole('tab', { name: 'Gym' }).click();
    await page.getByRole('button', { name: 'Từ điển phát âm' }).click();
    // The focus is part of the setup: one test starts typing without touching the field.
    await expect(field(page)).toBeFocused();
  });

  test('lists its results page by page, and loads each page once', async ({ page, server }) => {
    // Only searches for exactly `m` are counted, so other requests to the same address don't
    // disturb the list.
    const pages = async () =>
      (await server.received(SEARCH))
        .filter(({ query }) => query.word === 'm')
        .map(({ query }) => query.page);
    // Each attempt scrolls a little and then compares the whole list, until they agree. The list
    // only grows, so a page that is loaded twice, as in 1, 2, 2, can never match again and the
    // check fails.
    const scrollUntil = (...expected: string[]) =>
      expect(async () => {
        await page.mouse.wheel(0, 400);
        expect(await pages()).toEqual(expected);
      }).toPass({ intervals: [200] });

    await field(page).fill('m');
    await expect(row(page, 'map')).toBeVisible();
    // The pointer has to be over the results, or the wheel wouldn't scroll them.
    await page.mouse.move(180, 400);
    await scrollUntil('1', '2');
    await scrollUntil('1', '2', '3');
    await page.mouse.wheel(0, 5000);
    // The third page is the last. This pause gives a needless fourth request time to arrive before
    // the list is compared again.
    await page.waitForTimeout(500);
    expect(await pages()).toEqual(['1', '2', '3']);
  });

  test('leads from word to word, by touch and by mouse', async ({ page }) => {
    await page.keyboard.type('weat', { delay: 60 });
    await row(page, 'weather').tap();
    await expect(sound(page, '/ˈweðə/')).toBeVisible();

    // The next search starts from the open word, without going back to the first screen.
    await field(page).tap();
    await page.keyboard.type('scho', { delay: 60 });
    await row(page, 'school').tap();
    await expect(sound(page, '/skuːl/')).toBeVisible();
    await expect(field(page)).toHaveValue('');

    await field(page).click();
    await row(page, 'weather').click();
    await expect(sound(page, '/ˈweðə/')).toBeVisible();

    await field(page).fill('school');
    await field(page).press('Enter');
    await expect(sound(page, '/skuːl/')).toBeVisible();

    // One press must lead back to the Gym, although four words have been opened. It doesn't step
    // through them one by one.
    await button(page, 'Quay lại').last().click();
    await expect(page.getByText('Từ điển phát âm')).toBeVisible();
    await expect(page.getByPlaceholder('Nhập từ để tra cứu')).toHaveCount(0);
  });

  test('loads a word at the second press if the first attempt has failed', async ({
    page,
    server,
  }) => {
    const detail = '**/dictionary/detail/*';
    await field(page).fill('weather');
    // The request is stopped in the browser and never reaches the server. Removing the route below
    // lets the second press succeed.
    await page.route(detail, (route) => route.abort());
    await row(page, 'weather').click();
    await expect(page.getByText('Bạn ấn thử lại nha')).toBeVisible();
    await page.unroute(detail);
    await field(page).fill('weather');
    await row(page, 'weather').click();
    await expect(sound(page, '/ˈweðə/')).toBeVisible();

    // The dictionary has no entry for "went", so it is translated. A translation has no details to fetch.
    await field(page).fill('went');
    await row(page, 'went').click();
    await expect(sound(page, 'đã đi')).toBeVisible();
    // The translation must take the place of the word that was open before, and not appear next to
    // it.
    await expect(sound(page, '/ˈweðə/')).toBeHidden();
    expect((await server.received('/dictionary/detail/-1')).length).toBe(0);
  });
});

test('looking up a word completes a mission of the road', async ({ page, server, signIn }) => {
  const { token } = await signIn();
  const missions = { 501: 5, 502: 5 };
  // Two missions of this level are already done, so looking up one word finishes it and the road
  // moves on to level 6.
  await server.standAt({ token, road: 'TU_VUNG', level: 5, missions });
  await page.goto('/');
  await expect(page.getByText('LEVEL 5')).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await field(page).fill('shirt');
  await row(page, 'shirt').click();
  await expect(page.getByText('Bạn đã hoàn thành nhiệm vụ tại Tra từ')).toBeVisible();
  await button(page, 'Về Learn').click();
  await expect(page.getByText('LEVEL 6')).toBeVisible();
});
