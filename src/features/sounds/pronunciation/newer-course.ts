import type { TYPE_LEARN_IPA } from '#/constants/pronunciation-codes';
import type { Id } from '#/utils/id';

export interface IpaSession {
  thumbnail?: string;
  title?: string;
  subtitle?: string;
  is_done?: boolean;
  phrases?: { phrase_en?: string; phrase_vi?: string }[];
}

export interface IpaOutline {
  title?: string;
  description?: string;
  button_text?: string;
  groups?: { title?: string; sessions?: IpaSession[] }[];
}

export interface VideoQuestion {
  question?: string;
  /** Milliseconds from the start of the video. */
  timestamp?: number;
  answers?: SoundAnswer[];
}

export interface SoundAnswer {
  text?: string;
  is_right_answer?: boolean;
}

export interface InteractiveVideo {
  video_url?: string;
  /** Whether the learner can seek freely. If so, no questions are asked. */
  is_enable_video_scrubbing?: boolean;
  questions?: VideoQuestion[];
}

export interface PairWord {
  word_en?: string;
  word_vi?: string;
  ipa?: string;
  check_ipa?: string;
  image?: string;
  audio?: string;
}

export interface SoundPair {
  description?: string;
  /** The two words of the pair. */
  questions?: PairWord[];
}

export interface SoundSelect {
  description?: string;
  word_en?: string;
  word_vi?: string;
  audio?: string;
  answers?: SoundAnswer[];
}

export interface SoundPronunciation {
  description?: string;
  word_en?: string;
  word_vi?: string;
  ipa?: string;
  check_ipa?: string;
  audio?: string;
  video_url?: string;
  /** A tip on how to say the sound. It is shown with each word in which the sound scored too low. */
  improve_instruction?: string;
}

interface Item<Type extends keyof typeof TYPE_LEARN_IPA, Data> {
  type?: Type;
  lesson_detail_id?: Id;
  data?: Data;
}

export type IpaDetailItem =
  | Item<'IPA_INTERACTIVE_VIDEO', InteractiveVideo>
  | Item<'IPA_PAIR', SoundPair>
  | Item<'IPA_SELECT', SoundSelect>
  | Item<'IPA_PRONUNCIATION', SoundPronunciation>;

export interface IpaLessonDetail {
  lesson_id?: Id;
  turn_play?: number;
  data?: IpaDetailItem[];
  /** The survey that is offered to a learner who leaves the lesson early. */
  drop_survey?: { type?: string; screen?: string; feature?: string };
}

export interface IpaDetailResult {
  lesson_detail_id?: Id;
  lesson_id?: Id;
  turn_play?: number;
  /** `audio_url` and `score` are only sent for items of the type `IPA_PRONUNCIATION`. */
  audio_url?: string;
  score?: number;
}

export interface IpaLessonSummary {
  title?: string;
  description?: string;
  survey?: { url?: string; type?: string };
}
