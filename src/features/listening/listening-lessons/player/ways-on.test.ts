import { wayFromLesson } from './ways-on';

it.each([
  // The columns: opened from a plan, plans are on, the return flow is on, the way on.
  [true, true, true, 'plan'],
  [true, false, true, 'return flow'],
  [false, true, true, 'return flow'],
  [true, false, false, 'result'],
  [false, true, false, 'result'],
])(
  'finds the way on (opened from a plan: %s, plans on: %s, return flow on: %s): %s',
  (fromLearningChoice, isLearningChoiceFlow, isRetentionFlow, way) =>
    expect(wayFromLesson({ fromLearningChoice }, { isLearningChoiceFlow, isRetentionFlow })).toBe(
      way,
    ),
);
