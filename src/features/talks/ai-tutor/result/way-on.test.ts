import type { Flows } from '#/features/course/learn-feed/flows';
import { wayOnOf } from './way-on';

const flows = (...on: (keyof Flows)[]): Flows => ({
  isRetentionFlow: on.includes('isRetentionFlow'),
  isLearningEnergy: on.includes('isLearningEnergy'),
  isLearningChoiceFlow: on.includes('isLearningChoiceFlow'),
});
const all = flows('isRetentionFlow', 'isLearningEnergy', 'isLearningChoiceFlow');
const plans = { fromLearningPlan: true, fromLearningChoice: true };

it.each([
  [plans, all, 'plan'],
  [plans, flows('isRetentionFlow'), 'plan'],
  [{ fromLearningPlan: true }, all, 'plan'],
  [{}, all, 'return flow'],
  [{ fromLearningChoice: true }, flows('isRetentionFlow'), 'return flow'],
  [{ fromLearningChoice: true }, flows(), 'home'],
  [{}, flows('isLearningEnergy', 'isLearningChoiceFlow'), 'home'],
])(
  'decides what follows the result of a talk opened with %j, for a learner with the flows %j: %s',
  (talk, on, way) => {
    expect(wayOnOf(talk, on)).toBe(way);
  },
);
