import { hasRightAnswer } from '#/features/study/drill-steps/meaning/answers';

import type { HeardSentence, PracticeDetail } from './exercise';

/** A full stop may stand behind a word, and behind its blank. */
const wordsOf = (text = '') => text.replaceAll('.', '').split(' ');

/** What the learner has to put into each blank. */
export function rightWordsOf({ sentence, question }: HeardSentence) {
  const words = wordsOf(sentence);
  return wordsOf(question).flatMap((word, place) => (word === '_' ? (words[place] ?? '') : []));
}

/** Each chip fills one blank. */
function fillsBlanks(data: HeardSentence) {
  const { question = '', words = [] } = data;
  const rightWords = rightWordsOf(data);
  const chips = [...words];
  return (
    rightWords.length === question.split('_').length - 1 &&
    rightWords.every((word) => chips.includes(word) && chips.splice(chips.indexOf(word), 1))
  );
}

/** Nobody could finish the others. The run passes over them. */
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
