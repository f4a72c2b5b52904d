import type { Page } from '@playwright/test';

import { expect, test } from './test';

const STORY = [
  'Lan woke up late this morning.',
  'She missed the bus to work.',
  'So she took a taxi.',
  'Luckily, she arrived on time.',
];

async function placeOf(page: Page, sentence: string) {
  const { x, y, height } = (await page.getByText(sentence).boundingBox())!;
  return [x + 20, y + height / 2] as const;
}

/** Drags a sentence to the place of another one, so fast that the app is notified of only three moves. */
async function drag(page: Page, sentence: string, to: string) {
  const target = await placeOf(page, to);
  await page.mouse.move(...(await placeOf(page, sentence)));
  await page.mouse.down();
  await page.mouse.move(...target, { steps: 3 });
  await page.mouse.up();
  // This trial click waits until the sentence has stopped moving.
  await page.getByText(sentence).click({ trial: true });
}

test.beforeEach(({ page }) => page.goto('/NETWORK_LOGGER_SCREEN?widget=GlobalAnswerChoose'));

test('a story is put in order by dragging its sentences', async ({ page }) => {
  const check = page.getByRole('button', { name: 'Kiểm tra' }).first();
  await drag(page, STORY[0]!, STORY[2]!);
  await check.click();
  const right = page.getByLabel(/: đúng$/);
  await expect(right).toHaveCount(1);

  await page.getByRole('button', { name: 'Làm lại' }).click();
  await drag(page, STORY[1]!, STORY[2]!);
  await check.click();
  await expect(right).toHaveCount(4);
});

test('a long list scrolls when the learner holds a sentence at its edge', async ({ page }) => {
  const last = page.getByText('Wash the rice.');
  await expect(last).not.toBeInViewport();
  const [x, y] = await placeOf(page, 'Enjoy your meal!');
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y + 220, { steps: 10 });
  await expect(last).toBeInViewport();
  await page.mouse.up();
  const heightOf = async (sentence: string) => (await placeOf(page, sentence))[1];
  await expect
    .poll(async () => (await heightOf('Enjoy your meal!')) - (await heightOf('Wash the rice.')))
    .toBeGreaterThan(0);
});

test('a long list can be read to its end before anything is moved', async ({ page }) => {
  const [up, down] = ['Xem phần trên', 'Xem phần dưới'].map((name) =>
    page.getByRole('button', { name }),
  );
  await expect(up!).toBeHidden();
  for (const sentence of ['Wait for half an hour.', 'Wash the rice.']) {
    await down!.click();
    await expect(page.getByText(sentence)).toBeInViewport({ ratio: 1 });
  }
  await expect(down!).toBeHidden();
  await up!.click();
  await expect(page.getByText('Add some water.')).toBeInViewport({ ratio: 1 });
});
