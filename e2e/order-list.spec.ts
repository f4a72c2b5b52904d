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

/** Drags a sentence to where another one is. */
async function drag(page: Page, sentence: string, to: string) {
  const target = await placeOf(page, to);
  await page.mouse.move(...(await placeOf(page, sentence)));
  await page.mouse.down();
  await page.mouse.move(...target, { steps: 10 });
  await page.mouse.up();
  // It has arrived when it no longer moves.
  await page.getByText(sentence).click({ trial: true });
}

test('a story is put in order by dragging its sentences', async ({ page }) => {
  await page.goto('/NETWORK_LOGGER_SCREEN?widget=GlobalAnswerChoose');
  await drag(page, STORY[0]!, STORY[2]!);
  await page.getByRole('button', { name: 'Kiểm tra' }).click();
  const right = page.getByLabel(/: đúng$/);
  await expect(right).toHaveCount(1);

  await page.getByRole('button', { name: 'Làm lại' }).click();
  await drag(page, STORY[1]!, STORY[2]!);
  await page.getByRole('button', { name: 'Kiểm tra' }).click();
  await expect(right).toHaveCount(4);
});
