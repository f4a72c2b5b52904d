import type { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { NextAction, StudyStepProps } from '#/features/study/study-lessons/step';
import type { BotErrorResponse, ConversationOpening } from '#/features/talks/voice-chat/records';
import type { Id } from '#/utils/id';

/** A situation to talk in, as the tutor's home and the search list it. */
export interface AITopicItem {
  id: Id;
  group_id?: Id;
  /** In search results. */
  group_name?: string;
  title?: string;
  thumbnail?: string;
  tag?: 'NEW' | 'LEARNED' | 'UPCOMING' | (string & {});
  entry_status?: 'OPEN' | (string & {});
  difficult_point?: number;
  /** Five when absent. */
  max_difficult_point?: number;
}

export interface AITopicGroup {
  id: Id;
  name?: string;
}

/** Why a situation can't be talked in yet; absent when it can. */
export type SituationLock = 'JOIN' | 'JOIN_SUCCESS' | 'SYSTEM_DOWNTIME' | (string & {});

export interface CharacterRecord {
  name?: string;
  /** Percentages. */
  attribute?: { text?: string; value?: number }[];
  avatar?: string;
}

/** A survey that the server asks for by its codes. */
export interface SituationSurvey {
  screen?: string;
  survey_type?: string;
  feature?: string;
  popup_name?: string;
}

/** One situation, whole. Any field may be missing. */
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
  /** A conversation that follows this one. */
  extend_paragraph_topic_id?: Id;
  show_instruction_tooltip?: boolean;
  is_show_translate_tooltip?: boolean;
  is_show_translate_button?: boolean;
  leaderboard_activity?: string;
  /** The lesson's step that holds the situation. */
  lesson_detail_id?: Id;
  popup?: SituationLock;
  popup_title?: string;
  popup_description?: string;
}

/** The attempt at a lesson that a situation belongs to; empty for a topic of the tutor's home. */
export interface SituationLesson {
  lesson_id?: Id;
  lesson_detail_id?: Id;
  lesson_turn_play?: number;
}

/** What was chosen: a topic, a lesson or mission by its id, or a lesson whose first step holds it. */
export interface SituationItem extends SituationLesson {
  id?: Id;
  title?: string;
  thumbnail?: string;
  lesson_details?: { lesson_detail_id?: Id; data: SituationOutline }[];
  level_mission_user_id?: Id;
}

/** What the opener of a situation hands through to the end of its talk. */
interface SituationWay extends OfPlan {
  /** The situation is a lesson. */
  isFromLearnfeed?: boolean;
  lessonId?: Id;
  isOnboardFlow?: boolean;
  onNext?: NextAction;
  /** The talk ends by `onNext`, without a result. */
  isSkipSummaryScreen?: boolean;
}

export interface SituationOutlineParams extends SituationWay {
  item: SituationItem;
  /** Loads by lesson, as `isFromLearnfeed` does. */
  isCallRequestLessonDetail?: boolean;
  /** `item` is the lesson already. */
  notNeedCallApi?: boolean;
  /** `customData` is the situation. */
  isPractice?: boolean;
  customData?: SituationOutline;
  /** Back leads home. */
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

/** The talk that follows a talk. */
export interface AITalkingParagraphParams extends Omit<
  SituationWay,
  'lessonId' | 'isSkipSummaryScreen'
> {
  /** The conversation that it continues. */
  id?: Id;
  data: SituationOutline;
  lessonData?: SituationLesson;
}

/** A situation that the learner has made, or one that others liked. Sent as it stands. */
export interface SituationRequest {
  /** Null for the learner's own. */
  topic_id: Id | null;
  is_default_topic: boolean;
  user_character: string | null;
  ai_character: string | null;
  ai_character_gender: 'MALE' | 'FEMALE' | null;
  situation: string | null;
  /** Settings of a survey, handed through. */
  popup?: SituationSurvey | [];
  is_show_popup?: boolean;
  popup_name?: string;
}

/** What else opens a situation that the learner has made. */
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
  /** Tells why the situation was refused. */
  onGoback?: (message?: string) => void;
}

/** The request, and over it what the server has opened. */
export type AITalkingUserParams = Omit<SituationLoadingParams, 'situation'> &
  OwnSituationOpening & { isFromLearnfeed?: boolean; lessonData?: SituationLesson };

export interface ResultParams extends Omit<SituationWay, 'isSkipSummaryScreen'> {
  conversation_id?: Id;
  id?: Id | null;
  /** The learner has stopped before the end. */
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
