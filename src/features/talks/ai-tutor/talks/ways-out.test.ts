import type { AITalkingParams } from '../situations';
import { finishWayOf, scoreWayOf } from './ways-out';

const NO_FLOWS = { isRetentionFlow: false, isLearningEnergy: false, isLearningChoiceFlow: false };
const retention = { isRetentionFlow: true };
const choice = { isLearningChoiceFlow: true };

const summed: Partial<AITalkingParams> = { id: 3, data: { config: { is_enable_summary: true } } };
const inOnboarding = { isOnboardFlow: true };
const inLesson = { isSkipSummaryScreen: true };

const talk = (params: Partial<AITalkingParams>, conversationId?: number) => ({
  params,
  conversationId,
  isActive: false,
});

it.each([
  [{ ...inOnboarding, ...inLesson }, {}, 'finish'],
  [inLesson, retention, 'next step'],
  [summed, retention, 'finish'],
  [summed, { isLearningEnergy: true }, 'finish'],
  [summed, choice, 'finish'],
  [summed, {}, 'points'],
])(
  'decides what comes right after a talk opened with %j, for a learner with the flows %j: %s',
  (params, flows, way) => {
    expect(scoreWayOf(talk(params, 55), { ...NO_FLOWS, ...flows })).toBe(way);
  },
);

it.each([
  [{ ...inOnboarding, ...inLesson }, undefined, {}, 'result'],
  [{ ...summed, ...inLesson }, 55, choice, 'next step'],
  [{ ...summed, fromLearningChoice: true }, 55, choice, 'plan'],
  [{ ...summed, fromLearningChoice: true }, 55, {}, 'result'],
  [summed, 55, { ...choice, ...retention }, 'result'],
  [{ ...summed, fromLearningPlan: true }, 55, retention, 'result'],
  [{ ...summed, fromLearningPlan: true }, undefined, retention, 'plan'],
  [summed, undefined, retention, 'return flow'],
  [summed, undefined, {}, 'tabs'],
  [{ ...summed, id: undefined }, 55, {}, 'tabs'],
  [{ id: 3, data: {} }, 55, {}, 'tabs'],
])(
  'decides what follows a talk opened with %j, with the conversation id %s and the flows %j: %s',
  (params, id, flows, way) => {
    expect(finishWayOf(talk(params, id), { ...NO_FLOWS, ...flows })).toBe(way);
  },
);
