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

/** A lesson set in the popup that adds a sentence to sets or removes it. */
export interface LessonSetChoice extends LessonSet {
  /** Whether the set is ticked. When the popup opens, the sets that contain the sentence are ticked. */
  is_included?: boolean;
  /** The sentence's id in this set, if the set contains it. */
  sentence_id?: Id | null;
}

export interface Phrase {
  id: Id;
  /** `NEW` until the phrase has been practised and scored. */
  type?: 'NEW' | 'LEARNED' | string;
  sentence_en?: string;
  /** The learner's score, from 0 to 100. The letters' scores have the same range. */
  score?: number;
  score_detail?: LetterScores[];
  sentence_audio?: string;
}

export interface LessonSetDetail {
  sentences?: Phrase[];
}
