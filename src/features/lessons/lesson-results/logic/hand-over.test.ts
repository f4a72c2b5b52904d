import { handOverOf, type Finisher } from './hand-over';

const guest: Finisher = {
  hasReward: false,
  hasOwnPlan: false,
  isSignedIn: false,
  isRetentionFlow: false,
};

it.each([
  [{ hasReward: true, hasOwnPlan: true, isSignedIn: true, isRetentionFlow: true }, 'reward'],
  [{ hasOwnPlan: true, isSignedIn: true, isRetentionFlow: true }, 'home'],
  [{ hasOwnPlan: true, isSignedIn: true }, 'home'],
  [{ isSignedIn: true }, 'points'],
  [{ isSignedIn: true, isRetentionFlow: true }, 'return flow'],
  [{ isRetentionFlow: true }, 'return flow'],
  [{}, 'home'],
])('leads a learner with %j to: %s', (finisher, next) => {
  expect(handOverOf({ ...guest, ...finisher })).toBe(next);
});
