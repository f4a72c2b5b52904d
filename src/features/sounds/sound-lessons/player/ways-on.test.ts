/*
 * Checks where the learner is led after a part, on leaving between two parts, and after the end
 * screen. Each row lists only what differs from the defaults, next to the expected destination.
 * Rows that set several flags at once pin down which flag wins, so reordering the conditions in
 * the tested functions can break them.
 */
import { afterLesson, afterPart, afterTransition } from './ways-on';

const none = {
  isRetentionFlow: false,
  isLearningChoiceFlow: false,
  isLearningEnergy: false,
  isSignedIn: false,
};
/**
 * Named like the properties they fill, so that a row can switch a flag on by shorthand.
 */
const isRetentionFlow = true;
const isLearningChoiceFlow = true;
const isSignedIn = true;

const GUIDE = 'HOC_PHAT_AM';
const PAIR = 'CAP_TU';
const PRACTICE = 'LUYEN_TAP';
const isMission = true;
const fromLearningChoice = true;

it.each([
  [{ part: GUIDE }, 'pair'],
  [{ part: PAIR }, 'practice'],
  [{ part: PRACTICE }, 'end'],
  [{ part: GUIDE, isMission }, 'end'],
  [{ part: PAIR, isMission }, 'end'],

  [{ part: GUIDE, isRetentionFlow }, 'pair'],
  [{ part: PAIR, isRetentionFlow }, 'practice'],
  [{ part: PRACTICE, isRetentionFlow }, 'return flow'],
  [{ part: GUIDE, isMission, isRetentionFlow }, 'return flow'],

  [{ part: PAIR, fromLearningChoice, isLearningChoiceFlow }, 'practice'],
  [{ part: PRACTICE, fromLearningChoice }, 'end'],
  [{ part: PRACTICE, isLearningChoiceFlow }, 'end'],
  [{ part: PRACTICE, fromLearningChoice, isLearningChoiceFlow }, 'plan'],
  [{ part: PRACTICE, fromLearningChoice, isLearningChoiceFlow, isRetentionFlow }, 'plan'],
] as const)('leads from the end of %j to: %s', (ended, next) => {
  // The row is spread last, so its flags override the defaults.
  const way = afterPart({ ...none, isMission: false, fromLearningChoice: false, ...ended });
  // A following part comes back as an object with texts, and other destinations as plain strings.
  // Only the name is compared.
  expect(typeof way === 'string' ? way : way.name).toBe(next);
});

// A streak of 0 earns no points screen, even when signed in. With `isLearningChoiceFlow`, points
// are skipped too, and 'back' also needs `fromLearningChoice`.
it.each([
  [{ maxComboCorrect: 3 }, 'list'],
  [{ maxComboCorrect: 3, isSignedIn }, 'points'],
  [{ maxComboCorrect: 0, isSignedIn }, 'list'],
  [{ maxComboCorrect: 3, isSignedIn, isRetentionFlow }, 'return flow'],
  [{ maxComboCorrect: 3, isSignedIn, isLearningChoiceFlow }, 'list'],
  [{ maxComboCorrect: 3, isSignedIn, fromLearningChoice }, 'points'],
  [{ fromLearningChoice, isLearningChoiceFlow, isRetentionFlow }, 'back'],
  [{ isLearningChoiceFlow, isRetentionFlow }, 'return flow'],
] as const)('given %j, opens this when the learner leaves between two parts: %s', (left, way) => {
  expect(afterTransition({ ...none, ...left })).toBe(way);
});

// The last two rows show that `isLearningEnergy` and `isLearningChoiceFlow` each suppress the
// return flow as well as the points.
it.each([
  [{ isSignedIn }, 'points'],
  [{ isSignedIn, hasLesson: false }, 'nothing'],
  [{}, 'nothing'],
  [{ isRetentionFlow }, 'return flow'],
  [{ isSignedIn, isRetentionFlow }, 'return flow'],
  [{ isSignedIn, isRetentionFlow, isLearningEnergy: true }, 'nothing'],
  [{ isSignedIn, isRetentionFlow, isLearningChoiceFlow }, 'nothing'],
] as const)('given %j, opens this after the end screen: %s', (ended, way) => {
  expect(afterLesson({ ...none, hasLesson: true, ...ended })).toBe(way);
});
