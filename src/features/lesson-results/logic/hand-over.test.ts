import { handOverOf, isTurnToAsk, type Finisher } from './hand-over';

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
])('%j goes on to: %s', (finisher, next) => {
  expect(handOverOf({ ...guest, ...finisher })).toBe(next);
});

it.each([
  [{ FINISH_LISTEN_SCREEN: false }, true],
  [{ FINISH_LEARNING_SCREEN: true, FINISH_LISTEN_SCREEN: false }, false],
  [{ FINISH_LEARNING_SCREEN: true, FINISH_LISTEN_SCREEN: true }, true],
])('after %j it is the turn of the finish screen to ask: %s', (hasAsked, isTurn) => {
  expect(isTurnToAsk(hasAsked)).toBe(isTurn);
});
