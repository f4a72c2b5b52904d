/*
 * Checks that a reminder is stored only when notifications are allowed and the subscription
 * succeeds, and that the stored ones can be subscribed again.
 */
import { readNotificationPermission } from '#/platform/push/notification-permission';
import { pushTopics } from '#/platform/push/push-topics';
import { getStorage } from '#/platform/storage';
import { ARRAY_TOPIC_LEARN, handleSubscribeAllTopicLearn } from '#/services/push-topics';

import { handleAddTopicTime } from './reminders';

jest.mock('#/platform/push/notification-permission', () => ({
  readNotificationPermission: jest.fn(async () => 'granted'),
}));
jest.mock('#/platform/push/push-topics', () => ({
  pushTopics: { subscribe: jest.fn(async () => {}) },
}));

it('stores a new reminder only if it can reach the learner', async () => {
  const subscribe = jest.mocked(pushTopics!.subscribe);
  await handleAddTopicTime('7h');
  await handleAddTopicTime('7h');
  // "8h" fails at the subscription, and "9h" stops at the denied permission before `addTopic` is
  // called. The repeated "7h" is kept twice.
  subscribe.mockRejectedValueOnce(new Error('no service'));
  await handleAddTopicTime('8h');
  jest.mocked(readNotificationPermission).mockResolvedValueOnce('denied');
  await handleAddTopicTime('9h');
  expect(JSON.parse((await getStorage(ARRAY_TOPIC_LEARN))!)).toEqual(['7h', '7h']);

  // Forgets the earlier calls, so that only those of the new subscription are compared.
  subscribe.mockClear();
  await handleSubscribeAllTopicLearn();
  expect(subscribe.mock.calls.flat()).toEqual(['7h', '7h']);
});
