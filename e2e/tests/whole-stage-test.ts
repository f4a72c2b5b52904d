import type { Page } from '@playwright/test';

import type { ChoiceAnswer, TestQuestion } from '../../src/features/tests/stage-test/records';
import type { StageTest } from '../../src/features/tests/stage-test/requests';
import { pressInTurn, say } from '../right-answers';
import { button, expect, type ServerDesk } from '../test';

export const goOn = (page: Page) => button(page, /^(Câu tiếp theo|Hoàn thành)$/);

/** Starts the test from the road, and returns its questions. */
export async function beginTest(page: Page) {
  const [reply] = await Promise.all([
    page.waitForResponse(/\/stage_test\?/),
    button(page, 'Tiếp tục').click(),
  ]);
  const { turn_play: _, ...sections } = (await reply.json()).data as StageTest;
  await expect(page.getByText('Bạn đã sẵn sàng chưa?')).toBeVisible();
  await button(page, 'Bắt đầu').click();
  return Object.values(sections).flatMap((questions) => questions ?? []);
}

/** The parts of the right answer, in order: the names of buttons, or the address of a picture. */
function rightAnswers(question: TestQuestion): string[] {
  switch (question.subtype) {
    case 'vocabulary_joining_word':
    case 'speaking_normal':
      return [];
    case 'vocabulary_arrange_letter':
    case 'vocabulary_arrange_word':
    case 'make_sentence_arrange_word':
    case 'listening_3':
      return question.answers as string[];
    case 'listening_4':
      return question.answers!.slice(0, question.question!.split('_').length - 1);
    default:
      return (question.answers as ChoiceAnswer[])
        .filter(({ is_correct }) => is_correct)
        .map(({ answer }) => answer);
  }
}

/** Arranges the ideas with the arrow keys. Moves each idea to the top, beginning with the last one. */
async function order(page: Page, ideas: string[]) {
  for (const idea of ideas.toReversed()) {
    await button(page, idea).focus();
    for (const _ of ideas.slice(1)) await page.keyboard.press('ArrowUp');
  }
}

/** Gives the right answer to a question, but doesn't submit it yet. */
export async function answerQuestion(page: Page, server: ServerDesk, question: TestQuestion) {
  const answers = rightAnswers(question);
  if (question.subtype === 'speaking_normal') return say(page, server, question.word!);
  if (question.subtype === 'listening_3') return order(page, answers);
  if (question.subtype === 'make_sentence_choose_image') {
    const picture = page.locator(`img[src="${answers[0]}"]`);
    return page.getByRole('button').filter({ has: picture }).click();
  }
  return pressInTurn(page, answers);
}

/** Checks that the learner, looking back at a question, sees their right answer. */
export async function seeRightAnswer(page: Page, question: TestQuestion) {
  await expect(page.getByLabel(/: sai$/)).toBeHidden();
  if (question.subtype === 'speaking_normal') {
    return expect(page.getByText('90', { exact: true })).toBeVisible();
  }
  if (question.subtype === 'vocabulary_arrange_letter') {
    const sentence = question.question!.replace(/_+/, question.true_answer!);
    return expect(page.getByText(sentence)).toBeVisible();
  }
  // Some words also have a hidden copy, for example to measure them. These copies don't count.
  const shown = page.locator(':not([aria-hidden=true] *, [inert] *)').filter({ visible: true });
  const right = page.getByLabel(/: đúng$/).and(shown);
  return expect(right).toHaveCount(rightAnswers(question).length);
}
