import type { HomePopup, OnboardTopic, SuggestLesson } from '#/features/course/learn-feed/topics';
import type { BotErrorResponse } from '#/features/talks/voice-chat/records';
import type { Id } from '#/utils/id';

/** A topic of the road: a situation to talk in. */
export interface TopicRecord {
  id: Id;
  name?: string;
  thumbnail?: string;
  level?: string;
  /** One flag for each lesson: whether it is done. Null means that nothing is known about the lesson. */
  progress?: (boolean | null)[];
  status?: 'NEW' | 'UPCOMING' | (string & {});
  /** Only search results have this. */
  stage_name?: string;
}

export interface TopicStage {
  name?: string;
  stage_order_view?: string;
  topics?: TopicRecord[];
}

export interface TargetLevelProgress {
  level_badge?: string;
  level?: string;
  level_description?: string;
  /** The learner's progress towards this level: a whole number from 0 to 100. */
  progress?: number;
}

/** A review of the sentence patterns that the learner has met. */
export interface StructurePractice {
  background?: string;
  avatar?: string;
  [field: string]: unknown;
  /** What the tutor says in the review when a request fails. */
  bot_error_response?: BotErrorResponse;
}

/** The server's reply with the whole communication road, and with what is shown around it. */
export interface SituationHomeReply {
  stages: TopicStage[];
  suggest_lesson?: SuggestLesson;
  structure_practice?: StructurePractice;
  onboard_topic?: OnboardTopic;
  popups?: HomePopup[];
  target_level_progress?: TargetLevelProgress;
  is_show_switch_classify_button?: boolean;
  is_show_button_search_topic?: boolean;
  is_show_support_chat_box?: boolean;
  discovery_mission_entry_button_type?: string;
  is_show_year_end_review_signal?: boolean;
  is_show_learning_energy_entry?: boolean;
  is_show_learning_by_choice_entry?: boolean;
}
