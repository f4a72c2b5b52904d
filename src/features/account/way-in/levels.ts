import type { LearnType } from '#/constants/server-codes';
import type { Id } from '#/utils/id';

/** A group of an experiment: "B" turns the variant on. */
export type Group = 'A' | 'B';

/** Vocabulary, or communication. */
export type RoadType = 'TU_VUNG' | 'GIAO_TIEP';

export interface KnowledgeItem {
  required?: string;
  detail?: string;
  /** The server spells it so. */
  thubmnail?: string;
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

/** The experiments that a learner is in. */
export interface Experiments {
  flexible_onboard_topic_ab_type: Group;
  learning_energy_ab_type: Group;
  retention_ab_type: Group;
  learning_by_choice_ab_type: Group;
}

/** The levels of a stage, with what decides about the first screen. */
export interface LevelListResponse extends Partial<Experiments> {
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
}
