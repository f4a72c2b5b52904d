import { pushTopics } from '#/platform/push/push-topics';

import { handleRemoveALlTopicTime, rememberTopics } from './push-topics';

jest.mock('#/platform/push/push-topics', () => ({
  pushTopics: { subscribe: jest.fn(async () => {}), unsubscribe: jest.fn(async () => {}) },
}));

const ended = () => jest.mocked(pushTopics!.unsubscribe).mock.calls.flat().sort();

it('ends every study reminder at sign-out, even those that the server no longer lists', async () => {
  void rememberTopics(['8h', '9h']);
  void rememberTopics(['9h', '10h']);
  void rememberTopics([]);
  void rememberTopics(['8h', '11h']);
  await handleRemoveALlTopicTime();
  expect(ended()).toEqual(['10h', '11h', '8h', '9h']);

  await handleRemoveALlTopicTime();
  expect(ended()).toHaveLength(4);
});

it("lets a learner sign out even if the reminder topics from the server weren't a list", async () => {
  void rememberTopics('8h' as never);
  await expect(handleRemoveALlTopicTime()).resolves.toBeUndefined();
});
