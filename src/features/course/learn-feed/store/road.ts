import type { LearnType } from '#/constants/server-codes';
import type { CompleteStageType } from '#/constants/stage-codes';
import type { KnowledgeItem } from '#/store/app-requests/onboarding';
import type { Id } from '#/utils/id';

/** A group of an experiment: "B" turns the variant on. */
export type Group = 'A' | 'B';

/** Vocabulary, or communication. */
export type RoadType = 'TU_VUNG' | 'GIAO_TIEP';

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

/** What a card shows of a level. */
interface LevelFace {
  /** Such as "LEVEL 3". */
  level_view_id?: string;
  level_name?: string;
  thumbnail?: string;
  /** The levels before it have to be done first. */
  is_lock?: boolean;
  mission?: LevelMission[];
}

/** A level in the row of its stage. A locked one is shown from this alone. */
export interface LevelItem extends LevelFace {
  id: Id;
  level_order?: number;
  /** A guest has to sign up first. */
  is_lock_register?: boolean;
  is_prize?: boolean;
  level_certification?: unknown;
  stage_id?: Id;
}

/** A level with its missions. */
export interface LevelInfo extends LevelFace {
  /** What the learner reads before a lesson; an empty text counts as none. */
  intro_title?: string;
  intro_content?: string;
  intro_image?: string;
  is_first_situation?: boolean;
}

export interface LevelMission {
  type_learn?: string;
  /** Picks the lesson that the mission opens. */
  type_learn_symbol: LearnType;
  /** Goes with every request and result of the mission's lesson. */
  level_mission_user_id: Id;
  /** The lesson that holds the talk which the mission leads to. */
  lesson_id?: Id;
  is_done_mission?: boolean;
  current_quantity?: number;
  total_quantity?: number;
  /** Shows only once the lesson before it is done. */
  is_hidden?: boolean;
  /** What the next stage asks of the learner. */
  knowledge_next_stage?: KnowledgeItem[];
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

/** The levels of a stage, with what decides about the first screen. */
export interface LevelListResponse {
  levels?: LevelItem[] | null;
  current_level_id?: Id | null;
  stage_id?: Id;
  situation_id?: Id | null;
  /** Words and phrases that are due for review. */
  number_practice_word_and_phrase?: number | null;
  /** The learner is to choose a stage first. */
  is_forward_to_stage_screen?: boolean;
  /** Onboarding is done. */
  is_completed_on_board?: boolean;
  /** "B": the server leads through onboarding. */
  communicate_onboard_ab_type?: Group;
  course_combo_ab_type?: Group;
  flexible_onboard_topic_ab_type?: Group;
  learning_energy_ab_type?: Group;
  retention_ab_type?: Group;
  learning_by_choice_ab_type?: Group;
}
