/*
 * Runs the talk screen through its route, with the toasts and the transport mocked and the clock
 * driven by fake timers. A case serves an opening reply and, where the talk reaches its goodbye, a
 * queue of replies to the requests for a verdict. It then compares the toasts, the navigation
 * stack that is left and the calls of the two callbacks.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { showError } from '#/components/toasts/toast-facade';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { micPermissionReducer } from '#/media/microphone/slice';
import { transmit } from '#/services/http/transport';
import { push } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import RiveAITalkingScreen from './RiveAITalkingScreen';

jest.mock('#/components/toasts/toast-facade');
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const FAILED = { title: 'Có chút sự cố rồi, chúng mình đang xử lý rồi nha 😢😢😭', time: 4000 };
const goodbye = {
  conversation_id: 5,
  messages: [{ content: 'Hi!' }, { content: 'Bye!', is_finish_message: true }],
};

const [onNext, onBack] = [jest.fn(), jest.fn()];
/** The server's replies to the requests for a verdict, in order. */
let summaries: object[];

/**
 * Tells requests apart by address: those for the verdict take the next entry of `summaries`, and
 * the others get `opening`. The HTTP status stays 200, because a failure such as `{ status: 500 }`
 * is part of the reply's body.
 */
function serve(opening: object) {
  jest.mocked(transmit).mockImplementation(async ({ url }) => {
    const data = url.includes('role_play_summary') ? summaries.shift() : opening;
    return { status: 200, data, headers: {} };
  });
}

/**
 * Stops 100 ms before the loading time of 3000 ms ends, so that a case can check the talk while it
 * is still covered.
 */
async function open(opening: object) {
  serve(opening);
  renderRoute('RIVE_AI_TALKING', RiveAITalkingScreen, { data: { id: 3 }, onNext, onBack });
  await wait(2900);
}

beforeAll(() =>
  startStore([{ slices: { ...flagSlices, micPermission: micPermissionReducer } }, learnFeed]),
);
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  summaries = [];
});
afterEach(() => jest.useRealTimers());

it('reports the verdict and closes after the goodbye, even if the first request for the verdict fails', async () => {
  summaries = [{ status: 500 }, { status: 200, data: { choice_result: 1 } }];
  let stackThen: unknown;
  // Records the stack at the moment of the call, which shows that the screen has closed before
  // `onNext` runs.
  onNext.mockImplementationOnce(() => (stackThen = stack()));
  await open({ status: 200, data: goodbye });
  expect(screen.queryByText('Hi! Bye!')).toBeNull();
  await wait(200);
  expect(screen.getByText('Hi! Bye!')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Ghi âm' })).toBeNull();
  // The loading screen goes at about 3000 ms, and the goodbye stays for 3000 ms more. The clock is
  // now at 5700 ms, so the verdict is still held back, although the second request for it was sent
  // at about 4000 ms. At 6200 ms it is passed on.
  await wait(2600);
  expect(onNext).not.toHaveBeenCalled();
  await wait(500);
  expect(onNext.mock.calls).toEqual([[1]]);
  expect(stackThen).toEqual(['BOTTOM_TAB']);
  expect(onBack).not.toHaveBeenCalled();
  expect(showError).not.toHaveBeenCalled();
});

it('stays open if no verdict arrives, so that the learner can request it again or leave', async () => {
  // Two replies for each attempt: one for the first request and one for its repetition after 1000
  // ms. One toast follows each pair.
  summaries = Array(4).fill({ status: 500 });
  await open({ status: 200, data: goodbye });
  await wait(2000);
  expect(jest.mocked(showError).mock.calls).toEqual([[FAILED]]);
  fireEvent.press(screen.getByRole('button', { name: 'Thử lại' }));
  await wait(2000);
  expect(jest.mocked(showError).mock.calls).toEqual([[FAILED], [FAILED]]);
  expect(summaries).toEqual([]);
  const close = screen.getByRole('button', { name: 'Đóng' });
  fireEvent.press(close);
  fireEvent.press(close);
  await wait(1000);
  expect(stack()).toEqual(['BOTTOM_TAB']);
  expect(onBack).toHaveBeenCalledTimes(1);
  expect(onNext).not.toHaveBeenCalled();
});

it.each([
  [{ status: 201, message: 'Hết lượt' }, { title: 'Hết lượt' }],
  [{ status: 429, data: goodbye }, FAILED],
])("shows an error and closes if the server's first reply is %j", async (opening, toast) => {
  await open(opening);
  expect(jest.mocked(showError).mock.calls).toEqual([[toast]]);
  expect(stack()).toEqual(['BOTTOM_TAB']);
  expect([onNext, onBack].flatMap(({ mock }) => mock.calls)).toEqual([]);
});

it("closes only the talk, not a screen in front of it, if the talk can't be opened", async () => {
  serve({ status: 500 });
  renderRoute('RIVE_AI_TALKING', RiveAITalkingScreen, { data: { id: 3 }, onNext, onBack });
  act(() => push('SETTING_SCREEN'));
  await wait(2900);
  expect(stack()).toEqual(['BOTTOM_TAB', 'SETTING_SCREEN']);
});
