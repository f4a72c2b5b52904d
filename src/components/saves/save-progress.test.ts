import { showError } from '#/components/toasts/toast-facade';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { endSession } from '#/services/http/session';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { progressRequest } from './save-progress';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');

beforeAll(() => startStore([{ slices: flagSlices }]));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(transmit).mockReset();
  jest.mocked(showError).mockClear();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});
afterEach(() => jest.useRealTimers());

interface Word {
  word_id: number;
}
const saveLearned = progressRequest('SAVE_LEARNED', (word: Word) => api.post('learned', word));
const saveSkipped = progressRequest('SAVE_SKIPPED', (word: Word) => api.put('skipped', word));
const learned = (word_id: number) => saveLearned({ data: { word_id } });
const skipped = (word_id: number) => saveSkipped({ data: { word_id } });

const pass = jest.advanceTimersByTimeAsync;
const wordsSent = () => sent().map(({ body }) => body.word_id);

describe.each([
  ['a learned word', learned],
  ['a skipped word', skipped],
])('%s', (_, save) => {
  it('is sent again after a failure, though a newer one has been saved meanwhile', async () => {
    serveFailure();
    serve();
    serve();
    store.dispatch(save(1));
    store.dispatch(save(2));
    await pass(5000);
    expect(wordsSent()).toEqual([1, 2, 1]);
    expect(showError).not.toHaveBeenCalled();
  });

  it('is given up after the second refusal, and the learner is told', async () => {
    serveFailure();
    serve(undefined, { status: 201 });
    store.dispatch(save(1));
    await pass(500);
    expect(showError).not.toHaveBeenCalled();
    await pass(5000);
    expect(wordsSent()).toEqual([1, 1]);
    expect(showError).toHaveBeenCalledTimes(1);
  });
});

it.each<[string, string | undefined, () => unknown]>([
  ['has signed out', 'tok', () => endSession(async () => {})],
  ['was a guest and has signed in', undefined, () => (GlobalVariable.accessToken = 'other')],
])('sends and says nothing more for a learner who %s', async (_, accessToken, change) => {
  GlobalVariable.accessToken = accessToken;
  serveFailure();
  serve();
  store.dispatch(learned(1));
  await pass(500);
  await change();
  await pass(5000);
  expect(wordsSent()).toEqual([1]);
  expect(showError).not.toHaveBeenCalled();
});
