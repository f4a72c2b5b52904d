import { wayFromLesson } from './ways-on';

it.each([
  [true, true, true, 'plan'],
  [true, false, true, 'return flow'],
  [false, true, true, 'return flow'],
  [true, false, false, 'result'],
  [false, true, false, 'result'],
])(
  'decides what follows a lesson (opened from a plan: %s, plans on: %s, return flow on: %s): %s',
  (fromLearningChoice, isLearningChoiceFlow, isRetentionFlow, way) =>
    expect(wayFromLesson({ fromLearningChoice }, { isLearningChoiceFlow, isRetentionFlow })).toBe(
      way,
    ),
);
