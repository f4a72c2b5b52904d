import type { LetterScores } from '#/components/steps/scored-letters';
import type { Id } from '#/utils/id';

/** A named list of English phrases that the learner has put together. */
export interface LessonSet {
  bucket_id: Id;
  name?: string;
  icon?: string;
  quantity?: number;
  quantity_description?: string;
}

/** A lesson set that the learner can tick for one sentence. */
export interface LessonSetChoice extends LessonSet {
  /** Whether the set contains the sentence. */
  is_included?: boolean;
  /** The sentence's id in this set. */
  sentence_id?: Id | null;
}

export interface Phrase {
  id: Id;
  /** `NEW` until the phrase has been practised and scored. */
  type?: 'NEW' | 'LEARNED' | string;
  sentence_en?: string;
  /** From 0 to 100, like the scores of its letters. */
  score?: number;
  score_detail?: LetterScores[];
  sentence_audio?: string;
}

export interface LessonSetDetail {
  sentences?: Phrase[];
}
