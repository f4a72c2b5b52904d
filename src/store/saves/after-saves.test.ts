/*
 * Checks the order and the number of requests when progress is requested while saves are unsent or
 * the server is away. The transport is mocked, so a test queues the server's answers first, in the
 * order in which the requests will use them, then moves the fake clock and compares the paths
 * sent. Whatever a test leaves unsent is tried again by `sendUnsent`, called directly or through a
 * later request.
 */
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';

import { flagSlices } from '../flags';
import { startStore, store } from '../store';
import { afterSaves } from './after-saves';
import { earning, listenToLateEarnings } from './earning';
import { progressRequest } from './save-progress';
import { sendUnsent } from './sending';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => {
  jest.useFakeTimers();
  // A reset, unlike a clear, also drops queued answers that a test didn't use, which the next test
  // would otherwise receive.
  jest.mocked(transmit).mockReset();
  // Each test has a learner of its own, so that it doesn't wait for the saves of the test before.
  Object.assign(GlobalVariable, { accessToken: expect.getState().currentTestName, deviceId: 'd1' });
});
afterEach(() => jest.useRealTimers());

const paths = () => sent().map(({ what }) => what.split('/').at(-1));

it('waits for unsent saves before it requests progress, but not long if a save gets no reply', async () => {
  const save = progressRequest('SAVE', (id: number) => api.post('save', { id }));
  const getPoints = afterSaves((turn: number) => api.get('points', { turn }));

  let accept = () => {};
  jest.mocked(transmit).mockReturnValueOnce(
    new Promise((resolve) => {
      // The promise runs this function at once, so `accept` is the real one before the save is
      // dispatched.
      accept = () => resolve({ status: 200, data: { status: 200 }, headers: {} });
    }),
  );
  store.dispatch(save({ data: 1 }));
  serve(80);
  // Not awaited yet: it can't finish before `accept` is called, so waiting here would hang the
  // test.
  const points = getPoints(7);
  await jest.advanceTimersByTimeAsync(500);
  expect(paths()).toEqual(['save']);
  accept();
  expect(await points).toMatchObject({ data: 80 });

  jest.mocked(transmit).mockReturnValueOnce(new Promise(() => {}));
  store.dispatch(save({ data: 2 }));
  serve(90);
  void getPoints(7);
  // This save never gets its reply. Five seconds are more than the wait allowed for saves, so the
  // second `points` goes out regardless.
  await jest.advanceTimersByTimeAsync(5000);
  expect(paths()).toEqual(['save', 'points', 'save', 'points']);
});

describe('a request that earns something', () => {
  const getPoints = earning('POINTS', (turn: number) => api.get('points', { turn }));
  // Turns a rejection into a value, so that failures can be compared like replies and none is left
  // unhandled.
  const ask = (turn: number) => getPoints(turn).catch((failure: object) => failure);

  it('is sent only once when the server is back, even if a screen has requested it twice', async () => {
    for (const _ of [1, 2, 3, 4]) serveFailure(503);
    const first = ask(1);
    await jest.advanceTimersByTimeAsync(1000);
    expect(await first).toMatchObject({ problem: 'SERVER_AWAY' });
    const second = ask(1);
    await jest.advanceTimersByTimeAsync(1000);
    await second;
    serve(20);
    await sendUnsent();
    await sendUnsent();
    // The four failed tries and one that got through. The second `sendUnsent` found nothing left
    // to send.
    expect(paths()).toHaveLength(5);
  });

  it('follows the results that are still unsent, each time it is tried', async () => {
    const save = progressRequest('SAVE_ANSWER', (id: number) => api.post('answer', { id }));
    for (const _ of [1, 2, 3, 4]) serveFailure(503);
    store.dispatch(save({ data: 1 }));
    await jest.advanceTimersByTimeAsync(1000);
    serve();
    serve(20);
    const points = ask(3);
    await jest.advanceTimersByTimeAsync(1000);
    expect(await points).toMatchObject({ problem: 'SERVER_AWAY' });
    expect(await ask(3)).toMatchObject({ data: 20 });
    // All four failures fall on the save, so `points` isn't sent at all during the first `ask(3)`,
    // which fails with it. Only after the fifth `answer` is accepted does `points` follow.
    expect(paths()).toEqual(['answer', 'answer', 'answer', 'answer', 'answer', 'points']);
  });

  it('answers the next press if its reply came in the background, and is sent only once', async () => {
    serveFailure(503);
    serveFailure(503);
    const onLate = jest.fn();
    const stop = listenToLateEarnings(onLate);
    const first = ask(4);
    await jest.advanceTimersByTimeAsync(1000);
    await first;
    expect(onLate).not.toHaveBeenCalled();
    serve(20);
    await sendUnsent();
    stop();
    expect(onLate).toHaveBeenCalledTimes(1);
    expect(await ask(4)).toMatchObject({ data: 20 });
    // Two failed tries and the one in the background: the last `ask(4)` got its 20 without a new
    // request.
    expect(paths()).toHaveLength(3);
  });

  // The status in the body decides, whatever the HTTP status: a refusal is final, unlike a 503,
  // which leaves the request to be sent later.
  it.each([
    ['status 201 in an HTTP 200 reply', () => serve(undefined, { status: 201 })],
    ['status 201 in an HTTP 400 reply', () => serveFailure(400, { status: 201 })],
  ])("isn't sent again once the server has refused it with %s", async (_, refuse) => {
    refuse();
    expect(await ask(2)).toMatchObject({ status: 201 });
    await sendUnsent();
    expect(paths()).toEqual(['points']);
  });
});
