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

  it('comes with how the learner answers', async () => {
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

  it('fails with the lesson as it came when only the way of answering is missing', async () => {
    serve({ turn_play: 1 });
    serve(undefined, { status: 500 });
    await expect(ask(requestDataLearnWord, lesson)).rejects.toMatchObject({
      status: 200,
      data: { turn_play: 1 },
    });
  });
});

it('asks the server to change how the learner answers, and waits for nothing', async () => {
  serve();
  store.dispatch(updatePracticeTyping({}));
  await new Promise(setImmediate);
  expect(lastSent().what).toBe('PUT /kivo/api/v1/learnfeed/learn_mode');
});
