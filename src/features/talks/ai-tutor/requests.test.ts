/*
 * Tests the tutor's requests through the real store and HTTP client, with only the transport,
 * problem reports and tracking mocked. A test queues a reply, sends a request with `ask` or a
 * dispatch, and then checks the result or what was sent. The cases cover replies, slow answers,
 * search typing and the choice of summary address.
 */
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, sent, serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { trackingError } from '#/services/tracking';
import { ask } from '#/store/ask';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { conversationSummary } from './result/requests';
import { requestGetListSearchQuibo } from './search/requests';
import { sendChatFreeTalk, sendChatUserFreeTalk } from './talks/requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/problems');
jest.mock('#/services/tracking');

beforeAll(() => startStore([{ slices: flagSlices }]));
// The token and the mocked transport are shared by all the tests, and the summary test changes the
// token, so both are set afresh each time.
beforeEach(() => {
  jest.mocked(transmit).mockReset();
  GlobalVariable.deviceId = 'phone';
  GlobalVariable.accessToken = 'token';
});
// Runs even if a test fails halfway, so fake timers don't leak into the next one.
afterEach(() => jest.useRealTimers());

// 429 is in the list because that status must reach the caller as a reply, not as a rejection.
it.each([200, 201, 429])(
  'returns the status, message and data when the tutor replies with status %d',
  async (status) => {
    serve({ messages: [] }, { status, message: 'Chưa đủ câu' });
    const reply = await ask(sendChatFreeTalk, { message_id: 7 });
    expect(reply).toMatchObject({ status, message: 'Chưa đủ câu', data: { messages: [] } });
  },
);

// In the first case `messages` isn't a list. In the second it is, but its item isn't an object.
it.each([{ messages: 'hello' }, { messages: ['hello'] }])(
  'rejects the malformed reply %j',
  async (data) => {
    serve(data);
    await expect(ask(sendChatFreeTalk, {})).rejects.toHaveProperty('cause');
  },
);

it('reports an answer that took more than five seconds, and still returns it', async () => {
  jest.useFakeTimers();
  const send = async (ms: number) => {
    const reply = { status: 200, data: { status: 200 }, headers: {} };
    jest
      .mocked(transmit)
      .mockImplementationOnce(() => new Promise((done) => setTimeout(done, ms, reply)));
    // Not awaited yet, because the reply arrives only when the fake clock is moved on the next
    // line.
    const answer = ask(sendChatUserFreeTalk, {});
    await jest.advanceTimersByTimeAsync(ms);
    return answer;
  };
  // Pins the limit: exactly 5000 ms isn't reported, and 5001 ms is.
  await send(5000);
  expect(trackingError).not.toHaveBeenCalled();
  await expect(send(5001)).resolves.toMatchObject({ status: 200 });
  expect(trackingError).toHaveBeenCalledWith({
    error_type: 'sentence_response_timeout',
    time_response: '5001',
  });
});

it('sends one search for a burst of typing, with the keyword escaped', async () => {
  jest.useFakeTimers();
  serve({ topics: [] });
  const replaced = jest.fn();
  // The last keyword has a leading space, a double space and a decomposed accent, while the
  // expected query has none of these. `_` and `%` must arrive as %5F and %25.
  for (const keyword of ['5', '50', ' 50_%  phở'.normalize('NFD')]) {
    const data = { keyword, group_id: 3 };
    store.dispatch(requestGetListSearchQuibo({ data, onReplaced: replaced }));
    await jest.advanceTimersByTimeAsync(200);
  }
  await jest.advanceTimersByTimeAsync(300);
  // Three dispatches, 200 ms apart, give one request. The two replaced callbacks belong to "5" and
  // "50".
  expect([sent().length, replaced.mock.calls.length]).toEqual([1, 2]);
  expect(lastSent().query).toMatchObject({
    keyword: '50%5F%25 phở',
    group_id: '3',
    device_id: 'phone',
  });
});

// The token decides between GET and the open POST address, and the flag decides which section of
// the API is asked.
it.each([
  ['token', false, 'GET /kivo/api/v1/ai_conversation/summary'],
  ['token', true, 'GET /kivo/api/v1/gpt_personalization/summary'],
  ['', false, 'POST /kivo/api/v1/kivo-open/ai_conversation/summary'],
  ['', true, 'POST /kivo/api/v1/kivo-open/gpt_personalization/summary'],
])(
  'with the access token "%s" and fromCreateSituation %j, requests the summary with %s',
  async (token, own, what) => {
    GlobalVariable.accessToken = token;
    serve({});
    await ask(conversationSummary, { conversation_id: 5, fromCreateSituation: own });
    const { query, body = {}, ...request } = lastSent();
    expect(request.what).toBe(what);
    // The id travels in the query of a GET and in the body of a POST. `String` makes the check
    // independent of whether the body holds a number.
    expect(token ? query.conversation_id : String(body.conversation_id)).toBe('5');
  },
);
