/*
 * Runs requests through a real Redux store with the `requests` middleware, and `modalSagaRecall`
 * by itself, and compares the callbacks they call as lines of text. A test declares a request,
 * sends it with `ask`, lets promises or a fake clock run on, and then reads the log, which fills
 * up after `ask` has returned. Declarations sit in one map for the whole module, keyed by type: a
 * test that declares `LOAD` again overwrites the earlier one. The HTTP client, the problem
 * reporter and the loader of the validation library are mocks, whose recorded calls outlive a test
 * unless they are cleared.
 */
import { configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';

import { settings } from '#/constants/settings';
import { loadValibot } from '#/platform/start-up/valibot';
import { api } from '#/services/http/client';
import type { ApiResponse, Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';

import type { RequestPayload } from './answer';
import { insist, modalSagaRecall } from './recall';
import type { Shape } from './reply-shape';
import { request, requests, setFailureTeller } from './request';

// `modalSagaRecall` dispatches its error report to the app's own store, not to the one from
// `open`. The tests of retries therefore look for reports in the calls of this mock.
jest.mock('#/services/http/client', () => ({ api: { post: jest.fn(async () => {}) } }));
jest.mock('#/services/problems', () => ({ reportProblem: jest.fn() }));
// The real library checks the replies, so the expected texts contain its own wording. The loader
// is a `jest.fn` so that a test can make it fail or hang.
jest.mock('#/platform/start-up/valibot', () => ({
  loadValibot: jest.fn(async () => jest.requireActual('valibot')),
}));

/**
 * Pending promise callbacks, and those they queue in turn, run before `setImmediate` fires, so one
 * call is enough for a chain without timers. Under fake timers this would wait for the fake clock,
 * so those tests advance the clock instead.
 */
const settle = () => new Promise((resolve) => setImmediate(resolve));

/**
 * The order of the keys matters: the logs are compared as JSON text, which lists `status`, `data`
 * and `url` in this order.
 */
const reply = (data: unknown, status: number | string = 200) =>
  ({ status, data, url: '/a' }) as ApiResponse;

/**
 * Makes a store that handles requests. `ask` sends one and returns the log of its callbacks. `types` lists
 * the actions so far.
 */
function open() {
  // Redux's own initial action lands here first, so tests filter this list or look at its end.
  const types: string[] = [];
  const store = configureStore({
    reducer: (state: null = null, { type }: { type: string }) => {
      types.push(type);
      return state;
    },
    // This replaces the default middleware, whose serializability check would complain about the
    // callbacks in the payloads. The set of waiting requests belongs to one store, so requests in
    // two stores can't replace each other.
    middleware: () => new Tuple(requests),
  });

  // Without a `requester` in the payload, all requests count as sent by the same component,
  // because `undefined` equals `undefined`.
  const ask = <Result>(
    creator: (payload: RequestPayload<number, Result>) => UnknownAction,
    payload: RequestPayload<number, Result> = {},
  ) => {
    const heard: string[] = [];
    const hear = (name: string) => (value: unknown) => {
      heard.push(value === undefined ? name : `${name} ${JSON.stringify(value)}`);
    };
    store.dispatch(
      creator({
        onSuccess: hear('success'),
        onFail: hear('fail'),
        // The payload is spread after this, so a test's own callback takes the place of the
        // logging one, and that event is then missing from the log.
        onReplaced: () => void heard.push('replaced'),
        ...payload,
      }),
    );
    return heard;
  };
  // No request is declared under such a type, so the middleware only passes the action on and its
  // type shows up in `types`.
  const note = (text: string) => void store.dispatch({ type: text });
  return { ask, types, note };
}

describe("the check of a reply's shape", () => {
  const shape: Shape = (v) => v.object({ stages: v.array(v.object({})) });
  const keep = jest.fn();
  // Each call opens a new store. In a shared one, the second of two requests would replace the
  // first.
  const askFor = (sent: ApiResponse) =>
    open().ask(request('LOAD', { send: async (_data: number) => sent, shape, keep }));

  // Clears the recorded calls but keeps the mocks' implementations, which later tests need.
  beforeEach(() => jest.clearAllMocks());
  afterEach(() => jest.useRealTimers());

  it('lets unknown fields through, and leaves a refusal as it is', async () => {
    const heard = [askFor(reply({ stages: [{ id: 1 }], more: 2 })), askFor(reply(null, 429))];
    await settle();
    // The refused reply has `null` as its data, which doesn't fit the shape either. It still fails
    // with its own status, and no problem is reported.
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
    // The query stays in the failure's `url` but must be missing from `cause`, which goes into the
    // report. For `null` the issue has no path, so the field is called `data`.
    const heard = askFor({ ...reply(data), url: '/a?user=7', message: 'SUCCESS' });
    await settle();
    expect(heard).toEqual([`fail ${JSON.stringify({ url: '/a?user=7', cause })}`]);
    expect(keep).not.toHaveBeenCalled();
    expect(reportProblem).toHaveBeenCalledWith('reply', new Error(cause));
  });

  it.each([
    ['fails to load', () => Promise.reject(new Error('offline'))],
    ['never loads', () => new Promise<never>(() => {})],
  ])("doesn't fail the request if its library %s", async (_, loading) => {
    // The two cases end differently: a failed load lets the reply through at once, a hanging one
    // only when the 2000 ms of patience are over. `{}` lacks `stages`, so its success shows that
    // it went unchecked.
    jest.useFakeTimers();
    jest.mocked(loadValibot).mockImplementationOnce(loading);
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

  it.each([
    ['the request', { send: trip }, undefined],
    ['the handler', { send: fine, keep: trip }, undefined],
    ['the screen', { send: fine }, trip],
  ])("becomes the failure's cause, not its message, when %s throws", async (_, how, onSuccess) => {
    jest.mocked(reportProblem).mockClear();
    // For the first two rows this passes `undefined`, and `ask` falls back to an empty payload. An
    // object with `onSuccess: undefined` would overwrite the logging callback.
    const heard = open().ask(request('LOAD', how), onSuccess && { onSuccess });
    await settle();
    expect(heard).toEqual(['fail {"cause":"TypeError: Cannot read"}']);
    expect(reportProblem).toHaveBeenCalledWith(expect.any(String), new TypeError('Cannot read'));
  });
});

const echo = { send: async (data: number) => reply(data) };

describe('a newer request', () => {
  // Requesters are compared by identity, so two empty objects stand for two components.
  const [one, other] = [{}, {}];

  it.each([
    ['replaces an older one of the same component', {}, [one, one], ['replaced', 'success 2']],
    [
      "doesn't replace a request of another component",
      {},
      [one, other],
      ['success 1', 'success 2'],
    ],
    [
      'replaces requests of all components if declared with "all"',
      { replaces: 'all' },
      [one, other],
      ['replaced', 'success 2'],
    ],
    [
      'replaces no request if declared with "none"',
      { replaces: 'none' },
      [one, one],
      ['success 1', 'success 2'],
    ],
  ] as const)('%s', async (_, manners, requesters, expected) => {
    const { ask } = open();
    const load = request('LOAD', { ...echo, ...manners });
    // Both requests are sent before any reply can arrive: the second dispatch takes the first out
    // of the waiting set while its handler is still pending.
    const heard = requesters.map((requester, place) => ask(load, { data: place + 1, requester }));
    await settle();
    expect(heard.flat()).toEqual(expected);
  });

  it('replaces a request of another type in the same family', async () => {
    const { ask } = open();
    // The newer request's `replaces` decides, not that of the one it replaces. The shared family
    // makes the two types meet.
    const [byMail, byPhone] = ['BY_MAIL', 'BY_PHONE'].map((type) =>
      request(type, { ...echo, replaces: 'all', family: 'sign-in' }),
    );
    const heard = [ask(byMail!, { data: 1 }), ask(byPhone!, { data: 2 })];
    await settle();
    expect(heard).toEqual([['replaced'], ['success 2']]);
  });

  it('is replaced itself by a request that the replaced one sends from its `onReplaced`', async () => {
    const { ask } = open();
    const load = request('LOAD', echo);
    let last: string[] = [];
    // The second request joins the waiting set before the first one's `onReplaced` runs. The
    // third, sent from there, therefore finds the second and replaces it. If the first were told
    // earlier, both the second and the third would succeed. The first log stays empty because its
    // `onReplaced` is overridden.
    const heard = [
      ask(load, { data: 1, onReplaced: () => void (last = ask(load, { data: 3 })) }),
      ask(load, { data: 2 }),
    ];
    await settle();
    expect([...heard, last]).toEqual([[], ['replaced'], ['success 3']]);
  });

  it('keeps an older one with its own handler from changing anything', async () => {
    const changes: unknown[] = [];
    const { ask } = open();
    const count = request('COUNT', {
      async run({ data, onSuccess }: RequestPayload<number, unknown>) {
        await settle();
        // A replaced handler still runs to its end, so changes belong in the function it returns.
        // The middleware calls that only while the request is still waiting.
        return () => {
          changes.push(data);
          onSuccess?.(data);
        };
      },
    });
    const heard = [ask(count, { data: 1 }), ask(count, { data: 2 })];
    await settle();
    await settle();
    expect(heard).toEqual([['replaced'], ['success 2']]);
    expect(changes).toEqual([2]);
  });

  it('is the only one that is sent after a burst of typing, if declared with `afterPause`', async () => {
    jest.useFakeTimers();
    const send = jest.fn(echo.send);
    const { ask } = open();
    const search = request('SEARCH', { send, afterPause: true });
    // The requests start at 0, 200 and 400 ms. Their pauses end at 300, 500 and 700 ms, but by
    // then the first two have been replaced and return without sending. At 600 ms nothing has been
    // sent; at 800 ms only the third has.
    for (const data of [1, 2, 3]) {
      ask(search, { data });
      await jest.advanceTimersByTimeAsync(200);
    }
    expect(send).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(200);
    expect(send.mock.calls.map(([data]) => data)).toEqual([3]);
    jest.useRealTimers();
  });
});

describe('a request', () => {
  // A reply with status 201 counts as a refusal here, although HTTP uses it for success. A
  // rejected plain object becomes the failure as it is, without a `cause`.
  it.each([
    [
      "fails when the reply's status is a refusal",
      async () => reply('no', 201),
      'fail {"status":201,"data":"no","url":"/a"}',
    ],
    [
      'fails when the call fails',
      () => Promise.reject({ problem: 'NETWORK_ERROR' }),
      'fail {"problem":"NETWORK_ERROR"}',
    ],
    ['succeeds when the status is a text', async () => reply(1, '200'), 'success 1'],
  ])('%s', async (_, send, expected) => {
    const heard = open().ask(request('LOAD', { send }));
    await settle();
    expect(heard).toEqual([expected]);
  });

  it.each([
    ['tells the learner that a change has failed after its screen has closed', true, false, 1],
    ['lets a screen that is still open report its failed change itself', true, true, 0],
    [
      'stays silent when a request that changes nothing fails after its screen has closed',
      false,
      false,
      0,
    ],
  ])('%s', async (_, isChange, isHere, times) => {
    const tell = jest.fn();
    // The teller is shared by the whole module, so each row hands in a new mock and counts from
    // zero.
    setFailureTeller(tell);
    const send = async () => reply(null, 500);
    const { ask } = open();
    ask(request(`LEFT ${isChange} ${isHere}`, { send, isChange }), {
      requester: { current: { isMounted: isHere, isScreenThere: () => true } },
    });
    await settle();
    expect(tell).toHaveBeenCalledTimes(times);
  });

  it('can be sent again from its own callback', async () => {
    const { ask, types, note } = open();
    const load = request('LOAD', {
      send: async (data: number) => reply(data, data > 0 ? 200 : 500),
      keepAfter: (data) => note(`KEPT ${data}`),
    });
    // A request leaves the waiting set before its callbacks run. Otherwise the one sent from the
    // callback would find it there and replace it.
    const again: string[][] = [];
    ask(load, { data: 1, onSuccess: () => void again.push(ask(load, { data: 2 })) });
    await settle();
    ask(load, { data: 0, onFail: () => void again.push(ask(load, { data: 3 })) });
    await settle();
    expect(again).toEqual([['success 2'], ['success 3']]);
    // There is no `KEPT 0`, because `keepAfter` doesn't run for the refused reply.
    expect(types.filter((type) => type.startsWith('KEPT'))).toEqual(['KEPT 1', 'KEPT 2', 'KEPT 3']);
  });

  it('ends at once if it waits for nothing', () => {
    const note = request('NOTE', {
      run:
        ({ onSuccess }: RequestPayload<number, string>) =>
        () =>
          onSuccess?.('noted'),
    });
    // There is no `settle` here on purpose. The handler returns a function instead of a promise,
    // so the middleware calls it before `dispatch` returns; a single `await` on that path would
    // leave the log empty.
    expect(open().ask(note)).toEqual(['success "noted"']);
  });

  it('still works after callbacks and handlers have thrown errors', async () => {
    const broken = () => {
      throw new Error('broken');
    };
    const { ask } = open();
    const load = request('LOAD', {
      send: async (data: number) => reply(data, data > 0 ? 200 : 500),
    });
    // The payload type is spelled out because `run` has no parameter to infer it from. The error
    // comes from the returned function, after the request has left the waiting set.
    const other = request<RequestPayload<number, never>>('OTHER', {
      run: async () => broken,
    });
    const brokenSuccess = ask(load, { data: 1, onSuccess: broken });
    await settle();
    expect(brokenSuccess).toEqual(['fail {"cause":"Error: broken"}']);

    ask(load, { data: 0, onFail: broken });
    await settle();
    // The broken `onReplaced` runs inside the next dispatch. An error that escaped from it would
    // break the newer request's `ask`.
    ask(load, { data: 1, onReplaced: broken });
    ask(load, { data: 1 });
    const brokenHandler = ask(other);
    await settle();
    expect(brokenHandler).toEqual(['fail {"cause":"Error: broken"}']);

    const healthy = ask(load, { data: 2 });
    await settle();
    expect(healthy).toEqual(['success 2']);
  });
});

describe('a request with retries', () => {
  // The fake clock also drives `Date.now`, so the times of the attempts come out as exact numbers.
  beforeEach(() => {
    jest.useFakeTimers();
    jest.mocked(api.post).mockClear();
    Object.assign(settings, { ENV: 'development', WEBHOOK_ERROR_DEV: 'https://hook.test' });
  });
  afterEach(() => void jest.useRealTimers());

  const reports = () => jest.mocked(api.post).mock.calls.map(([, body]) => body);

  type Options = Partial<Parameters<typeof modalSagaRecall<number, unknown>>[0]>;

  function attempt(outcomes: (ApiResponse | Failure)[], options: Options = {}) {
    const times: number[] = [];
    const start = Date.now();
    const apiCall = jest.fn(async () => {
      times.push(Date.now() - start);
      // The last outcome repeats once the list is used up. With one outcome and three attempts the
      // index is 0 each time; with two outcomes it is 0, then 1.
      const outcome = outcomes[Math.min(times.length, outcomes.length) - 1]!;
      // An outcome with a `url` is a reply from the server, and one without is thrown like a
      // failed call. Thrown failures are reported bare, replies inside `response`.
      if (!('url' in outcome)) throw outcome;
      return outcome as ApiResponse;
    });
    const heard: string[] = [];
    void modalSagaRecall<number, unknown>({
      apiCall,
      dataPassingApi: 5,
      onSuccess: ({ data }) => heard.push(`success ${JSON.stringify(data)}`),
      onFail: (failure) => heard.push(`fail ${JSON.stringify(failure)}`),
      ...options,
    });
    return { heard, times, apiCall };
  }

  // One retry is the default, which gives attempts at 0 and 1000 ms; `numberOfRecall: 2` adds one
  // at 2000 ms. Statuses are compared strictly, so the lists name both 500 and `'500'`. The token
  // is masked in the report only: `onFail` still gets it.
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
      'fails with the last reply',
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
      'sends no report when reports are off',
      [{ status: 500 }],
      { isAutoReport: false, numberOfRecall: 2 },
      { times: [0, 1000, 2000], heard: 'fail {"status":500}', reports: [] },
    ],
    [
      "isn't retried on a status that is not listed",
      [{ status: 401 }],
      { catchOnlyStatus: [500, '500'] },
      { times: [0], heard: 'fail {"status":401}', reports: [] },
    ],
    [
      'is retried on a listed status',
      [{ status: '500' }],
      { catchOnlyStatus: [500, '500'] },
      { times: [0, 1000], heard: 'fail {"status":"500"}', reports: ['[FE]: {"status":"500"}'] },
    ],
    [
      "isn't retried after a forced sign-out",
      [{ status: 448 }],
      {},
      { times: [0], heard: 'fail {"status":448}', reports: [] },
    ],
    [
      "isn't retried after any other sign-out",
      [{ problem: 'SESSION_ENDED' }],
      {},
      { times: [0], heard: 'fail {"problem":"SESSION_ENDED"}', reports: [] },
    ],
  ])('%s', async (_, outcomes, options, expected) => {
    const { heard, times, apiCall } = attempt(outcomes, options);
    // This is well past the last expected attempt at 2000 ms, so a surplus retry would show up in
    // `times`.
    await jest.advanceTimersByTimeAsync(5000);
    expect(times).toEqual(expected.times);
    expect(heard).toEqual([expected.heard]);
    expect(reports()).toEqual(expected.reports.map((text) => ({ text })));
    expect(apiCall).toHaveBeenCalledWith(5);
  });

  it('is never sent again once the server has accepted it, even if `onSuccess` throws an error', async () => {
    const { heard, times } = attempt([reply(1)], {
      // The error comes after an `await`, so it is caught only because `modalSagaRecall` waits for
      // the promise that `onSuccess` returns.
      async onSuccess() {
        await Promise.resolve();
        throw new Error('broken');
      },
    });
    await jest.advanceTimersByTimeAsync(5000);
    expect(times).toEqual([0]);
    expect(heard).toEqual(['fail {"cause":"Error: broken"}']);
    expect(reports()).toHaveLength(1);
    expect(JSON.stringify(reports())).toContain('Error: broken');
  });

  it('runs `keep` for the reply that succeeds, and passes on what `give` returns', async () => {
    // The first attempt takes the refusal and the retry, 1000 ms later, takes the 4. `give` then
    // wraps it, so the screen hears `[4]` while `keep` gets the plain 4.
    const outcomes = [reply(0, 500), reply(4)];
    const { ask, types, note } = open();
    const load = request('LOAD', {
      send: async (_data: number) => outcomes.shift()!,
      retry: insist(),
      keep: (data) => note(`KEPT ${data}`),
      give: ({ data }) => [data],
    });
    const heard = ask(load);
    await jest.advanceTimersByTimeAsync(1000);
    expect(heard).toEqual(['success [4]']);
    expect(types.at(-1)).toBe('KEPT 4');
  });

  it('is neither sent again nor reported once a newer one has replaced it', async () => {
    const sent: number[] = [];
    const { ask } = open();
    const load = request('LOAD', {
      send: async (data: number) => {
        sent.push(data);
        return reply(data, data > 1 ? 200 : 500);
      },
      retry: insist(),
    });
    const heard = [ask(load, { data: 1 })];
    // The first request has failed at 0 ms and would be sent again at 1000 ms. The second replaces
    // it at 500 ms, so when its wait ends it finds itself replaced and gives up. Its late failure
    // isn't logged, because `replaced` was already its one answer.
    await jest.advanceTimersByTimeAsync(500);
    heard.push(ask(load, { data: 2 }));
    await jest.advanceTimersByTimeAsync(5000);
    expect(heard).toEqual([['replaced'], ['success 2']]);
    expect(sent).toEqual([1, 2]);
    expect(reports()).toEqual([]);
  });
});
