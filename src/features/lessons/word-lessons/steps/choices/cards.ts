import type { LearnStepData, Option, Slot } from '../../exercise';

/** An option as its card shows it. */
export interface Card {
  /** The face. */
  title?: string;
  /** The other language, shown once the card is revealed. */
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
  const en = option.en?.toLowerCase();
  const isCorrect = !!en && rightAnswers.some((right) => right?.toLowerCase() === en);
  return cardOf(option, isCorrect, isTitleVN);
}

/** An option that has come without its text gets no card. */
export const hasFace = ({ title }: Card) => !!title;

/** Four words, of which the exercise's own is the right one. */
export const wordCards = (data: LearnStepData = {}, { isTitleVN = false } = {}) =>
  SLOTS.map((slot) => toCard(wordOption(data, slot), [data.word], isTitleVN)).filter(hasFace);

/** Four meanings; a slot without one takes its word. The server puts the right meaning first. */
export const meaningCards = (data: LearnStepData = {}, { isTitleVN = false } = {}) =>
  SLOTS.map((slot) =>
    toCard(meaningOption(data, slot), [data.answer_1, data.word], isTitleVN),
  ).filter(hasFace);

export const sentenceCards = ({ answers, true_answer }: LearnStepData = {}) =>
  (answers ?? [])
    .map((answer) => toCard(typeof answer === 'string' ? { en: answer } : answer, [true_answer]))
    .filter(hasFace);
