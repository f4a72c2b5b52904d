/*
 * Turns the right answer in a question's own record into the gestures that enter it on the page.
 * answerQuestion chooses by subtype between speech, presses in turn, arrow keys and a picture. A
 * subtype without a case of its own is treated as a choice, where rightOf keeps the answers marked
 * as correct.
 */
import type { Page } from '@playwright/test';

import type { ChoiceAnswer, TestQuestion } from '../src/features/test-requests/questions';
import { pressInTurn, say } from './right-answers';
import { button, type ServerDesk } from './test';

const rightOf = (answers: ChoiceAnswer[] | null = []) =>
  (answers ?? []).filter(({ is_correct }) => is_correct).map(({ answer }) => answer);

/** Each goes up past all others, the last one first. */
async function order(page: Page, ideas: string[]) {
  // For the ideas A, B, C, first C gets two presses, then B, then A, which leaves A on top and C
  // at the bottom.
  for (const idea of ideas.toReversed()) {
    await button(page, idea).focus();
    for (const _ of ideas.slice(1)) await page.keyboard.press('ArrowUp');
  }
}

/** Does what a learner does who knows the answer, up to the press that hands it over. */
export async function answerQuestion(page: Page, server: ServerDesk, question: TestQuestion) {
  switch (question.subtype) {
    case 'vocabulary_joining_word':
      throw new Error('Nobody is ever asked this.');
    case 'speaking_normal':
      return say(page, server, question.word!);
    case 'vocabulary_arrange_letter':
    case 'vocabulary_arrange_word':
    case 'make_sentence_arrange_word':
      return pressInTurn(page, question.answers!);
    case 'listening_4':
      // Presses as many answers as the question has underscores: "I _ to _" splits into 3 pieces,
      // so the first 2 are pressed and the rest are left.
      return pressInTurn(
        page,
        question.answers!.slice(0, question.question!.split('_').length - 1),
      );
    case 'listening_3':
      return order(page, question.answers as string[]);
    case 'make_sentence_choose_image': {
      const picture = page.locator(`img[src="${rightOf(question.answers)[0]}"]`);
      return page.getByRole('button').filter({ has: picture }).click();
    }
    default:
      return pressInTurn(page, rightOf(question.answers));
  }
}
