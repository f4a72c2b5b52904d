import { plainText } from '#/utils/texts';

import type { LearnStepData } from '../exercise';
import { meaningCards, wordCards } from '../steps/choices/cards';
import { canBeDecided, TRIES } from '../steps/choices/tries';
import { canBeArranged } from '../steps/rearrange/pieces';
import type { StepChoice } from './dispatch';

/**
 * Whether an exercise has enough content for the learner to finish its step. Otherwise they would be stuck
 * in it.
 */
export function canBeFinished(choice: StepChoice, data: LearnStepData = {}) {
  const { step, type, isTyping = true, isChooseFull } = choice;
  const hasWord = plainText(data.word) !== '';
  switch (step) {
    case 'TabChooseAnswer':
      return canBeDecided(wordCards(data));
    case 'TabChooseMeaning':
      return canBeDecided(meaningCards(data));
    case 'VocabularyReview':
      return isTyping ? canBeDecided(wordCards(data), isChooseFull ? TRIES : 1) : hasWord;
    case 'TabRearrange':
      return isTyping ? canBeArranged(data, type) : hasWord;
    case 'TabSpeak':
      return hasWord;
    case 'TabMoveToChooseAnswer':
      return !!data.question?.includes('_');
    default:
      return true;
  }
}
