import type { LearnType } from '#/constants/server-codes';
import type { Id } from '#/utils/id';

/** The learner's group in an experiment. "B" turns the new variant on. */
export type Group = 'A' | 'B';

/** The vocabulary road, or the communication road. */
export type RoadType = 'TU_VUNG' | 'GIAO_TIEP';

export interface KnowledgeItem {
  required?: string;
  detail?: string;
  /** The server misspells this name. */
  thubmnail?: string;
}

export interface LevelMission {
  type_learn?: string;
  /** Decides which kind of lesson the mission opens. */
  type_learn_symbol: LearnType;
  /** The mission's id for this learner. It is sent with the results of the mission's lesson. */
  level_mission_user_id: Id;
  /** The lesson that contains the mission's talk. Absent for missions without a talk. */
  lesson_id?: Id;
  is_done_mission?: boolean;
  current_quantity?: number;
  total_quantity?: number;
  /** Whether the mission is still hidden, because another one must be done first. */
  is_hidden?: boolean;
  /** What the learner will learn in the next stage. */
  knowledge_next_stage?: KnowledgeItem[];
}

/** The part of a level that its card shows. */
interface LevelFace {
  /** The level's number as a text, such as "LEVEL 3". */
  level_view_id?: string;
  level_name?: string;
  thumbnail?: string;
  /** Whether the learner must first finish the levels before this one. */
  is_lock?: boolean;
  mission?: LevelMission[];
}

/**
 * A level in the list of its stage. For a locked level, no `LevelInfo` is loaded, so its card shows only
 * these fields.
 */
export interface LevelItem extends LevelFace {
  id: Id;
  level_order?: number;
  /** Whether guests must sign up before they can open the level. */
  is_lock_register?: boolean;
  is_prize?: boolean;
  level_certification?: unknown;
  stage_id?: Id;
}

/** A level with everything that its card and its lessons need. */
export interface LevelInfo extends LevelFace {
  /** The introduction to the level's lesson. Empty texts count as missing. */
  intro_title?: string;
  intro_content?: string;
  intro_image?: string;
  is_first_situation?: boolean;
}

/** The learner's groups in the experiments. */
export interface Experiments {
  flexible_onboard_topic_ab_type: Group;
  learning_energy_ab_type: Group;
  retention_ab_type: Group;
  learning_by_choice_ab_type: Group;
}

/** The levels of a stage, and facts about the learner, such as whether they have finished the onboarding. */
export interface LevelListResponse extends Partial<Experiments> {
  levels?: LevelItem[] | null;
  current_level_id?: Id | null;
  stage_id?: Id;
  situation_id?: Id | null;
  /** The number of words and phrases that the learner should review. */
  number_practice_word_and_phrase?: number | null;
  /** Whether the Learn tab opens the map of stages once the level has loaded. */
  is_forward_to_stage_screen?: boolean;
  /** Whether the learner has finished the onboarding. */
  is_completed_on_board?: boolean;
  /** Decides which onboarding the learner gets. */
  communicate_onboard_ab_type?: Group;
  course_combo_ab_type?: Group;
}
