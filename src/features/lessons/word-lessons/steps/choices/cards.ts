import { isSameInAnyCase } from '#/utils/answers';
import { plainText } from '#/utils/texts';

import type { LearnStepData, Option, Slot } from '../../exercise';

/** An answer card's texts, and whether it is the right one. */
export interface Card {
  /** The text that is visible from the start. */
  title?: string;
  /** The same text in the other language, shown once the card is revealed. */
  content?: string;
  isCorrect: boolean;
}

const SLOTS: readonly Slot[] = [1, 2, 3, 4];

const wordOption = (data: LearnStepData, slot: Slot): Option => ({
  en: data[`word_en${slot}`],
  vi: data[`word_vi${slot}`],
});

function meaningOption(data: LearnStepData, slot: Slot): Option {
  const en = data[`answer_${slot}`];
  return en ? { en, vi: data[`answer_vi_${slot}`] } : wordOption(data, slot);
}

export const cardOf = ({ en, vi }: Option, isCorrect: boolean, isTitleVN = false): Card =>
  isTitleVN && vi ? { title: vi, content: en, isCorrect } : { title: en, content: vi, isCorrect };

function toCard(option: Option, rightAnswers: (string | undefined)[], isTitleVN = false) {
  const isCorrect = rightAnswers.some((right) => right && isSameInAnyCase(option.en, right));
  return cardOf(option, isCorrect, isTitleVN);
}

/** Whether a card has a text. Options without a text get no card. */
export const hasFace = ({ title }: Card) => plainText(title) !== '';

/** Makes the cards for four words. The exercise's own word is the right one. */
export const wordCards = (data: LearnStepData = {}, { isTitleVN = false } = {}) =>
  SLOTS.map((slot) => toCard(wordOption(data, slot), [data.word], isTitleVN)).filter(hasFace);

/**
 * Makes the cards for four meanings. An option without a meaning shows its word instead. `answer_1` is
 * always the right meaning, so the cards must be shuffled before they are shown.
 */
export const meaningCards = (data: LearnStepData = {}, { isTitleVN = false } = {}) =>
  SLOTS.map((slot) =>
    toCard(meaningOption(data, slot), [data.answer_1, data.word], isTitleVN),
  ).filter(hasFace);

export const sentenceCards = ({ answers, true_answer }: LearnStepData = {}) =>
  (answers ?? [])
    .map((answer) => toCard(typeof answer === 'object' ? answer : { en: answer }, [true_answer]))
    .filter(hasFace);
