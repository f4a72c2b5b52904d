/*
 * Sends a request through a mocked transport and checks the path that it goes out on.
 */
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, serve } from '#/services/http/fake-server';
import { ask } from '#/store/ask';
import { startStore } from '#/store/store';

import { requestPersonalVocabBucket } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([]));

it("escapes the id of a set, so that it can't lead to another path", async () => {
  GlobalVariable.accessToken = 'tok';
  serve();
  await ask(requestPersonalVocabBucket, { bucket_id: 'a/b' });
  // The slash in `a/b` becomes `%2F`, so the id stays a single segment of the path.
  expect(lastSent().what).toBe('GET /kivo/api/v1/personal_vocab_bucket/buckets/a%2Fb');
});
