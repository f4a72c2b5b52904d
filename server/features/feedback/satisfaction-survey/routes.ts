import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';

export const satisfactionSurvey: Routes = {
  'POST /kivo/api/v1/communicate/content_feedback': ({ learner, body }) => {
    const { screen_type, level, is_practical_scenario, feedback, job } = body;
    if (typeof screen_type !== 'string') throw new Refusal(100, 'The answer has no question.');
    const opinion = level ?? is_practical_scenario ?? feedback ?? job;
    learner.opinions = { ...learner.opinions, [screen_type]: opinion ?? null };
    return {};
  },
};
