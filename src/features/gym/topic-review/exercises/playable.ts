import { hasRightAnswer } from '#/features/study/drill-steps/meaning/answers';
import { plainText, replaceAll, wordsSaid } from '#/utils/texts';

import type { HeardSentence, PracticeDetail } from './exercise';

const said = (text?: string) => wordsSaid(text).join(' ');

/** The words and blanks of a text, with the punctuation that touches them. */
const piecesOf = (text?: string) =>
  plainText(text)
    .split(' ')
    .filter((piece) => piece.includes('_') || said(piece));

/**
 * The right word for each blank, spelled as in `words`. Each of `words` can be used only once. A blank that
 * none of them fits is left out.
 */
export function rightWordsOf({ sentence, question, words = [] }: HeardSentence) {
  const heard = piecesOf(sentence);
  const chips = [...words];
  return piecesOf(question).flatMap((piece, place) => {
    const whole = heard[place];
    if (!whole || !piece.includes('_')) return [];
    const fitting = chips.filter(
      (chip) => said(replaceAll(piece, '_', plainText(chip))) === said(whole),
    );
    // "The" and "the" sound the same, but only one of them is in the sentence.
    const right = fitting.find((chip) => whole.includes(plainText(chip))) ?? fitting[0];
    return right === undefined ? [] : chips.splice(chips.indexOf(right), 1);
  });
}

/** Whether the learner can finish the exercise. Exercises that can't be finished are left out. */
export function isPlayable({ type, data }: PracticeDetail) {
  if (!data) return false;
  switch (type) {
    case 'SHUFFLE_SENTENCE':
      return !!data.words?.length;
    case 'LISTENING':
      return (
        !!data.question &&
        !!data.words?.length &&
        rightWordsOf(data).length === data.question.split('_').length - 1
      );
    case 'LEARNING_MEANING':
      return hasRightAnswer(data);
    default:
      return false;
  }
}
