import type { SCREEN_NAME } from '#/constants/route-names';
import type { SuggestLesson } from '#/features/course/learn-feed/topics';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { NextAction } from '#/features/study/study-lessons/step';
import type { Id } from '#/utils/id';

/** The first talk, as the server sends it with the popups of the Learn tab. */
interface FirstTalk {
  communicate_lesson_detail_id?: Id;
  loading_screen_title?: string;
  loading_screen_description?: string;
  /** The address from which the film was downloaded. */
  data?: { video_url?: string };
}

export interface FirstTalkParams {
  data?: FirstTalk;
  /** The address of the film's copy on the device. */
  video: string;
  suggest_lesson?: SuggestLesson;
  /** If set, the learner can't leave while the film is loading or paused. */
  fromOnBroad?: boolean;
}

/** `title` and `description` have default texts. */
export interface LoadingOnboardParams {
  title?: string;
  description?: string;
  suggest_lesson?: SuggestLesson;
}

/** A talk that has ended, and the lesson that it belongs to. */
export interface FinishedTalk {
  lesson_id?: Id;
  lesson_detail_id?: Id;
  conversation_id?: Id;
  /** The mission that the lesson belongs to, if there is one. */
  level_mission_user_id?: Id;
}

export interface VideoSummaryParams extends FinishedTalk, OfPlan {
  isOnboardFlow?: boolean;
  /** Continues an onboarding lesson with its next step. */
  handleNext?: NextAction;
}

export interface VideoScreenParams {
  lesson_id?: Id;
  screenData?: { link_video?: string };
  /** Called when the learner has watched enough, before the screen closes. */
  toNextModule?: () => void;
}

/** A campaign can open these screens without parameters. */
declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.VIDEO_ONBOARD_SCREEN]: FirstTalkParams | undefined;
    [SCREEN_NAME.LOADING_ONBOARD_SCREEN]: LoadingOnboardParams | undefined;
    [SCREEN_NAME.PRODUCE_VIDEO_SUMMARY_SCREEN]: VideoSummaryParams | undefined;
    [SCREEN_NAME.FINISH_POINT_SCREEN]: FinishedTalk | undefined;
    [SCREEN_NAME.WATCH_VIDEO]: VideoScreenParams | undefined;
  }
}
