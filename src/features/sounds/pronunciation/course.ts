import type { IpaType } from '#/constants/pronunciation-codes';
import type { IpaLessonItem } from '#/features/account/accounts/store/sound-lesson';
import type { Id } from '#/utils/id';

/** The way into the newer course. Without a `lesson_id` there is none. */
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
    /** The sound under study, between slashes: see `soundOf`. */
    check_ipa?: string;
    /** In practice, the text to read or to hear. */
    content?: string;
    answer_list?: string[];
    correct_answer?: string;
  };
}

export interface IpaQuestionSet {
  questions?: IpaQuestion[];
  turn_play?: number;
  /** With a mission's questions only. */
  course_ipa_id?: Id;
}

/** The content of a mission: a pronunciation lesson, or the video that another one is about. */
export interface MissionContent extends IpaQuestionSet {
  id?: Id;
  video?: { id?: Id };
}

export interface IpaResultPayload {
  /** From 0 to 100 for what was spoken; 1 or 0 for a chosen answer. */
  score: number;
  course_ipa_detail_id?: Id;
  course_ipa_id?: Id;
  turn_play?: number;
  type_learn: IpaType;
  is_last_question: boolean;
  /** Goes with the last question only. */
  consecutive_correct_answers?: number;
}

/** The scores of a check name sounds without the slashes that the course writes around them. */
export const soundOf = (check_ipa = '') => check_ipa.replaceAll('/', '');
