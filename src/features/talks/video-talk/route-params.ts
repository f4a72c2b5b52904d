import type { SCREEN_NAME } from '#/constants/route-names';
import type { SuggestLesson } from '#/features/course/learn-feed/topics';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { NextAction } from '#/features/study/study-lessons/step';
import type { Id } from '#/utils/id';

/** What the popup tells that leads into the first talk. */
export interface FirstTalk {
  communicate_lesson_detail_id?: Id;
  loading_screen_title?: string;
  loading_screen_description?: string;
  /** Where the film was loaded from. */
  data?: { video_url?: string };
}

export interface FirstTalkParams {
  data?: FirstTalk;
  /** Where the device keeps the film. */
  video: string;
  suggest_lesson?: SuggestLesson;
  /** The learner can't leave a talk that goes well. */
  fromOnBroad?: boolean;
}

/** Absent texts have a stand-in of their own. */
export interface LoadingOnboardParams {
  title?: string;
  description?: string;
  suggest_lesson?: SuggestLesson;
}

/** A talk that a lesson has held. */
export interface FinishedTalk {
  lesson_id?: Id;
  lesson_detail_id?: Id;
  conversation_id?: Id;
  /** The lesson belongs to this mission. */
  level_mission_user_id?: Id;
}

export interface VideoSummaryParams extends FinishedTalk, OfPlan {
  isOnboardFlow?: boolean;
  /** The next step of an onboarding lesson. */
  handleNext?: NextAction;
}

export interface VideoScreenParams {
  lesson_id?: Id;
  screenData?: { link_video?: string };
  /** The caller's way on, when the learner has watched enough. */
  toNextModule?: () => void;
}

/** A campaign can open these without parameters. */
declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.VIDEO_ONBOARD_SCREEN]: FirstTalkParams | undefined;
    [SCREEN_NAME.LOADING_ONBOARD_SCREEN]: LoadingOnboardParams | undefined;
    [SCREEN_NAME.PRODUCE_VIDEO_SUMMARY_SCREEN]: VideoSummaryParams | undefined;
    [SCREEN_NAME.FINISH_POINT_SCREEN]: FinishedTalk | undefined;
    [SCREEN_NAME.WATCH_VIDEO]: VideoScreenParams | undefined;
  }
}
