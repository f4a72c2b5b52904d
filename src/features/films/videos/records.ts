import type { ScoredWord } from '#/media/speech/types';
import type { Id } from '#/utils/id';

/** A line of a film. */
export interface DubScript {
  id: Id;
  /** `start_time` and `end_time` are in milliseconds from the film's start. */
  start_time: number | string;
  end_time: number | string;
  script_en?: string;
  script_vi?: string;
  /** The fields from here on are only used for films to dub. `number_order` counts from 1. */
  word_stress?: string[];
  script_ipa?: string;
  number_order?: number;
}

export interface VideoQuestion {
  question?: string;
  /** The right answer. `answer_2` is the wrong one. */
  answer_1?: string;
  answer_2?: string;
}

export interface DubVideoEntry {
  id: Id;
  name?: string;
  thumbnail?: string;
  time?: string;
  level?: string;
  view_count?: number;
  category_name?: string;
}

export interface RecommendSection {
  videos?: DubVideoEntry[];
  total_page?: number;
}

/** A film to dub. */
export interface DubVideo {
  id: Id;
  name?: string;
  link: string;
  /** The address of the same film without its voices. */
  link_background?: string;
  scripts?: DubScript[];
  level?: string;
  category_name?: string;
  view_count?: number;
  qa?: VideoQuestion;
}

/** A film to dub, with the number of this attempt. @public */
export interface RerezOzaDetail {
  /** The number of this attempt at dubbing. Everything that is saved about the attempt contains it. */
  turn_play?: number;
  /** The league's code for dubbing. It is needed to fetch the points that a dub has earned. */
  leaderboard_activity?: string;
  video: DubVideo;
  recommend_section?: RecommendSection;
}

export interface DubFinishResult {
  /** From 0 to 100. */
  score?: number;
  encourage_main?: string;
  recommend_section?: RecommendSection;
}

/** A word of a scored line. Its score is from 0 to 1. */
export type WordScore = Pick<ScoredWord, 'word' | 'score'>;

/** A line of a past dub. Its times are in seconds. */
export interface DubHistoryLine {
  id: Id;
  start_time: number;
  end_time: number;
  script_en?: string;
  /** The English text, if `script_en` is missing. */
  text_refs?: string;
  word_stress?: string[];
  result?: WordScore[];
  audio_url?: string;
  speed?: number;
}

export interface DubHistoryDetail extends DubFinishResult {
  name?: string;
  link_background?: string;
  responses_speech?: DubHistoryLine[];
}
