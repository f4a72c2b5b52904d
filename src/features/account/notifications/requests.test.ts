/*
 * Checks that the topics in a reply to `getListTopics` end up in storage as a JSON array,
 * replacing the earlier ones.
 */
import { userReducer } from '#/features/account/accounts/store/slice';
import { getStorage } from '#/platform/storage';
import { serve } from '#/services/http/fake-server';
import { ARRAY_TOPIC_LEARN } from '#/services/push-topics';
import { ask } from '#/store/ask';
import { startStore } from '#/store/store';

import { getListTopics } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/platform/push/push-topics', () => ({}));

beforeAll(() => startStore([{ slices: { user: userReducer } }]));

/** Resolves when the topics of the last reply are on the device. */
const settle = () => new Promise((resolve) => setImmediate(resolve));

it('stores the topics of the study reminders, even if there are none', async () => {
  serve({ topics: ['a', 'b'] });
  await ask(getListTopics, {});
  // `keep` doesn't wait for `rememberTopics`, so `ask` can resolve before the topics are stored.
  await settle();
  expect(await getStorage(ARRAY_TOPIC_LEARN)).toBe('["a","b"]');
  // This reply has no topics, so `keep` falls back to an empty list, which must overwrite "a" and
  // "b".
  serve();
  await ask(getListTopics, {});
  await settle();
  expect(await getStorage(ARRAY_TOPIC_LEARN)).toBe('[]');
});
