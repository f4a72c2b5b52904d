import type { IpaType } from '#/constants/pronunciation-codes';
import type { IpaLessonItem } from '#/features/account/accounts/store/sound-lesson';
import type { Id } from '#/utils/id';
import { plainText } from '#/utils/texts';

/**
 * The banner that opens a lesson of the newer pronunciation course. It is only shown if it has a
 * `lesson_id`.
 */
export interface IpaExtendBanner {
  lesson_id?: Id;
  description?: string;
  title?: string;
  button_text?: string;
  background_avatar?: string;
}

export interface IpaLessonList {
  ipa_lessons?: IpaLessonItem[];
  extend_ipa?: IpaExtendBanner;
  current_lesson_id?: Id;
}

export interface IpaQuestion {
  course_ipa_detail_id?: Id;
  type_learn?: IpaType;
  audio_path?: string;
  video_path?: string;
  /** A guide video, which is shown before the question. */
  video_instruction_path?: string;
  has_seen_video_instruction?: boolean;
  data?: {
    word?: string;
    word_pronoun?: string;
    meaning_vn?: string;
    /** The sound under study, between slashes. Use `soundOf` to get it without them. */
    check_ipa?: string;
    /**
     * The word to say or the text of the question, in practice steps. Guide steps and pairs use `word`
     * instead.
     */
    content?: string;
    answer_list?: string[];
    correct_answer?: string;
  };
}

export interface IpaQuestionSet {
  questions?: IpaQuestion[];
  turn_play?: number;
  /** The lesson's id. The server only sends it with a mission's questions. */
  course_ipa_id?: Id;
}

/**
 * The content of a mission. It depends on the mission's type: the questions of a pronunciation lesson, or a
 * video.
 */
export interface MissionContent extends IpaQuestionSet {
  id?: Id;
  video?: { id?: Id };
}

export interface IpaResultPayload {
  /** From 0 to 100 for a spoken word. For a chosen answer, 1 if it is right, otherwise 0. */
  score: number;
  course_ipa_detail_id?: Id;
  course_ipa_id?: Id;
  turn_play?: number;
  type_learn: IpaType;
  is_last_question: boolean;
  /** The longest streak of right answers. Only sent with the last question. */
  consecutive_correct_answers?: number;
}

/**
 * Removes the slashes that the course writes around a sound, because the scores of a take name sounds
 * without them.
 */
export const soundOf = (check_ipa = '') => plainText(check_ipa.replaceAll('/', ''));
