import { GlobalVariable } from '#/services/global-variable';
import { lastSent, sent, serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { ask } from '#/store/ask';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { requestDataLearnWord, updatePracticeTyping } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([{ slices: flagSlices }]));

beforeEach(() => {
  jest.mocked(transmit).mockReset();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});

describe('a word lesson', () => {
  const lesson = { level_id: 3, type_learn: 'WORD' } as const;

  it("comes with the learner's answer mode", async () => {
    serve({ data_detail: [], turn_play: 1, mode_index: 0 });
    serve({ mode_index: 1, current_learn_mode: 'TYPING' });
    await expect(ask(requestDataLearnWord, lesson)).resolves.toEqual({
      data_detail: [],
      turn_play: 1,
      mode_index: 1,
      current_learn_mode: 'TYPING',
    });
    expect(sent().map(({ what }) => what)).toEqual([
      'GET /kivo/api/v1/learnfeed/level/learn-or-practice',
      'GET /kivo/api/v1/learnfeed/learn_mode',
    ]);
  });

  it("fails with the lesson's own reply if only the answer mode can't be loaded", async () => {
    serve({ turn_play: 1 });
    serve(undefined, { status: 500 });
    await expect(ask(requestDataLearnWord, lesson)).rejects.toMatchObject({
      status: 200,
      data: { turn_play: 1 },
    });
  });
});

it('asks the server to switch the answer mode', async () => {
  serve();
  store.dispatch(updatePracticeTyping({}));
  await new Promise(setImmediate);
  expect(lastSent().what).toBe('PUT /kivo/api/v1/learnfeed/learn_mode');
});
