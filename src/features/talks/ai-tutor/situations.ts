import type { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { NextAction, StudyStepProps } from '#/features/study/study-lessons/step';
import type { BotErrorResponse, ConversationOpening } from '#/features/talks/voice-chat/records';
import type { Id } from '#/utils/id';

/** A situation for a talk, as listed on the tutor's home and in the search. */
export interface AITopicItem {
  id: Id;
  group_id?: Id;
  group_name?: string;
  title?: string;
  thumbnail?: string;
  tag?: 'NEW' | 'LEARNED' | 'UPCOMING' | (string & {});
  entry_status?: 'OPEN' | (string & {});
  difficult_point?: number;
  /** Defaults to 5. */
  max_difficult_point?: number;
}

export interface AITopicGroup {
  id: Id;
  name?: string;
}

/** Why the learner can't start the talk yet. Absent if they can. */
export type SituationLock = 'JOIN' | 'JOIN_SUCCESS' | 'SYSTEM_DOWNTIME' | (string & {});

export interface CharacterRecord {
  name?: string;
  /** The character's traits, each with a percentage. */
  attribute?: { text?: string; value?: number }[];
  avatar?: string;
}

/** The codes of a survey that the server wants the learner to answer. */
export interface SituationSurvey {
  screen?: string;
  survey_type?: string;
  feature?: string;
  popup_name?: string;
}

/** A situation with all its details. Any field may be missing. */
export interface SituationOutline {
  id?: Id;
  title?: string;
  thumbnail?: string;
  situation?: string;
  tasks?: { text?: string }[];
  note?: string;
  character?: CharacterRecord;
  difficult_point?: number;
  max_difficult_point?: number;
  has_sample?: boolean;
  intro_audio?: string;
  background_image?: string;
  background_audio?: string;
  config?: {
    is_enable_suggest?: boolean;
    is_enable_summary?: boolean;
    is_enable_check_grammar?: boolean;
  };
  bot_error_response?: BotErrorResponse;
  gpt_survey?: SituationSurvey;
  /** The topic of a second talk, which continues this one. */
  extend_paragraph_topic_id?: Id;
  show_instruction_tooltip?: boolean;
  is_show_translate_tooltip?: boolean;
  is_show_translate_button?: boolean;
  leaderboard_activity?: string;
  /** The id of the lesson's step that contains the situation. */
  lesson_detail_id?: Id;
  popup?: SituationLock;
  popup_title?: string;
  popup_description?: string;
}

/**
 * The lesson that a situation belongs to, its step, and the number of the run. Empty for a topic of the
 * tutor's home.
 */
export interface SituationLesson {
  lesson_id?: Id;
  lesson_detail_id?: Id;
  lesson_turn_play?: number;
}

/** What the learner has opened: a topic, a mission or a lesson. A lesson may already contain its steps. */
export interface SituationItem extends SituationLesson {
  id?: Id;
  title?: string;
  thumbnail?: string;
  lesson_details?: { lesson_detail_id?: Id; data: SituationOutline }[];
  level_mission_user_id?: Id;
}

/** Parameters that each screen passes on to the next one, from the outline to the end of the talk. */
interface SituationWay extends OfPlan {
  /**
   * Set for lessons and missions, but not for topics of the tutor's home. The situation is then loaded as a
   * lesson, and the result of the talk leads to the road.
   */
  isFromLearnfeed?: boolean;
  lessonId?: Id;
  isOnboardFlow?: boolean;
  onNext?: NextAction;
  /** Whether the talk ends by calling `onNext`, without a result. */
  isSkipSummaryScreen?: boolean;
}

export interface SituationOutlineParams extends SituationWay {
  item: SituationItem;
  /** Whether the situation is loaded as a lesson. `isFromLearnfeed` has the same effect. */
  isCallRequestLessonDetail?: boolean;
  /** Whether `item` already contains the situation, so that it needn't be loaded. */
  notNeedCallApi?: boolean;
  /** Whether `customData` contains the situation, so that it needn't be loaded. */
  isPractice?: boolean;
  customData?: SituationOutline;
  /** Makes going back lead home, unless the situation belongs to a plan. */
  isResetStack?: boolean;
  saveData?: StudyStepProps['saveData'];
}

export interface AITalkingParams extends SituationWay {
  id?: Id;
  data: SituationOutline;
  lessonData: SituationLesson;
}

export interface SentencePatternParams extends Omit<SituationWay, 'lessonId'> {
  data: {
    topic_id?: Id;
    type?: SituationLock | null;
    data_screen: SituationOutline;
    lessonData: SituationLesson;
    popup?: Pick<SituationOutline, 'popup_title' | 'popup_description'>;
  };
}

/** Parameters of a talk that continues another one. */
export interface AITalkingParagraphParams extends Omit<
  SituationWay,
  'lessonId' | 'isSkipSummaryScreen'
> {
  /** The id of the conversation that the talk continues. */
  id?: Id;
  data: SituationOutline;
  lessonData?: SituationLesson;
}

/**
 * The request for a talk in a situation that the learner has made up, or in one that other learners liked.
 */
export interface SituationRequest {
  /** Null if the learner has made up the situation. */
  topic_id: Id | null;
  is_default_topic: boolean;
  user_character: string | null;
  ai_character: string | null;
  ai_character_gender: 'MALE' | 'FEMALE' | null;
  situation: string | null;
  /** The codes of a survey, sent back as they came with the suggested situations. */
  popup?: SituationSurvey | [];
  is_show_popup?: boolean;
  popup_name?: string;
}

/** The server's reply that opens a talk in a situation that learners have made up. */
export interface OwnSituationOpening extends ConversationOpening {
  situation?: string;
  tasks?: { text?: string }[];
  bot_error_response?: BotErrorResponse;
  avatar?: string;
  background?: string;
  background_audio?: string;
  show_instruction_tooltip?: boolean;
  extend_paragraph_topic_id?: Id;
}

export interface SituationLoadingParams extends SituationRequest {
  /** Called with the server's reason if it refuses the situation. */
  onGoback?: (message?: string) => void;
}

/**
 * The parameters of a talk in a situation that learners have made up: the fields of the request, overwritten
 * by those of the server's reply.
 */
export type AITalkingUserParams = Omit<SituationLoadingParams, 'situation'> &
  OwnSituationOpening & {
    /** Passed on to the result, which then leads to the road instead of the tutor's home. */
    isFromLearnfeed?: boolean;
    lessonData?: SituationLesson;
  };

export interface ResultParams extends Omit<SituationWay, 'isSkipSummaryScreen'> {
  conversation_id?: Id;
  id?: Id | null;
  /** Whether the learner has stopped the talk before its end. */
  is_active_ending?: boolean;
  fromCreateSituation?: boolean;
  is_default_topic?: boolean;
  lesson_detail_id?: Id;
  lessonData?: SituationLesson;
}

/** An invitation to a lesson of guided practice. */
export interface DeliberatePracticeInvitation {
  title?: string;
  description?: string;
  lesson?: { lesson_id?: Id; thumbnail?: string };
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.HOME_AI_SCREEN]: { isShowShareElementAnimated?: boolean } | undefined;
    [SCREEN_NAME.SITUATION_OUTLINE]: SituationOutlineParams;
    [SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED]: SituationOutlineParams;
    [SCREEN_NAME.SITUATION_OUTLINE_WHITHOUT_ANIMATION]: SituationOutlineParams;
    [SCREEN_NAME.SENTENCE_PATTERN_SCREEN]: SentencePatternParams;
    [SCREEN_NAME.AI_TALKING_SCREEN]: AITalkingParams;
    [SCREEN_NAME.AI_TALKING_PARAGRAPH_SCREEN]: AITalkingParagraphParams;
    [SCREEN_NAME.AI_TALKING_USER_SCREEN]: AITalkingUserParams;
    [SCREEN_NAME.SITUATION_LOADING_SCREEN]: SituationLoadingParams;
    [SCREEN_NAME.RESULT_SCREEN]: ResultParams;
    [SCREEN_NAME.MINI_GAME_RIVE_SCREEN]: { topic_id: Id; typeform_url?: string };
    [MODAL_NAME.MODAL_DELIBERATE_PRACTICE]: { data?: DeliberatePracticeInvitation };
  }
}
