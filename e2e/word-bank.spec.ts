import type { Page } from '@playwright/test';

import { expect, placeAtRest, test } from './test';

const SENTENCE = ['I', 'usually', 'have', 'coffee', 'in the', 'morning'];

/** A word of the first exercise, in the word bank or in the answer. */
const word = (page: Page, text: string) =>
  page.getByRole('button', { name: new RegExp(`^${text}(,|:|$)`) }).first();

const middle = ({
  x,
  y,
  width,
  height,
}: {
  x: number;
  y: number;
  width: number;
  height: number;
}) => ({
  x: x + width / 2,
  y: y + height / 2,
});

const middleOf = async (page: Page, text: string) =>
  middle((await word(page, text).boundingBox())!);

/** The middle of a word, once the word has stopped moving. */
const restOf = async (page: Page, text: string) => middle(await placeAtRest(word(page, text)));

/** The words of the answer in order, each with its verdict if there is one. */
async function answer(page: Page) {
  const placed = page.getByRole('button', { name: /từ thứ \d+ trong câu/ });
  const labels = await placed.evaluateAll((all) => all.map((one) => one.ariaLabel!));
  return labels
    .map((label) => label.split(/, từ thứ | trong câu/))
    .filter(([text]) => SENTENCE.includes(text!))
    .sort(([, a], [, b]) => Number(a) - Number(b))
    .map(([text, , result]) => text! + result);
}

test.beforeEach(async ({ page }) => {
  await page.goto('/NETWORK_LOGGER_SCREEN?widget=DragDrop');
  await expect(page.getByText('Tôi thường uống cà phê')).toBeVisible();
});

test('a sentence is built by taps and by dragging, until it is right', async ({ page }) => {
  for (const text of ['I', 'usually', 'have', 'coffee', 'morning', 'in the']) {
    await word(page, text).click();
  }
  await expect
    .poll(() => answer(page))
    .toEqual([
      'I: đúng',
      'usually: đúng',
      'have: đúng',
      'coffee: đúng',
      'morning: sai',
      'in the: sai',
    ]);
  await expect(page.getByText('Chưa đúng, thử lại nhé!')).toBeVisible();
  await expect.poll(() => answer(page)).toEqual([]);

  for (const text of ['I', 'usually', 'coffee', 'in the', 'morning'])
    await word(page, text).click();
  const before = await restOf(page, 'coffee');
  const from = await restOf(page, 'have');
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(before.x - 20, before.y, { steps: 3 });
  // The word stays under the finger, however fast the finger moves, and the other words make room.
  await expect.poll(async () => (await middleOf(page, 'have')).x).toBeCloseTo(before.x - 20, 0);
  await expect.poll(async () => (await middleOf(page, 'coffee')).x).toBeGreaterThan(before.x + 20);
  await page.mouse.up();
  const judgedAt = Date.now();
  await expect.poll(() => answer(page)).toEqual(SENTENCE.map((text) => `${text}: đúng`));

  await expect(page.getByText('Càng đọc nhiều, bạn càng học được nhiều.')).toBeVisible();
  expect(Date.now() - judgedAt).toBeGreaterThan(1500);
});

test('a finger drags a word out of the answer without scrolling the page', async ({ page }) => {
  for (const text of ['coffee', 'have', 'I']) await word(page, text).click();
  await expect.poll(() => answer(page)).toEqual(['coffee', 'have', 'I']);

  const from = await restOf(page, 'have');
  const rest = await page.getByText('Tôi thường uống cà phê').boundingBox();
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', down?: number) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: down === undefined ? [] : [{ x: from.x, y: from.y + down }],
    });
  await touch('touchStart', 0);
  for (let down = 20; down <= 200; down += 20) await touch('touchMove', down);
  await touch('touchEnd');

  await expect.poll(() => answer(page)).toEqual(['coffee', 'I']);
  expect(await page.getByText('Tôi thường uống cà phê').boundingBox()).toEqual(rest);
});

test('when the phone is turned, the answer is kept and every word stays in view', async ({
  page,
}) => {
  for (const text of ['coffee', 'have', 'I']) await word(page, text).click();
  await page.setViewportSize({ width: 300, height: 600 });
  const words = page.getByRole('button', { name: new RegExp(`^(${SENTENCE.join('|')})(,|$)`) });
  const rightEdge = () =>
    words.evaluateAll((all) => Math.max(...all.map((one) => one.getBoundingClientRect().right)));
  await expect.poll(rightEdge).toBeLessThan(300);
  expect(await answer(page)).toEqual(['coffee', 'have', 'I']);
});
