import type { CompleteStageType } from '#/constants/stage-codes';
import type { RoadType } from '#/features/account/way-in/levels';
import type { Id } from '#/utils/id';

/** A part of the road. */
export interface StageItem {
  id: Id;
  name?: string;
  stage_name?: string;
  description?: string;
  /** Its place on the road, from 1. */
  stage_order?: number;
  is_lock?: boolean;
  /** In percent. */
  stage_progress?: number;
  stage_instruction?: string;
  /** What the stage is about, in a few short texts. */
  content?: string[];
  /** On the communication road. */
  situations?: SituationItem[];
}

export interface SituationItem {
  id: Id;
  name?: string;
  title?: string;
  thumbnail?: string;
  /** One for each lesson: whether it is done. */
  progress?: (boolean | null)[];
  is_lock?: boolean;
  is_lock_on_board?: boolean;
  is_lock_register?: boolean;
}

/** The words of a stage. */
export interface StageVocabCount {
  stage_id: number;
  /** Its place on the road, from 1. */
  stage_order: number;
  vocab_quantity: number;
}

/** How well one sound is said, in percent, and by how much better than before. */
export interface SoundScore {
  /** Without the slashes. */
  phone_ipa: string;
  score: number;
  better_percent?: number;
}

export interface IpaRewardData {
  /** Of all sounds, in percent. */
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

/** What the pages of a stage's summary tell, by their type. */
export interface StageSummaries {
  vocab_reward: StageVocabCount[];
  ipa_reward: IpaRewardData;
  ipa_improve: SoundScore[];
  stage_completion_time: StageCompletionTimeData;
  /** A page without a content. */
  vocab_improve: unknown;
}

export type StageSummaryEntry = {
  [Type in CompleteStageType]: { type: Type; data?: StageSummaries[Type] };
}[CompleteStageType];

/** What the learner has done on a stage. */
export interface CompleteStageData {
  stage_name?: string;
  /** A page for each, in this order. */
  stage_summary_data?: StageSummaryEntry[];
  stage_summary_video?: string;
}

interface StageList {
  branch_name?: string;
  stages?: StageItem[] | null;
  current_stage_id?: Id | null;
  /** Places in the lists, from 0. */
  current_stage_index?: number | null;
  current_situation_id?: Id | null;
  current_situation_index?: number | null;
  is_continue_current_situation?: boolean | null;
}

/** The stages stand at the top or under `data`; the road always at the top. */
export interface StageListResponse extends StageList {
  branch_type?: RoadType;
  data?: StageList;
}
