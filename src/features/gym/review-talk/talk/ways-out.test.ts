/*
 * Checks `wayOf` as a pure decision: each row gives a review and the active flows, and names the
 * way that must follow. Rows with two flows at once pin down which of them wins.
 */
import { wayOf } from './ways-out';

const NO_FLOWS = { isRetentionFlow: false, isLearningEnergy: false, isLearningChoiceFlow: false };
const retention = { isRetentionFlow: true };
const energy = { isLearningEnergy: true };
const choice = { isLearningChoiceFlow: true };

const stopped = { isActive: true, hasAnswered: true };
const silent = { isActive: false, hasAnswered: false };
const done = { isActive: false, hasAnswered: true };

// The first row has its own empty `conversation`, which replaces the one with id 5 because
// `review` is spread last. It leads back although two flows are active, so that check must come
// before the flows.
it.each([
  [{ ...stopped, conversation: {} }, { ...energy, ...retention }, 'back'],
  [done, { ...energy, ...retention }, 'summary'],
  [silent, choice, 'summary'],
  [silent, retention, 'return flow'],
  [stopped, retention, 'return flow'],
  [{ ...stopped, hasAnswered: false }, {}, 'summary'],
  [done, {}, 'points'],
  [silent, {}, 'back'],
])('leads from the review %j with the flows %j to "%s"', (review, flows, way) => {
  const conversation = { conversation_id: 5 };
  expect(wayOf({ conversation, ...review }, { ...NO_FLOWS, ...flows })).toBe(way);
});
