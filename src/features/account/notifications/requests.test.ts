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

it('stores the topics of the study reminders, even if there are none', async () => {
  serve({ topics: ['a', 'b'] });
  await ask(getListTopics, {});
  expect(await getStorage(ARRAY_TOPIC_LEARN)).toBe('["a","b"]');
  serve();
  await ask(getListTopics, {});
  expect(await getStorage(ARRAY_TOPIC_LEARN)).toBe('[]');
});
