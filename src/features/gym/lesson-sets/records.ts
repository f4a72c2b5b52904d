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

/** A set as it is offered for one sentence. */
export interface LessonSetChoice extends LessonSet {
  /** The set holds the sentence. */
  is_included?: boolean;
  /** Its id within this set. */
  sentence_id?: Id | null;
}

export interface Phrase {
  id: Id;
  /** Not practised yet, or practised and scored. */
  type?: 'NEW' | 'LEARNED' | string;
  sentence_en?: string;
  /** From 0 to 100, like those of the letters. */
  score?: number;
  score_detail?: LetterScores[];
  sentence_audio?: string;
}

export interface LessonSetDetail {
  sentences?: Phrase[];
}
