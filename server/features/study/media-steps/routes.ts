import { forAnyone, type Routes } from '../../../core/routes';

export const mediaSteps: Routes = {
  // The form in `pages/survey/` sends its answers here.
  'POST /survey': forAnyone(({ body }) => {
    console.log(`A learner answers the survey: ${JSON.stringify(body)}`);
    return {};
  }),
};
