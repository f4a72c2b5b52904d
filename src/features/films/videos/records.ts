import type { ScoredWord } from '#/media/speech/types';
import type { Id } from '#/utils/id';

/** A card of the recommended topics. */
export interface RecommendedTopic {
  /** The path of its list of videos, which has no pages. */
  link: string;
  title?: string;
  sub_title?: string;
  thumbnail?: string;
}

export interface LibraryVideoEntry {
  id: Id;
  name?: string;
  thumbnail?: string;
  /** Its length, as it is shown. */
  time?: string;
  /** Of the common European framework: "A1" to "C2". */
  level?: string;
  /** 0 begun, 1 watched to its end, null never opened. */
  view_status?: number | null;
  sub_topic_name?: string;
}

export interface VideoPage {
  list_video?: LibraryVideoEntry[];
  total_page?: number;
}

export interface VideoTopic {
  /** The path of its videos, which come in pages. */
  api_link: string;
  name?: string;
  thumbnail?: string;
  total_video?: number;
}

export interface TopicPage {
  topics?: VideoTopic[];
  total_page?: number;
}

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

export interface LibraryVideoDetail {
  name?: string;
  /** Of the video service. */
  link?: string;
  scripts?: DubScript[];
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

export interface DubCategory {
  id?: Id;
  name: string;
}

export interface DubVideoPage {
  videos?: DubVideoEntry[];
  total_page?: number;
  categories?: DubCategory[];
  /** The learner has dubs to look back on. */
  has_history_results?: boolean;
}

/** A dubbed line as it is saved. Its times are in seconds. */
export interface DubSpeakItem {
  script_id: Id;
  start_time: number;
  end_time?: number;
  /** The learner's recording. */
  audio_dub?: string;
  /** How fast the film ran meanwhile: 1 or 0.75. */
  speed: number;
}

export interface DubFinishResult {
  /** From 0 to 100. */
  score?: number;
  encourage_main?: string;
  recommend_section?: RecommendSection;
}

/** Each is there once the server has it ready. */
export interface DubLinks {
  link_dub_video?: string;
  link_share_dub_video?: string;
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
