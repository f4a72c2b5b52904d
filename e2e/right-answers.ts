/*
 * Answers word exercises and structure steps the way a learner would, by pressing or speaking what
 * the exercise data gives as right. The type string of the exercise or step decides which control
 * is used and which field holds the answer. Spoken exercises go through the server desk, where a
 * good score is set before the microphone is pressed. Answers made of several presses share one
 * helper that presses them in order.
 */
import type { Page } from '@playwright/test';

import type { StructStep } from '../src/features/lessons/structure-lessons/step';
import type { LearnExercise } from '../src/features/lessons/word-lessons/exercise';
import { inSight } from './lessons';
import { button, expect, type ServerDesk } from './test';

/**
 * With no names nothing is pressed. Disabled buttons are skipped, so for a repeated name, such as
 * the two letters "l" in "hello", the second press goes to the next button if the first has been
 * disabled.
 */
export async function pressInTurn(page: Page, names: unknown[] = []) {
  for (const name of names) {
    await page
      .getByRole('button', { name: String(name), exact: true, disabled: false })
      .first()
      .click();
  }
}

/**
 * Records a take, which ends by itself. The fake microphone plays only a tone, so the score is set
 * beforehand.
 */
export async function say(page: Page, server: ServerDesk, word = '') {
  const letters = [...word].map((letter) => ({ letter, score: 0.9, phones: [] }));
  await server.answerCheck({ success: true, total_score: 0.9, result: [{ score: 0.9, letters }] });
  // The count is taken before the microphone is pressed, so the poll waits for this take and can't
  // be satisfied by an earlier one.
  const checks = async () => (await server.received('/speech')).length;
  const before = await checks();
  await inSight(page.getByLabel('mic-test')).click();
  await expect.poll(checks, { timeout: 15_000, intervals: [100] }).toBe(before + 1);
}

/**
 * The types of exercises that, like the speak steps, wait for a press on "Tiếp tục" (continue) after the
 * right answer.
 */
const WAITS = /DRAG_DROP|SENTENCE_WORD(_SPEAK_MODE)?$|LEVEL_4|CHOOSE_(EXAMPLE|SENTENCE)/;

const isSpeakStep = (type: string) => /(SPEAKING_(WORD|PHRASE)|LEVEL_3)$/.test(type);
export const isSpoken = ({ type }: LearnExercise) =>
  isSpeakStep(type) || /(SPEAK_MODE|LEVEL_4)$/.test(type);

/** Answers an exercise correctly. */
export async function answerExercise(page: Page, server: ServerDesk, exercise: LearnExercise) {
  // The order of the branches matters. Spoken types are taken out first, and CHOOSE_MEANING must
  // be tested before the broader CHOOSE_, which matches it too.
  const { type, data = {} } = exercise;
  const { word = '' } = data;
  if (isSpoken(exercise)) await say(page, server, word);
  else if (/CODE_SWITCHING/.test(type)) await button(page, data.word_vi1 ?? '').click();
  else if (/CHOOSE_MEANING/.test(type)) await button(page, data.answer_1 ?? '').click();
  else if (/CHOOSE_/.test(type)) await inSight(page.getByText(data.true_answer ?? '')).click();
  else if (/ARRANGE|LEVEL_2/.test(type)) await pressInTurn(page, data.answers);
  else if (/GUESSING|TYPE_MODE/.test(type)) await pressInTurn(page, [...word]);
  else if (/DRAG_DROP/.test(type)) {
    const isFirst = data.answer?.startsWith(`${data.question?.split('_')[0]}${word}`);
    await page
      .getByRole('button', { name: /^Chỗ trống/ })
      .nth(isFirst ? 0 : 1)
      .click();
  } else await button(page, word).click();
  if (isSpeakStep(type) || WAITS.test(type)) await button(page, 'Tiếp tục').click();
}

export async function answerStep(page: Page, { type, data }: StructStep) {
  if (type === 'LEARN_INSTRUCTION_STRUCTURE') {
    const leave = button(page, 'Làm luôn, sợ gì!');
    // One tap may not be enough to bring up the button, so the tap is repeated at once whenever
    // the button hasn't appeared within 300 ms.
    await expect(async () => {
      await page.touchscreen.tap(300, 300);
      await expect(leave).toBeVisible({ timeout: 300 });
    }).toPass({ intervals: [0] });
    await leave.click();
  } else if (type === 'LEARN_CHOOSE_IMAGE_STRUCTURE') {
    const picture = page.locator(`img[src="${data?.true_answer}"]`);
    await page.getByRole('button').filter({ has: picture }).click();
  } else if (type === 'LEARN_CHOOSE_WORD_STRUCTURE') await pressInTurn(page, [data?.true_answer]);
  else if (type === 'LEARN_CHOOSE_MULTIPLE_STRUCTURE') await pressInTurn(page, data?.true_answers);
  else await pressInTurn(page, data?.answers);
}
