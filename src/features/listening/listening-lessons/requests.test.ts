/*
 * Checks that a lesson request without an id still fails for its caller with the server's 404, but
 * isn't reported as a problem. The transport, the reports and the toasts are mocked.
 */
import { GlobalVariable } from '#/services/global-variable';
import { serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { reportProblem } from '#/services/problems';
import { ask } from '#/store/ask';
import { startStore } from '#/store/store';

import { onRequestGetListen } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/problems');
jest.mock('#/components/toasts/toast-facade');

beforeAll(() => startStore([]));

beforeEach(() => {
  jest.mocked(transmit).mockReset();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});

it("doesn't report a problem when a campaign opens the player without a lesson", async () => {
  serveFailure(404);
  // The rejection is awaited first, since a report could otherwise come after the check below.
  await expect(ask(onRequestGetListen, {})).rejects.toMatchObject({ status: 404 });
  expect(reportProblem).not.toHaveBeenCalled();
});
