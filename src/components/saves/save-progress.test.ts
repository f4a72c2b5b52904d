import { showError } from '#/components/toasts/toast-facade';
import { learnFeed } from '#/features/course/learn-feed/feature';
import {
  submitSpeakNewWord,
  updateLearnAction,
} from '#/features/course/learn-feed/learning/actions';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { endSession } from '#/services/http/session';
import { transmit } from '#/services/http/transport';
import { startStore, store } from '#/store/store';

jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: { read: async () => null, write: async () => {} },
}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');

beforeAll(() => startStore([learnFeed]));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(transmit).mockReset();
  jest.mocked(showError).mockClear();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});
afterEach(() => jest.useRealTimers());

const learned = (word_id: number) =>
  submitSpeakNewWord({
    data: { word_id, level_mission_user_id: 1, turn_play: 1, type_learn: 'WORD' },
  });
const skipped = (word_id: number) =>
  updateLearnAction({ data: { word_id, practice_status: 'MEMORIZED', learn_type: 'WORD' } });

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
