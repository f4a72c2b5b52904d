/*
 * Runs the goal screen in a test route with a real store, a faked transport and fake timers. Each
 * test picks a goal by its text, drags the knob with simulated gestures, and then checks the
 * texts, the requests, the navigation stack and the calls of `onNext`. The waits matter, because
 * they let the timers of the swipe box and the answers of the server come through.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { retention } from '#/features/course/retention/feature';
import { fetchSummarySuccess } from '#/features/course/retention/store/actions';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';
import { ratioW } from '#/theme/scale';

import SetGoalIntroScreen from './SetGoalIntroScreen';

// Jest lifts this call above the imports, so the modules loaded there already get the fake.
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const onNext = jest.fn();
/**
 * Two goals with three descriptions each, because the promise takes three swipes. The numbered
 * texts show which swipe the box is at.
 */
const target = [3, 5].map((days) => ({
  text: `${days} days`,
  submit_text: `days_${days}`,
  sliding_description: [1, 2, 3].map((time) => ({
    pending: `Swipe ${time}`,
    complete: `Done ${time}`,
  })),
}));
/** How far the knob can move: the track's length without the knob and the gaps beside it. */
const WAY = ratioW(295 - 60 - 2 * 8);

/**
 * Drags the knob by `way` points and lets go. The distance is measured from the position of the
 * BEGAN event, so the value of START has no effect.
 */
async function swipe(way: number) {
  const START = 40;
  act(() =>
    fireGestureHandler(getByGestureTestId('swipe'), [
      { state: State.BEGAN, absoluteX: START },
      { state: State.ACTIVE, absoluteX: START },
      { state: State.ACTIVE, absoluteX: START + way },
      { state: State.END, absoluteX: START + way },
    ]),
  );
  await wait();
}

/**
 * The choice is saved on the server, so the promise appears only after the wait, and only if an
 * answer has been prepared.
 */
async function pick(goal: string) {
  fireEvent.press(screen.getByText(goal));
  await wait(500);
}

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, retention]));
beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(transmit).mockReset();
  // The summary must be in the store before the screen is rendered, or there would be no goals to
  // choose from.
  store.dispatch(
    fetchSummarySuccess({
      returnGoal: { title: 'Set a goal', repeating_title: 'Promise', target },
    }),
  );
  serve();
  renderRoute('SET_GOAL_SCREEN', SetGoalIntroScreen, { onNext });
  // As long as the timeline that brings in the card.
  await wait(3000);
});
afterEach(() => jest.useRealTimers());

it.each([
  ['offers reminders after three swipes', false],
  ['leads on after three swipes if notifications are already allowed', true],
])('%s', async (_, isAllowed) => {
  GlobalVariable.isGrantPermissionNoti = isAllowed;
  serve();
  await pick('5 days');
  expect(lastSent().body).toMatchObject({ screen_type: 'RETURN_GOAL', goal: 'days_5' });
  expect(screen.getByText('Promise')).toBeOnTheScreen();

  // A drag of exactly WAY doesn't count, because the knob's check asks for more than WAY. One
  // point further completes the swipe.
  await swipe(WAY);
  expect(screen.getByText('Swipe 1')).toBeOnTheScreen();
  for (const time of [1, 2, 3]) {
    await swipe(WAY + 1);
    expect(screen.getByText(`Done ${time}`)).toBeOnTheScreen();
    await wait(1000);
  }
  // The count is now 3, but the index of the texts is capped at 2, so the third text remains while
  // the box waits another second before it leaves.
  expect(screen.getByText('Done 3')).toBeOnTheScreen();
  expect(stack()).toEqual(['BOTTOM_TAB', 'SET_GOAL_SCREEN']);

  await wait(1000);
  expect(onNext).toHaveBeenCalledTimes(isAllowed ? 1 : 0);
  if (isAllowed) return;
  // The reminder screen has replaced this one and has received the same `onNext`.
  expect(stack()).toEqual(['BOTTOM_TAB', 'RENTENTION_NOTIFICATION_SCREEN']);
  expect(frontParams()).toEqual({ onNext });
});

it('goes back from the promise to the choice of a goal, and closes only from there', async () => {
  serve();
  await pick('5 days');
  await swipe(WAY + 1);
  await wait(1000);
  fireEvent.press(screen.getByLabelText('Chọn lại'));
  await wait(3000);
  expect(onNext).not.toHaveBeenCalled();

  serve();
  await pick('3 days');
  // One swipe had counted before the return to the choices. The box was unmounted there, so the
  // promise starts again from the first swipe.
  expect(screen.getByText('Swipe 1')).toBeOnTheScreen();
  fireEvent.press(screen.getByLabelText('Chọn lại'));
  await wait(500);
  fireEvent.press(screen.getByLabelText('Đóng'));
  expect(onNext).toHaveBeenCalledTimes(1);
});

it('saves the last choice of a goal after a slow one, behind the promise, and closes if that fails', async () => {
  let answer = () => {};
  // Holds back the answer to the first choice until `answer` is called, so that the second choice
  // is made in the meantime.
  jest.mocked(transmit).mockReturnValueOnce(
    new Promise((resolve) => {
      answer = () => resolve({ status: 200, data: { status: 200 }, headers: {} });
    }),
  );
  await pick('3 days');
  await pick('5 days');
  serveFailure();
  serveFailure();
  answer();
  await wait(500);
  // The first goal's success opens the promise, although the second goal is still being saved.
  expect(screen.getByText('Swipe 1')).toBeOnTheScreen();
  expect(lastSent().body).toMatchObject({ goal: 'days_5' });
  await wait(1000);
  expect(sent()).toHaveLength(4);
  expect(stack()).toEqual(['BOTTOM_TAB']);
  // A failed save goes back instead of leading on.
  expect(onNext).not.toHaveBeenCalled();
});
