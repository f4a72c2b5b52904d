import { GlobalVariable } from '#/services/global-variable';
import { serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { reportProblem } from '#/services/problems';
import { ask } from '#/store/ask';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { onRequestGetListen, onRequestResultFinishLearn } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/problems');
jest.mock('#/components/toasts/toast-facade');

beforeAll(() => startStore([{ slices: flagSlices }]));

beforeEach(() => {
  jest.mocked(transmit).mockReset();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});

it('tells the road of a mission that is done, and of no other lesson', async () => {
  for (const level_mission_user_id of [null, 9]) {
    serve({ score: 80 });
    const run = { level_mission_user_id, consecutive_correct_answers: 1 };
    await ask(onRequestResultFinishLearn, run);
    expect(store.getState().render.isRenderLearnFeed).toBe(!!level_mission_user_id);
  }
});

it('reports no fault of the app where a campaign opens the player without a lesson', async () => {
  serveFailure(404);
  await expect(ask(onRequestGetListen, {})).rejects.toMatchObject({ status: 404 });
  expect(reportProblem).not.toHaveBeenCalled();
});
