import type { Routes } from '../../../core/routes';
import { countPress } from '../../../speech/spoken';

const noted = () => ({});

/** No learner of this server is in the return flow: there is never a screen of it to show. */
export const retention: Routes = {
  'GET /kivo/api/v1/communicate/home_entry_screen': () => ({ screens: [] }),
  'GET /kivo/api/v1/retention/summary': () => ({ screens: [] }),

  // Each press of a record button.
  'PUT /kivo/api/v1/retention/speak': ({ learner }) => {
    countPress(learner);
    return {};
  },
  'PUT /kivo/api/v1/retention/end_flow': noted,
  'POST /kivo/api/v1/retention/screen_interaction': noted,
  'POST /kivo/api/v1/retention/tracking_screen': noted,
  'POST /kivo/api/v1/retention/emotion': noted,
};
