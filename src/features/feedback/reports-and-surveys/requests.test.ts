/*
 * Checks that the request for the list of problems takes another path and more query fields for a
 * guest than for a learner with an access token. The transport is mocked, and `lastSent` gives the
 * request to compare.
 */
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, serve } from '#/services/http/fake-server';
import { ask } from '#/store/ask';
import { startStore } from '#/store/store';

import { feedback } from './feature';
import { getReportLearnAction } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([feedback]));

it("sends the device's id with the request for the list of problems, but only for guests", async () => {
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
  serve([]);
  await ask(getReportLearnAction, { feature: 'a' });
  expect(lastSent().what).toBe('GET /learnext/api/v1/issue');
  expect(lastSent().query.device_id).toBeUndefined();
  // Without a token the same action counts as a guest's, so the next request must take the open
  // path.
  GlobalVariable.accessToken = undefined;
  serve([]);
  await ask(getReportLearnAction, { feature: 'a' });
  expect(lastSent()).toMatchObject({
    what: 'GET /learnext/api/v1/kivo-open/issue',
    query: { feature: 'a', device_id: 'd1', product: 'KV' },
  });
});
