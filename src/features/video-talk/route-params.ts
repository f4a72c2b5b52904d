import type { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/features/learn-feed/store/road';
import type { SuggestLesson } from '#/features/study-requests/topics';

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

/** A campaign can open these without parameters. */
declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.VIDEO_ONBOARD_SCREEN]: FirstTalkParams | undefined;
    [SCREEN_NAME.LOADING_ONBOARD_SCREEN]:
      { title?: string; description?: string; suggest_lesson?: SuggestLesson } | undefined;
  }
}
