import type { SpeechCheckResult } from '#/media/speech/types';

import type { Sentence } from '../sentence/PronounceWord';
import type { LetterTip } from '../sentence/tips';
import { hasPassed, toScore } from '../take/scoring';

export interface LearningCardData extends Sentence {
  description?: string;
  intro_audio?: string;
  sentence_audio?: string;
  letter_tips?: LetterTip[];
  /** Of the key card: easier cards for a learner whose scores stay low. */
  improve_section?: LearningCardData[];
}

/** The key card, and behind it the practice cards that have something to say. */
export const cardsOf = (key: LearningCardData) => [
  key,
  ...(key.improve_section ?? []).filter((card) => card?.sentence_en),
];

/** Some replies have a total but no words: the scorer has found none in the take. */
export const hasWords = ({ result }: SpeechCheckResult) => !!result?.length;

export const scoreOf = ({ total_score }: SpeechCheckResult) => toScore(total_score);

/** The scores that count for a card. */
export const scoresOf = (replies: SpeechCheckResult[]) => replies.filter(hasWords).map(scoreOf);

/** A learner who is still trying after so many takes is offered the practice again. */
const MANY_TAKES = 5;

/** Practice is offered after a first take that fails, and then not until there have been many. */
export const offersPractice = (replies: SpeechCheckResult[]) =>
  replies.length === 1 ? !replies.map(scoreOf).some(hasPassed) : replies.length >= MANY_TAKES;
