import type { HomeEntry } from '../../../../src/features/course/retention/requests';
import type { Routes } from '../../../core/routes';
import { countPress } from '../../../speech/spoken';
import { endLesson, welcomeToday } from './day';
import { lastReport } from './report';
import { summary } from './summary';

const noted = () => ({});

export const retention: Routes = {
  'GET /kivo/api/v1/communicate/home_entry_screen': ({ learner }): { screens: HomeEntry[] } => ({
    screens: welcomeToday(learner)
      ? [
          { screen_type: 'RETENTION_WELCOME_BACK', data: {} },
          { screen_type: 'RETENTION_SUMMARY_BOTTLE', data: lastReport(learner) },
        ]
      : [],
  }),

  'PUT /kivo/api/v1/retention/end_flow': ({ learner }) => {
    endLesson(learner);
    return {};
  },
  'GET /kivo/api/v1/retention/summary': (call) => ({ screens: summary(call) }),

  // The app sends this when the learner presses a button to start recording.
  'PUT /kivo/api/v1/retention/speak': ({ learner }) => {
    countPress(learner);
    return {};
  },
  'POST /kivo/api/v1/retention/screen_interaction': noted,
  'POST /kivo/api/v1/retention/tracking_screen': noted,
  'POST /kivo/api/v1/retention/emotion': noted,
};
