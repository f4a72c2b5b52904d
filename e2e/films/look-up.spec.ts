/*
 * Looks up words on a sample screen whose video pauses while the sheet is open. Each test sets the
 * dictionary's reply, opens a word, and reads the sheet. Closing is checked along with the
 * lookups, as it has to resume the video and remove the mark from the word.
 */
import type { Page } from '@playwright/test';

import { scramble } from '../../server/core/scramble';
import defaults from '../../src/constants/setting-defaults.json';
import { button, expect, test } from '../test';

const DICTIONARY = '/learnext/api/v1/dictionary';

/**
 * Builds a successful reply with one entry per word. The entries are scrambled, so the key used
 * here must be the one that the app reads them with.
 */
const found = (...words: string[]) => ({
  status: 200,
  message: 'SUCCESS',
  data: scramble(
    process.env.KEY_XOR_ENCODE || defaults.KEY_XOR_ENCODE,
    words.map((word) => ({ word, info: [{ type: 'danh từ', meaning: [`nghĩa của ${word}`] }] })),
  ),
});

const sheet = (page: Page) => page.getByTestId('sheet');
/**
 * An element without a background reports this fully transparent colour. The style is read once,
 * without waiting for a change.
 */
const isMarked = (page: Page, word: string) =>
  page
    .getByText(word, { exact: true })
    .first()
    .evaluate((element) => getComputedStyle(element).backgroundColor !== 'rgba(0, 0, 0, 0)');

/** Taps above the sheet, which closes it. */
const tapAway = (page: Page) => button(page, 'Đóng').click({ position: { x: 180, y: 60 } });

/**
 * Waits until the sheet is gone and the video plays again, so the next lookup starts from a
 * settled screen.
 */
async function close(page: Page) {
  await tapAway(page);
  await expect(sheet(page)).toHaveCount(0);
  await expect(page.getByText('Video đang phát')).toBeVisible();
}

test.beforeEach(({ page }) => page.goto('/NETWORK_LOGGER_SCREEN?widget=LookupText'));

test('a learner looks up a word of a sentence while the video pauses', async ({ page, server }) => {
  await server.answer(DICTIONARY, { body: found('coffee', 'coffee bean') });
  // Opens the word with the keyboard, which works only if the word can take focus.
  await button(page, 'coffee,').first().focus();
  await page.keyboard.press('Enter');
  await expect(page.getByText('Video đang dừng')).toBeVisible();
  await expect(sheet(page).getByText('- nghĩa của coffee')).toBeVisible();
  expect(await isMarked(page, 'coffee,')).toBe(true);
  await page.getByRole('tab', { name: 'coffee bean' }).click();
  await expect(sheet(page).getByText('- nghĩa của coffee bean')).toBeVisible();
  await close(page);
  expect(await isMarked(page, 'coffee,')).toBe(false);
});

test('an unknown word and a failure are explained, and a late reply is ignored', async ({
  page,
  server,
}) => {
  const unknown = 'Từ này chưa có trong kho từ điển, chúng mình sẽ cật nhật sớm nha :D';
  // A successful reply without data means an unknown word. Data that can't be read, as in the next
  // case, gets a different message.
  await server.answer(DICTIONARY, { body: { status: 200 } });
  await button(page, 'friend').click();
  await expect(sheet(page)).toHaveText(unknown);
  // The screen below the sheet shows the message, too.
  await expect(page.getByText(unknown)).toHaveCount(2);
  await close(page);

  await server.answer(DICTIONARY, { body: { status: 200, data: 'no word at all' } });
  await button(page, 'friend').click();
  await expect(sheet(page)).toHaveText(/^Hiện chưa có thông tin từ này/);
  await close(page);

  // The reply arrives while the sheet is closing.
  await server.answer(DICTIONARY, { body: found('friend') });
  // The promise's function runs at once, so `answer` already releases the request by the time the
  // route is set up.
  let answer = () => {};
  const isLeaving = new Promise<void>((resolve) => (answer = resolve));
  await page.route(/\/dictionary\?/, async (route) => {
    await isLeaving;
    await route.continue();
  });
  const answered = page.waitForResponse(/\/dictionary\?/);
  await button(page, 'friend').click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await tapAway(page);
  // Released only after the tap, so the word arrives too late. It must neither bring the sheet
  // back nor leave the word marked.
  answer();
  await answered;
  await expect(sheet(page)).toHaveCount(0);
  expect(await isMarked(page, 'friend')).toBe(false);
});
