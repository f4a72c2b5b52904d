/*
 * Finishes a level as a guest who has one word or one structure left. The server is first put at
 * that point of the road, then goOn opens the mission and returns its steps from the server's
 * reply. The tests answer those steps in order and check the road afterwards.
 */
import type { Page } from '@playwright/test';

import type { StructStep } from '../src/features/structure-lessons/step';
import type { LearnExercise } from '../src/features/word-lessons/exercise';
import { expect, LESSON, standsAt, test } from './lessons';
import { answerExercise, answerStep } from './right-answers';
import { speakingBrowser } from './voice';

test.use({ launchOptions: speakingBrowser, permissions: ['microphone'] });

// Every step has its own waits, which add up to half a minute.
test.slow();

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Takes up the guest's mission where it was left, and gives the one word or structure that is left. */
async function goOn<Step>(page: Page) {
  // The wait for the reply is set up before the click that causes it, because waitForResponse
  // doesn't report replies that have already arrived.
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').click();
  const reply = page.waitForResponse((response) => response.url().includes(`${LESSON}?`));
  await button(page, 'Tiếp tục').click();
  const { data } = await (await reply).json();
  // More than one entry would mean that the mission had been set up with more left to learn than
  // the tests answer.
  expect(data.data_detail).toHaveLength(1);
  return data.data_detail[0] as Step[];
}

test('a guest says the last word of the first level, and the road goes on', async ({
  page,
  server,
}) => {
  await server.standAt({ road: 'TU_VUNG', level: 1, missions: { 101: 4, 102: 4 } });
  // The steps are counted from 0 here and from 1 on the screen.
  for (const [index, [spoken]] of (await goOn<LearnExercise[]>(page)).entries()) {
    await standsAt(page, index + 1);
    await answerExercise(page, server, spoken!);
  }
  await expect(page.getByText('2 NGÀY')).toBeVisible();
  await button(page, 'Hoàn thành').click();
  await expect(page.getByText('LEVEL 2')).toBeVisible();
  await expect(button(page, 'Bắt đầu')).toBeVisible();
});

test('a guest learns the last structure of the second level', async ({ page, server }) => {
  const missions = { 201: 5, 202: 5, 203: 3, 204: 3, 205: 1 };
  await server.standAt({ road: 'TU_VUNG', level: 2, missions });
  for (const [index, step] of (await goOn<StructStep>(page)).entries()) {
    await standsAt(page, index + 1);
    await answerStep(page, step);
  }
  await expect(page.getByText('Bạn đã thu nạp thêm được 2 cấu trúc mới')).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await expect(page.getByText('Học cấu trúc')).toBeVisible();
  // The progress from before the lesson must not linger on the road.
  await expect(page.getByText('1/2')).toBeHidden();
});
