/*
 * Checks what happens after a request fails: the lesson is requested again after one second, and a
 * failed save is repeated although a newer one has been sent. `serveFailure` and `serve` line up
 * the answers in the order of the requests, and fake timers make the delay exact.
 */
import { requestSavePronounQAResult } from '#/features/study/phrase-steps/requests';
import { requestSavePronounResult } from '#/features/study/scored-steps/requests';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

import { study } from './feature';
import { requestLessonDetail, requestSaveResult } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([study]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(transmit).mockReset();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});
afterEach(() => jest.useRealTimers());

it('retries a failed request after a second, and stores the survey for the end of the lesson', async () => {
  serveFailure();
  serve({ feedback_data: { title: 'Bạn thấy sao?' } });
  const lesson = ask(requestLessonDetail, { lesson_id: 101, learn_type: 'EXTEND' });
  // At 999 ms there is still one request. The next millisecond lets the second one go, which pins
  // the delay to one second.
  await jest.advanceTimersByTimeAsync(999);
  expect(sent()).toHaveLength(1);
  await jest.advanceTimersByTimeAsync(1);
  await lesson;
  expect(lastSent().query).toMatchObject({ lesson_id: '101', learn_type: 'EXTEND' });
  expect(store.getState().gym.feedback_data).toEqual({ title: 'Bạn thấy sao?' });
});

it.each([requestSaveResult, requestSavePronounResult, requestSavePronounQAResult])(
  'sends a failed $type again, even if there is a newer one',
  async (save) => {
    serveFailure();
    serve();
    serve();
    for (const lesson_detail_id of [1, 2]) {
      store.dispatch(save({ data: { lesson_detail_id, result: {}, is_right_answer: true } }));
    }
    await jest.advanceTimersByTimeAsync(1000);
    // Save 1 fails, save 2 goes out meanwhile, and the retry sends 1 again. A newer save must not
    // replace an older one, because each holds the result of another step.
    expect(sent().map(({ body }) => body.lesson_detail_id)).toEqual([1, 2, 1]);
  },
);
