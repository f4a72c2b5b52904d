import { forAnyone, type Routes } from '../../../core/routes';

export const mediaSteps: Routes = {
  // Where the form in `pages/survey/` sends its answers.
  'POST /survey': forAnyone(({ body }) => {
    console.log(`A learner answers the survey: ${JSON.stringify(body)}`);
    return {};
  }),
};
