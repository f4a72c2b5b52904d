/*
 * Tests the loading screen on a real navigation stack, with the transport mocked and time under
 * the tests' control. Each test sets the server's answer, opens the screen, and then checks the
 * stack and who was told of an error. The cases cover a created conversation, refusals and
 * failures, the daily limit, and a screen that is covered or closed while the talk is pending.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { popupMotivationRef } from '#/components/overlay-refs';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { monitoring } from '#/services/monitoring';
import { goBack, navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import SituationLoadingScreen from './SituationLoadingScreen';

// Jest moves these two calls above the imports, so the screen's own imports get the mocks as well.
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');

const LOADING = SCREEN_NAME.SITUATION_LOADING_SCREEN;
const TALK = SCREEN_NAME.AI_TALKING_USER_SCREEN;

/**
 * The spaces around "Đầu bếp" are deliberate: comparisons with `own` also check that texts are
 * sent and passed on untrimmed.
 */
const own = {
  topic_id: null,
  is_default_topic: false,
  user_character: ' Đầu bếp ',
  ai_character: 'Khách',
  ai_character_gender: 'FEMALE',
  situation: 'Phở mặn',
  popup: [],
};
const onGoback = jest.fn();
const addError = jest.spyOn(monitoring, 'addError');

/**
 * Opens the screen as the form does, with `onGoback`, and lets the served reply arrive.
 */
async function open() {
  renderRoute(LOADING, SituationLoadingScreen, { ...own, onGoback });
  await wait();
}

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  // `clearAllMocks` forgets calls but keeps implementations. The reset also drops the
  // implementation, so one test's answer can't reach the next.
  jest.mocked(transmit).mockReset();
});
afterEach(() => jest.useRealTimers());

// In the first row the server's text is empty, so the learner's own must be used. In the second
// the server's text wins.
it.each([
  ['', 'Phở mặn'],
  ['Khách chê phở mặn', 'Khách chê phở mặn'],
])(
  'when the learner wrote "Phở mặn" and the server returns "%s", opens the talk with "%s"',
  async (situation, shown) => {
    serve({ conversation_id: 4, situation });
    await open();
    expect(sent()).toMatchObject([{ what: expect.stringMatching(/^POST/), body: own }]);
    // `onGoback` is a function for the app's own use and must not be in the request.
    expect(sent()[0]?.body).not.toHaveProperty('onGoback');
    // After 900 ms the loading screen is still in front. The next 100 complete the second that the
    // screen waits, and the talk then replaces it, so going back can't lead to the loading screen.
    await wait(900);
    expect(stack()).toEqual(['BOTTOM_TAB', LOADING]);
    await wait(100);
    expect(stack()).toEqual(['BOTTOM_TAB', TALK]);
    expect(frontParams()).toMatchObject({ ...own, conversation_id: 4, situation: shown });
  },
);

// The last column says who tells the learner: "form" means through `onGoback`, "toast" means by
// the loading screen. Exactly one of them may do so.
it.each([
  ['a refusal', () => serve(undefined, { status: 201, message: 'Không được' }), 201, 'form'],
  ['a failure', () => serveFailure(500, { message: 'Không được' }), 500, 'toast'],
  ['a successful reply without a conversation', () => serve(), 200, 'toast'],
])(
  'goes back to the form after %s, and reports the error once',
  async (_, answerIt, error_code, told) => {
    answerIt();
    await open();
    expect(stack()).toEqual(['BOTTOM_TAB']);
    expect(onGoback.mock.calls).toEqual(told === 'form' ? [['Không được']] : []);
    expect(showError).toHaveBeenCalledTimes(told === 'toast' ? 1 : 0);
    expect(addError).toHaveBeenCalledTimes(1);
    expect(addError.mock.calls[0]?.[1]).toMatchObject({ error_code });
  },
);

// Without `onGoback` nobody else would show the reason, so the loading screen must.
it("shows the server's reason if it refuses a situation that others liked", async () => {
  serve(undefined, { status: 201, message: 'Không được' });
  renderRoute(LOADING, SituationLoadingScreen, own);
  await wait();
  expect(stack()).toEqual(['BOTTOM_TAB']);
  expect(showError).toHaveBeenCalledWith({ title: 'Không được' });
});

it("shows a popup, but no error, when the learner can't make up more situations today", async () => {
  const onShow = jest.fn();
  popupMotivationRef({ onShow, setData: () => {} });
  serve({ title: 'Hết lượt', content: 'Mai nhé', button: 'Vâng' }, { status: 408 });
  await open();
  const texts = { title: 'Hết lượt', description: 'Mai nhé', button: 'Vâng' };
  expect(onShow.mock.calls).toEqual([[{ ...texts, onPress: expect.any(Function) }]]);
  // The screen stays until the popup's button is pressed.
  expect(stack()).toEqual(['BOTTOM_TAB', LOADING]);
  act(() => onShow.mock.calls[0][0].onPress());
  expect(stack()).toEqual(['BOTTOM_TAB']);
  expect(addError).not.toHaveBeenCalled();
});

it('waits while another screen covers it, and opens no talk after "Đóng" was pressed', async () => {
  serve({ conversation_id: 4 });
  await open();
  await wait(500);
  act(() => navigate('FINISH_PLAN_SCREEN'));
  await wait(2000);
  expect(stack()).toEqual(['BOTTOM_TAB', LOADING, 'FINISH_PLAN_SCREEN']);
  // The wait starts afresh on return. Had the first 500 ms counted, the talk would have opened
  // within these 900 and there would be no button to press.
  act(goBack);
  await wait(900);
  fireEvent.press(screen.getByRole('button', { name: 'Đóng' }));
  await wait(2000);
  expect(stack()).toEqual(['BOTTOM_TAB']);
});
