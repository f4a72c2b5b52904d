import type { SpeechCheckResult } from '#/media/speech/types';

import type { Sentence } from '../sentence/PronounceWord';
import type { LetterTip } from '../sentence/tips';
import { hasPassed, toScore } from '../take/scoring';

export interface LearningCardData extends Sentence {
  description?: string;
  intro_audio?: string;
  sentence_audio?: string;
  letter_tips?: LetterTip[];
  /** The practice cards. Only the key card, with which the step begins, has them. */
  improve_section?: LearningCardData[];
}

/** The key card, and after it the practice cards that have a sentence. */
export const cardsOf = (key: LearningCardData) => [
  key,
  ...(key.improve_section ?? []).filter((card) => card?.sentence_en),
];

/** Whether the scorer found any words in the take. Even without words, a reply may have a total score. */
export const hasWords = ({ result }: SpeechCheckResult) => !!result?.length;

export const scoreOf = ({ total_score }: SpeechCheckResult) => toScore(total_score);

/** The scores of a card's takes, without the takes in which no words were found. */
export const scoresOf = (replies: SpeechCheckResult[]) => replies.filter(hasWords).map(scoreOf);

const MANY_TAKES = 5;

/** Whether to offer practice: after a failed first take, and again from take number `MANY_TAKES` on. */
export const offersPractice = (replies: SpeechCheckResult[]) =>
  replies.length === 1 ? !replies.map(scoreOf).some(hasPassed) : replies.length >= MANY_TAKES;
