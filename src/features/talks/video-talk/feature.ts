import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** Talks with a filmed character. */
export const videoTalk: Feature = {
  screens: {
    [SCREEN_NAME.VIDEO_ONBOARD_SCREEN]: () => import('./onboard/ProduceVideoOnboardScreen'),
    [SCREEN_NAME.LOADING_ONBOARD_SCREEN]: () => import('./onboard/LoadingOnboardScreen'),
    [SCREEN_NAME.PRODUCE_VIDEO_SCREEN]: () => import('./lesson/ProduceVideoScreen'),
    [SCREEN_NAME.PRODUCE_VIDEO_SUMMARY_SCREEN]: () => import('./summary/ProduceVideoSummaryScreen'),
    [SCREEN_NAME.FINISH_POINT_SCREEN]: () => import('./summary/FinishPointScreen'),
    [SCREEN_NAME.WATCH_VIDEO]: () => import('./watch/VideoScreen'),
  },
};
