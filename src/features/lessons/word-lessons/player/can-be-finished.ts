import type { LearnStepData, LessonKind } from '../exercise';
import { meaningCards, wordCards } from '../steps/choices/cards';
import { canBeDecided, TRIES } from '../steps/choices/tries';
import { isBuiltOfWords } from '../steps/rearrange/Gap';
import type { StepChoice } from './dispatch';

/**
 * Whether there are enough pieces for a try to be judged: as many letters as the word has, or a piece for
 * each word of a phrase.
 */
function canBeArranged({ word, answers = [] }: LearnStepData, type?: LessonKind) {
  if (!word) return false;
  const pieces = answers.filter((piece) => typeof piece === 'string').map((piece) => piece || ' ');
  return isBuiltOfWords(type)
    ? pieces.length >= word.split(' ').length
    : pieces.join('').length >= word.length;
}

/**
 * Whether an exercise has enough content for the learner to finish its step. Otherwise they would be stuck
 * in it.
 */
export function canBeFinished(choice: StepChoice, data: LearnStepData = {}) {
  const { step, type, isTyping = true, isChooseFull } = choice;
  switch (step) {
    case 'TabChooseAnswer':
      return canBeDecided(wordCards(data));
    case 'TabChooseMeaning':
      return canBeDecided(meaningCards(data));
    case 'VocabularyReview':
      return isTyping ? canBeDecided(wordCards(data), isChooseFull ? TRIES : 1) : !!data.word;
    case 'TabRearrange':
      return isTyping ? canBeArranged(data, type) : !!data.word;
    case 'TabSpeak':
      return !!data.word;
    case 'TabMoveToChooseAnswer':
      return !!data.question?.includes('_');
    default:
      return true;
  }
}
