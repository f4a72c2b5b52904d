import { hasRightAnswer } from '#/features/study/drill-steps/meaning/answers';

import type { HeardSentence, PracticeDetail } from './exercise';

/**
 * Splits a text into words without their full stops: "tea." becomes "tea", and the blank "_." becomes "_".
 */
const wordsOf = (text = '') => text.replaceAll('.', '').split(' ');

/** The right word for each blank. */
export function rightWordsOf({ sentence, question }: HeardSentence) {
  const words = wordsOf(sentence);
  return wordsOf(question).flatMap((word, place) => (word === '_' ? (words[place] ?? '') : []));
}

/** Whether the words to choose from include the right one for each blank. Each can be used only once. */
function fillsBlanks(data: HeardSentence) {
  const { question = '', words = [] } = data;
  const rightWords = rightWordsOf(data);
  const chips = [...words];
  return (
    rightWords.length === question.split('_').length - 1 &&
    rightWords.every((word) => chips.includes(word) && chips.splice(chips.indexOf(word), 1))
  );
}

/** Whether the learner can finish the exercise. Exercises that can't be finished are left out. */
export function isPlayable({ type, data }: PracticeDetail) {
  if (!data) return false;
  switch (type) {
    case 'SHUFFLE_SENTENCE':
      return !!data.words?.length;
    case 'LISTENING':
      return !!data.question && !!data.words?.length && fillsBlanks(data);
    case 'LEARNING_MEANING':
      return hasRightAnswer(data);
    default:
      return false;
  }
}
