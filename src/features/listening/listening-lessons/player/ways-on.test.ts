import { wayFromLesson } from './ways-on';

it.each([
  // Opened by a plan, which is on; the return flow is on.
  [true, true, true, 'plan'],
  [true, false, true, 'return flow'],
  [false, true, true, 'return flow'],
  [true, false, false, 'result'],
  [false, true, false, 'result'],
])(
  'from a plan: %s, plans: %s, return flow: %s',
  (fromLearningChoice, isLearningChoiceFlow, isRetentionFlow, way) =>
    expect(wayFromLesson({ fromLearningChoice }, { isLearningChoiceFlow, isRetentionFlow })).toBe(
      way,
    ),
);
