/*
 * Runs request workers on a bare store and checks which callbacks their requests end in. `run`
 * starts a saga and returns `ask`, which dispatches one request and hands back a list that is
 * still filling while the saga works. So a test asks first, then lets time pass with `settle` or
 * with fake timers, and reads the list last. Problem reports are mocked to be counted, and the
 * loading of valibot is mocked so that one test can make it fail while the others get the real
 * library.
 */
import { configureStore, Tuple } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { call, put } from 'redux-saga/effects';

import { loadValibot } from '#/platform/start-up/valibot';
import type { ApiResponse, Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';

import { modalSagaRecall } from './recall';
import type { Shape } from './reply-shape';
import { answer, every, latest, requestAction, worker, type RequestPayload } from './requests';

jest.mock('#/services/problems', () => ({ reportProblem: jest.fn() }));
jest.mock('#/platform/start-up/valibot', () => ({
  loadValibot: jest.fn(async () => jest.requireActual('valibot')),
}));

/**
 * `setImmediate` fires after the promise callbacks that are already queued, so sagas waiting on
 * resolved promises have gone on by then. Under fake timers it would wait for the clock, so those
 * tests advance the clock instead.
 */
const settle = () => new Promise((resolve) => setImmediate(resolve));

/**
 * The `url` matters beyond looks: `attempt` tells a reply from a failure by it.
 */
const reply = (data: unknown, status: number | string = 200) =>
  ({ status, data, url: '/a' }) as ApiResponse;

/** A store whose worker is the one given; tells which actions have passed. */
function run(saga: () => Generator) {
  const runner = createSagaMiddleware();
  const types: string[] = [];
  const payloads: unknown[] = [];
  const store = configureStore({
    // Every action adds one entry to both lists, so the same index in `types` and `payloads` means
    // the same action. `reports` relies on that.
    reducer: (state: null = null, action: { type: string; payload?: unknown }) => {
      types.push(action.type);
      payloads.push(action.payload);
      return state;
    },
    // The saga middleware stands alone, because the toolkit's usual check for serializable actions
    // would complain about the callbacks in the payloads.
    middleware: () => new Tuple(runner),
  });
  // The saga must be running before the first `ask`: a `take` doesn't see actions dispatched
  // earlier.
  runner.run(saga);
  const ask = (creator: typeof load, payload: RequestPayload<number, unknown> = {}) => {
    const heard: string[] = [];
    const hear = (name: string) => (value: unknown) => {
      heard.push(value === undefined ? name : `${name} ${JSON.stringify(value)}`);
    };
    // The test's own payload is spread last, so a callback given there takes the place of the
    // listening one, and its call doesn't show in the list.
    store.dispatch(
      creator({
        onSuccess: hear('success'),
        onFail: hear('fail'),
        onReplaced: () => void heard.push('replaced'),
        ...payload,
      }),
    );
    return heard;
  };
  return { ask, types, payloads };
}

const load = requestAction<number, unknown>('LOAD');
const other = requestAction<number, unknown>('OTHER');

describe("the check of a reply's shape", () => {
  const shape: Shape = (v) => v.object({ stages: v.array(v.object({})) });
  const keep = jest.fn();
  const askFor = (sent: ApiResponse) =>
    run(
      latest(
        load,
        answer(async (_data: number) => sent, { shape, keep }),
      ),
    ).ask(load);

  beforeEach(() => jest.clearAllMocks());
  afterEach(() => jest.useRealTimers());

  it('lets unknown fields through, and leaves a refusal as it is', async () => {
    // `null` isn't of the given shape either, but status 429 is no success, so the shape isn't
    // checked and the reply goes to `onFail` whole.
    const heard = [askFor(reply({ stages: [{ id: 1 }], more: 2 })), askFor(reply(null, 429))];
    await settle();
    expect(heard.flat()).toEqual([
      'success {"stages":[{"id":1}],"more":2}',
      'fail {"status":429,"data":null,"url":"/a"}',
    ]);
    expect(reportProblem).not.toHaveBeenCalled();
  });

  it.each([
    [null, '/a: data is no Object'],
    [{ stages: ['Lan'] }, '/a: stages.0 is no Object'],
  ])('keeps %j from the store and the screen, and reports it', async (data, cause) => {
    // The requester gets the full address and the cause, but neither the data nor the `message`,
    // which would read as a success. The cause, which is also what gets reported, names the path
    // without its query.
    const heard = askFor({ ...reply(data), url: '/a?user=7', message: 'SUCCESS' });
    await settle();
    expect(heard).toEqual([`fail ${JSON.stringify({ url: '/a?user=7', cause })}`]);
    expect(keep).not.toHaveBeenCalled();
    expect(reportProblem).toHaveBeenCalledWith('reply', new Error(cause));
  });

  it.each([
    ['fails to load', () => Promise.reject(new Error('offline'))],
    ['never comes', () => new Promise<never>(() => {})],
  ])('fails no request when its library %s', async (_, loading) => {
    jest.useFakeTimers();
    jest.mocked(loadValibot).mockImplementationOnce(loading);
    // `{}` lacks `stages`, so a check that really ran would refuse it. That it ends in `success`
    // shows that the check was given up and the reply let through.
    const heard = askFor(reply({}));
    await jest.advanceTimersByTimeAsync(2000);
    expect(heard).toEqual(['success {}']);
  });
});

describe('the text of a thrown error', () => {
  const trip = (): never => {
    throw new TypeError('Cannot read');
  };
  const fine = async (_data: number) => reply(1);

  // Each case is caught in another place. A throwing `send` is caught inside `answer`, a throwing
  // `keep` gets as far as `guarded`, and a throwing `onSuccess` is caught by the wrapper from
  // `answeredOnce`, which then calls `onFail`. The requester hears the same in all three.
  it.each([
    ['the request', answer(trip), undefined],
    ['the worker', answer(fine, { keep: trip }), undefined],
    ['the screen', answer(fine), trip],
  ])('is for reports alone when %s throws', async (_, handler, onSuccess) => {
    jest.mocked(reportProblem).mockClear();
    // Without a callback the second argument is `undefined`, so `ask` falls back to its empty
    // payload.
    const heard = run(latest(load, handler)).ask(load, onSuccess && { onSuccess });
    await settle();
    expect(heard).toEqual(['fail {"cause":"TypeError: Cannot read"}']);
    expect(reportProblem).toHaveBeenCalledWith(expect.any(String), new TypeError('Cannot read'));
  });
});

describe('a request action', () => {
  it('lets the latest win and tells the older requester', async () => {
    const { ask } = run(
      latest(
        load,
        answer(async (data: number) => reply(data)),
      ),
    );
    // Both are dispatched before any reply can arrive, so the first is still unanswered when the
    // second cancels it. Its reply comes later to a stopped handler and is dropped.
    const first = ask(load, { data: 1 });
    const second = ask(load, { data: 2 });
    await settle();
    expect(first).toEqual(['replaced']);
    expect(second).toEqual(['success 2']);
  });

  it('runs every request to its end where that is asked for', async () => {
    const { ask } = run(
      every(
        load,
        answer(async (data: number) => reply(data)),
      ),
    );
    const heard = [ask(load, { data: 1 }), ask(load, { data: 2 })];
    await settle();
    expect(heard).toEqual([['success 1'], ['success 2']]);
  });

  // Success means a status that equals 200 as a number: 201 is refused, while the text '200'
  // passes. A rejected plain object reaches `onFail` as it is, whereas an `Error` would be turned
  // into a `cause`.
  it.each([
    [
      'a refusing reply',
      async () => reply('no', 201),
      'fail {"status":201,"data":"no","url":"/a"}',
    ],
    [
      'a failed call',
      () => Promise.reject({ problem: 'NETWORK_ERROR' }),
      'fail {"problem":"NETWORK_ERROR"}',
    ],
    ['a status as text', async () => reply(1, '200'), 'success 1'],
  ])('answers %s', async (_, send, expected) => {
    const { ask } = run(latest(load, answer(send)));
    const heard = ask(load);
    await settle();
    expect(heard).toEqual([expected]);
  });

  it('may be sent again from its own answer', async () => {
    const { ask, types } = run(
      latest(
        load,
        answer(async (data: number) => reply(data, data > 0 ? 200 : 500), {
          *keepAfter(data) {
            yield put({ type: `KEPT ${data}` });
          },
        }),
      ),
    );
    const again: string[][] = [];
    // The new request is dispatched while the old handler is still inside its callback. It already
    // counts as answered, so it isn't cancelled, and its `keepAfter` still runs: that is why KEPT
    // 1 appears beside KEPT 2. The request with 0 is refused and leaves no KEPT.
    ask(load, { data: 1, onSuccess: () => void again.push(ask(load, { data: 2 })) });
    await settle();
    ask(load, { data: 0, onFail: () => void again.push(ask(load, { data: 3 })) });
    await settle();
    expect(again).toEqual([['success 2'], ['success 3']]);
    expect(types.filter((type) => type.startsWith('KEPT'))).toEqual(['KEPT 1', 'KEPT 2', 'KEPT 3']);
  });

  it('survives callbacks and handlers that throw', async () => {
    const broken = () => {
      throw new Error('broken');
    };
    const send = async (data: number) => reply(data, data > 0 ? 200 : 500);
    const { ask } = run(
      worker(
        latest(load, answer(send)),
        latest(other, function* () {
          yield broken();
        }),
      ),
    );
    const brokenSuccess = ask(load, { data: 1, onSuccess: broken });
    await settle();
    expect(brokenSuccess).toEqual(['fail {"cause":"Error: broken"}']);

    ask(load, { data: 0, onFail: broken });
    await settle();
    // The second request replaces the first, whose `onReplaced` throws inside the watcher's own
    // code. Were that not caught, the watcher would end and the healthy request below would get no
    // answer.
    ask(load, { data: 1, onReplaced: broken });
    ask(load, { data: 1 });
    // No `settle` is needed here: this handler throws as soon as it starts, so the answer is there
    // when `dispatch` returns.
    expect(ask(other)).toEqual(['fail {"cause":"Error: broken"}']);
    await settle();

    const healthy = ask(load, { data: 2 });
    await settle();
    expect(healthy).toEqual(['success 2']);
  });
});

describe('a request that a learner cannot do without', () => {
  // The pauses between tries run on the fake clock, which also drives `Date.now`, so the recorded
  // times are exact.
  beforeEach(() => void jest.useFakeTimers());
  afterEach(() => void jest.useRealTimers());

  type Options = Partial<Parameters<typeof modalSagaRecall<number, unknown>>[0]>;

  function attempt(outcomes: (ApiResponse | Failure)[], options: Options = {}) {
    const times: number[] = [];
    const start = Date.now();
    const apiCall = jest.fn(async () => {
      times.push(Date.now() - start);
      // The first call takes the first outcome, and the last one repeats: with a single outcome,
      // the third call gives min(3, 1) - 1 = 0, the same one again.
      const outcome = outcomes[Math.min(times.length, outcomes.length) - 1]!;
      // Outcomes without a `url` are thrown as failed calls; the others are returned, even with a
      // refusing status.
      if (!('url' in outcome)) throw outcome;
      return outcome as ApiResponse;
    });
    const { ask, types, payloads } = run(
      latest(load, function* ({ onSuccess, onFail }: RequestPayload<number, unknown>) {
        yield call(modalSagaRecall<number, unknown>, {
          apiCall,
          dataPassingApi: 5,
          onSuccess: ({ data }) => onSuccess?.(data),
          onFail,
          ...options,
        });
      }),
    );
    const heard = ask(load);
    // A function, because the reports are dispatched only after `attempt` has returned.
    const reports = () => payloads.filter((_, index) => types[index] === 'SEND_ERROR_APP');
    return { heard, times, apiCall, reports };
  }

  // `numberOfRecall` counts the tries after the first: 0 gives one call, 2 gives calls at 0, 1000
  // and 2000 ms, and leaving it out gives two calls. The masking concerns the report alone;
  // `onFail` still gets the token.
  it.each<
    [
      string,
      (ApiResponse | Failure)[],
      Options,
      { times: number[]; heard: string; reports: string[] },
    ]
  >([
    [
      'succeeds the second time',
      [{ status: 500 }, reply(1)],
      {},
      { times: [0, 1000], heard: 'success 1', reports: [] },
    ],
    [
      'gives up with the last reply',
      [reply('a', 201), reply('b', 201)],
      {},
      {
        times: [0, 1000],
        heard: 'fail {"status":201,"data":"b","url":"/a"}',
        reports: ['[FE]: {"response":{"status":201,"data":"b","url":"/a"}}'],
      },
    ],
    [
      'reports a failure without its secrets',
      [{ problem: 'TIMEOUT_ERROR', data: { token: 'x' } }],
      { numberOfRecall: 0 },
      {
        times: [0],
        heard: 'fail {"problem":"TIMEOUT_ERROR","data":{"token":"x"}}',
        reports: ['[FE]: {"problem":"TIMEOUT_ERROR","data":{"token":"•••"}}'],
      },
    ],
    [
      'reports nothing where that is off',
      [{ status: 500 }],
      { isAutoReport: false, numberOfRecall: 2 },
      { times: [0, 1000, 2000], heard: 'fail {"status":500}', reports: [] },
    ],
    [
      'ends at once on a status that is not listed',
      [{ status: 401 }],
      { catchOnlyStatus: [500, '500'] },
      { times: [0], heard: 'fail {"status":401}', reports: [] },
    ],
    [
      'tries again on a listed one',
      [{ status: '500' }],
      { catchOnlyStatus: [500, '500'] },
      { times: [0, 1000], heard: 'fail {"status":"500"}', reports: ['[FE]: {"status":"500"}'] },
    ],
    [
      'ends at once after a forced sign-out',
      [{ status: 448 }],
      {},
      { times: [0], heard: 'fail {"status":448}', reports: [] },
    ],
    [
      'ends at once after any other',
      [{ problem: 'SESSION_ENDED' }],
      {},
      { times: [0], heard: 'fail {"problem":"SESSION_ENDED"}', reports: [] },
    ],
  ])('%s', async (_, outcomes, options, expected) => {
    const { heard, times, apiCall, reports } = attempt(outcomes, options);
    // Longer than the longest case needs, so that a try too many would show in `times`.
    await jest.advanceTimersByTimeAsync(5000);
    expect(times).toEqual(expected.times);
    expect(heard).toEqual([expected.heard]);
    expect(reports()).toEqual(expected.reports.map((text) => ({ data: { text } })));
    expect(apiCall).toHaveBeenCalledWith(5);
  });

  // By default a failure is tried again after 1000 ms. A single call at 0 shows that an error
  // thrown after acceptance counts as a failure to report, not as a reason to resend.
  it('never sends again what the server has accepted', async () => {
    const { heard, times, reports } = attempt([reply(1)], {
      *onSuccess() {
        yield put({ type: 'KEPT' });
        throw new Error('broken');
      },
    });
    await jest.advanceTimersByTimeAsync(5000);
    expect(times).toEqual([0]);
    expect(heard).toEqual(['fail {"cause":"Error: broken"}']);
    expect(reports()).toHaveLength(1);
    expect(JSON.stringify(reports())).toContain('Error: broken');
  });
});
