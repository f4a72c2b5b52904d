import type { Page } from '@playwright/test';

import type { StructStep } from '../src/features/lessons/structure-lessons/step';
import type { LearnExercise } from '../src/features/lessons/word-lessons/exercise';
import { formatPhraseData, turnsOf } from '../src/features/lessons/word-lessons/player/phrase-walk';
import { handleFormatDataLearnFeed } from '../src/utils/word-lesson-order';
import { LESSON, standsAt } from './lessons';
import { answerExercise, answerStep, isSpoken } from './right-answers';
import { button, expect, type ServerDesk } from './test';

/** Opens the road's next mission, and returns the content that the server has sent for it. */
async function openNext<Group>(page: Page) {
  const reply = page.waitForResponse((response) => response.url().includes(`${LESSON}?`));
  await button(page, /^(Bắt đầu|Tiếp tục)$/).click();
  const { data } = await (await reply).json();
  return data.data_detail as Group[];
}

/**
 * Waits until the lesson has reached an exercise, and declines an offer to skip if one comes first. Uses
 * plain selectors, because the benchmark measures this moment, and searches by role would slow the page
 * down.
 */
async function reach(page: Page, place: number) {
  const isThere = `[aria-label="Tiến trình bài học"][aria-valuenow="${place}"]`;
  const offer = '[aria-label="Không, học tiếp từ này"]';
  await page.waitForFunction(
    (wanted) => document.querySelector(wanted) !== null,
    `${isThere}, ${offer}`,
    { polling: 250 },
  );
  await page.evaluate(
    () => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn, 50))),
  );
  if (await page.locator(offer).isVisible()) await page.locator(offer).click();
  await standsAt(page, place);
}

// Each of the next three functions plays the road's next mission without a mistake, and ends with the last
// answer.

export async function playWords(page: Page, server: ServerDesk, { isTyping = false } = {}) {
  const lesson = handleFormatDataLearnFeed(await openNext<LearnExercise[][]>(page));
  const exercises = lesson.flat(2).map((forms) => forms[Number(isTyping)] ?? forms[0]!);
  for (const [index, exercise] of exercises.entries()) {
    await reach(page, index + 1);
    await answerExercise(page, server, exercise);
  }
  return exercises;
}

export async function playPhrases(page: Page, server: ServerDesk, { canSpeak = true } = {}) {
  const turns = turnsOf(formatPhraseData(await openNext<LearnExercise[]>(page), 'PHRASE'));
  for (const [index, { exercise, funFact }] of turns.entries()) {
    await standsAt(page, index + 1);
    if (canSpeak || !isSpoken(exercise)) await answerExercise(page, server, exercise);
    else await button(page, 'Bỏ qua').click();
    if (funFact) {
      await page.locator(`img[src="${funFact.image}"]`).last().waitFor();
      await button(page, 'Tiếp tục').click();
    }
  }
}

export async function playStructures(page: Page) {
  for (const [index, step] of (await openNext<StructStep[]>(page)).flat().entries()) {
    await standsAt(page, index + 1);
    await answerStep(page, step);
  }
}

/** Goes from the points of a lesson to the road, for a learner who has moved up in the league. */
export async function passLeague(page: Page) {
  await expect(page.getByRole('group', { name: /^Điểm nhận được: [1-9]/ })).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await expect(page.getByText('Ôi chao! Bạn đã thăng')).toBeVisible();
  await button(page, 'Đóng').click();
  await button(page, 'Tiếp tục').click();
}
