/*
 * Sends the study actions through the real store, sagas and endpoints, and replaces only the
 * storage and the transport. A test queues replies with `serve` or `serveFailure`, asks or
 * dispatches, and then looks at what was sent and what the store holds. Replies are used in the
 * order in which they were queued. The store starts once for all tests, so its state carries over
 * from one test to the next.
 */
import { newYear } from '#/features/account/new-year/feature';
import { study } from '#/features/study/study/feature';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

import * as actions from './actions';
import { gymEndPoints } from './endpoints';
import { studyRequests } from './feature';

// Jest lifts these mocks above the imports, so the modules under test never load the real ones.
// Reading null means that nothing is stored from an earlier run.
jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: { read: async () => null, write: async () => {} },
}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([study, studyRequests, newYear]));

// The reset drops recorded calls and unused replies. The token is set anew because one test below
// signs the learner out.
beforeEach(() => {
  jest.mocked(transmit).mockReset();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});

describe('the communication road', () => {
  it('comes whole and keeps what it offers besides', async () => {
    GlobalVariable.router_button_discovery = 'hoc_tu';
    // The first reply is for the road, the second for the lessons of its topic.
    serve({ stages: [], is_show_learning_by_choice_entry: true });
    serve({ lessons: [] });
    await expect(ask(actions.requestSituationHome, { is_open_app: true })).resolves.toEqual({
      lessonSituation: { stages: [], is_show_learning_by_choice_entry: true },
      lessonTopicDetail: { lessons: [] },
    });
    expect(sent()[0]!.query).toMatchObject({
      is_open_app: 'true',
      router_button_discovery: 'hoc_tu',
    });
    expect(GlobalVariable.router_button_discovery).toBeNull();
    // The reply leaves out the energy flag, and the store must then hold false rather than
    // undefined.
    expect(store.getState()).toMatchObject({
      gym: { is_show_learning_by_choice_entry: true, is_show_learning_energy_entry: false },
      newYear2024: { isReadNewYear: true },
    });
  });

  it('does not come without its lessons, and then changes nothing', async () => {
    serve({
      stages: [],
      is_show_learning_energy_entry: true,
      is_show_year_end_review_signal: true,
    });
    // The road arrives with both flags set, but this reply without a body makes the whole request
    // fail, so neither flag may reach the store.
    serve(undefined, { status: 201 });
    await expect(ask(actions.requestSituationHome, { is_open_app: true })).rejects.toBeDefined();
    expect(store.getState().gym.is_show_learning_energy_entry).toBe(false);
    expect(store.getState().newYear2024.isReadNewYear).toBe(true);
  });
});

it('sends one search for a word typed without a pause, as plain text', async () => {
  jest.useFakeTimers();
  serve({ topics: [] });
  const onSuccess = jest.fn();
  // The keys are 100 ms apart, and 100 ms after the last one nothing has been sent. Another 200 ms
  // later, so 300 ms after the last key, exactly one search has gone out.
  for (const keyword of ['5', '50', '50%', '50%_']) {
    store.dispatch(actions.requestSearchTopic({ data: { keyword, isDelay: true }, onSuccess }));
    await jest.advanceTimersByTimeAsync(100);
  }
  expect(sent()).toEqual([]);
  await jest.advanceTimersByTimeAsync(200);
  jest.useRealTimers();
  expect(sent()).toHaveLength(1);
  expect(lastSent().query.keyword).toBe('50%25%5F');
  expect(onSuccess).toHaveBeenCalledTimes(1);
});

it('names the device only when a guest turns a popup off', async () => {
  serve();
  await gymEndPoints.savePopup('COMMUNICATE_SUGGEST_LESSON');
  expect(lastSent().body).toMatchObject({ popup_type: 'COMMUNICATE_SUGGEST_LESSON' });
  // The learner is signed in here, with the token from `beforeEach`; the second half takes it
  // away.
  expect(lastSent().body).not.toHaveProperty('device_id');
  GlobalVariable.accessToken = undefined;
  serve();
  await gymEndPoints.savePopup('LEARNING_BY_CHOICE');
  expect(lastSent().body.device_id).toBe('d1');
});

describe('a lesson', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('is asked for once more after a second, and keeps what it wants to ask afterwards', async () => {
    serveFailure();
    serve({ feedback_data: { title: 'Bạn thấy sao?' } });
    const lesson = ask(actions.requestLessonDetail, { lesson_id: 101, learn_type: 'EXTEND' });
    // One millisecond short of the second there is still only the failed request; the next
    // millisecond brings the retry.
    await jest.advanceTimersByTimeAsync(999);
    expect(sent()).toHaveLength(1);
    await jest.advanceTimersByTimeAsync(1);
    await lesson;
    expect(lastSent().query).toMatchObject({ lesson_id: '101', learn_type: 'EXTEND' });
    expect(store.getState().gym.feedback_data).toEqual({ title: 'Bạn thấy sao?' });
  });

  // The payload has the fields of all three kinds of save, so one test can serve them all.
  it.each([
    actions.requestSaveResult,
    actions.requestSavePronounResult,
    actions.requestSavePronounQAResult,
  ])('loses no failed $type to a newer one', async (save) => {
    serveFailure();
    serve();
    serve();
    for (const lesson_detail_id of [1, 2]) {
      store.dispatch(save({ data: { lesson_detail_id, result: {}, is_right_answer: true } }));
    }
    await jest.advanceTimersByTimeAsync(1000);
    // Step 1 fails, step 2 succeeds, and after a second step 1 goes out again. If a newer save
    // cancelled the older one, the list would end at [1, 2].
    expect(sent().map(({ body }) => body.lesson_detail_id)).toEqual([1, 2, 1]);
  });
});

it('shuts the vocabulary course by the hub, and opens it only by its own request', async () => {
  const hub = (type: string) => ({
    course_foundation: { data: [{ type: 'TU_VUNG', lock_popup: { type } }] },
  });
  // The second round brings a lock of another type, which must not undo the status set by the
  // first.
  for (const type of ['VOCAB_COURSE_LOCK_ONBOARD', 'OTHER']) {
    serve(hub(type));
    await ask(actions.requestDataGym, {});
    expect(store.getState().gym.combo_lock_status).toBe(true);
  }
  serve({ is_lock: false });
  await ask(actions.comboLockStatus, {});
  expect(store.getState().gym.combo_lock_status).toBe(false);
});

it('lets no id lead to another path', async () => {
  serve();
  await ask(actions.requestPersonalVocabBucket, { bucket_id: 'a/b' });
  // The slash is encoded, so the id stays one segment of the path.
  expect(lastSent().what).toBe('GET /kivo/api/v1/personal_vocab_bucket/buckets/a%2Fb');
});
