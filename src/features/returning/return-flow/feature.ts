import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** Sums up a learner's day after a lesson, and welcomes them back after a pause. */
export const returnFlow: Feature = {
  screens: {
    [SCREEN_NAME.COMEBACK_SCREEN]: () => import('./comeback/ComebackScreen'),
    [SCREEN_NAME.WAVE_SCREEN]: () => import('./report/WaveScreen'),
    [SCREEN_NAME.DAILY_REPORT_SCREEN]: () => import('./report/DailyReportScreen'),
    [SCREEN_NAME.OPEN_MOUTH_SCREEN]: () => import('./counters/MouthOpeningCounterScreen'),
    [SCREEN_NAME.STUDY_TIME_COUNTER_SCREEN]: () => import('./counters/StudyTimeCounterScreen'),
  },
};
