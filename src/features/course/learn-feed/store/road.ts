import type { CompleteStageType } from '#/constants/stage-codes';
import type { RoadType } from '#/features/account/way-in/levels';
import type { Id } from '#/utils/id';

export interface StageItem {
  id: Id;
  name?: string;
  stage_name?: string;
  description?: string;
  /** The stage's place on the road, counted from 1. */
  stage_order?: number;
  is_lock?: boolean;
  /** In percent. */
  stage_progress?: number;
  stage_instruction?: string;
  /** What the stage is about, in a few short texts. */
  content?: string[];
  /** Only the stages of the communication road have situations. */
  situations?: SituationItem[];
}

export interface SituationItem {
  id: Id;
  name?: string;
  title?: string;
  thumbnail?: string;
  /** Whether each of the situation's lessons is done. Null if that isn't known. */
  progress?: (boolean | null)[];
  is_lock?: boolean;
  is_lock_on_board?: boolean;
  is_lock_register?: boolean;
}

/** How many words a stage teaches. */
export interface StageVocabCount {
  stage_id: number;
  /** The stage's place on the road, counted from 1. */
  stage_order: number;
  vocab_quantity: number;
}

/** How well the learner says one sound, in percent, and by how much they have improved. */
export interface SoundScore {
  /** The sound's phonetic symbol, without slashes. */
  phone_ipa: string;
  score: number;
  better_percent?: number;
}

export interface IpaRewardData {
  /** The score of all sounds together, in percent. */
  score?: number;
  ipa_reward_data?: SoundScore[];
}

export interface StageCompletionTimeData {
  /** In days. */
  completion_time?: number | string;
  /** In minutes. */
  time_per_day?: number | string;
  most_used_feature_type?: string;
  most_used_feature_thumbnail?: string;
  /** In minutes. */
  most_used_feature_time?: number;
}

/** The contents of the pages of a stage's summary, by the type of the page. */
export interface StageSummaries {
  vocab_reward: StageVocabCount[];
  ipa_reward: IpaRewardData;
  ipa_improve: SoundScore[];
  stage_completion_time: StageCompletionTimeData;
  /** The app shows nothing on this page. */
  vocab_improve: unknown;
}

export type StageSummaryEntry = {
  [Type in CompleteStageType]: { type: Type; data?: StageSummaries[Type] };
}[CompleteStageType];

/** The summary of a stage that the learner has finished. */
export interface CompleteStageData {
  stage_name?: string;
  /** The summary's pages, in the order in which they are shown. */
  stage_summary_data?: StageSummaryEntry[];
  stage_summary_video?: string;
}

interface StageList {
  branch_name?: string;
  stages?: StageItem[] | null;
  current_stage_id?: Id | null;
  /** This index and `current_situation_index` count from 0. */
  current_stage_index?: number | null;
  current_situation_id?: Id | null;
  current_situation_index?: number | null;
  is_continue_current_situation?: boolean | null;
}

/**
 * The server sends the stages either at the top of the reply or under `data`. `branch_type` is always at the
 * top.
 */
export interface StageListResponse extends StageList {
  branch_type?: RoadType;
  data?: StageList;
}
