import type { ScoredWord } from '#/media/speech/types';
import type { Id } from '#/utils/id';

/** A line of a film. */
export interface DubScript {
  id: Id;
  /** Milliseconds from the film's start, maybe as texts. */
  start_time: number | string;
  end_time: number | string;
  script_en?: string;
  script_vi?: string;
  /** Only films to dub have these. The place is counted from 1. */
  word_stress?: string[];
  script_ipa?: string;
  number_order?: number;
}

export interface VideoQuestion {
  question?: string;
  /** The right one. */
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

/** The film that a learner dubs. */
export interface DubVideo {
  id: Id;
  name?: string;
  link: string;
  /** The same film with all its sounds but the voices. */
  link_background?: string;
  scripts?: DubScript[];
  level?: string;
  category_name?: string;
  view_count?: number;
  qa?: VideoQuestion;
}

export interface RerezOzaDetail {
  /** This attempt: all that is saved of it names it. */
  turn_play?: number;
  /** The code under which the league counts it. */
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

/** A word of a scored line. */
export type WordScore = Pick<ScoredWord, 'word' | 'score'>;

/** A line of a past dub. Its times are in seconds. */
export interface DubHistoryLine {
  id: Id;
  start_time: number;
  end_time: number;
  script_en?: string;
  /** In its place, where it is missing. */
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
