import { act, fireEvent, screen } from '@testing-library/react-native';
import { Button } from 'react-native';

import { hideLoading, showLoading } from '#/components/loaders/loading-facade';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { removeWindow, showWindow } from '#/components/windows/window-stack';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { endSession } from '#/services/http/session';
import { transmit } from '#/services/http/transport';
import { navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { retention } from './feature';
import { useGoHome, useGoRetentionFlow } from './hand-over';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/loaders/loading-facade');

const FINISH = 'FINISH_LEARNING_SCREEN';
const onNext = jest.fn();

function Finish() {
  const { goToRetentionFlow } = useGoRetentionFlow();
  const { onGoHome } = useGoHome();
  return (
    <>
      <Button title="flow" onPress={() => goToRetentionFlow(onNext)} />
      <Button title="flow alone" onPress={() => goToRetentionFlow()} />
      <Button title="flow, then home" onPress={() => goToRetentionFlow(onGoHome)} />
      <Button title="home" onPress={onGoHome} />
    </>
  );
}

async function press(title: string) {
  fireEvent.press(screen.getByText(title));
  await wait();
}

function serveSummary(...types: string[]) {
  serve();
  serve({ screens: types.map((type) => ({ type, data: {} })) });
}

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, retention]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockReset();
  onNext.mockReset();
  renderRoute(FINISH, Finish);
});
afterEach(() => {
  jest.useRealTimers();
  // Every loader that was shown has been hidden again.
  const showing = jest.mocked(showLoading).mock.calls.length;
  expect(hideLoading).toHaveBeenCalledTimes(showing);
});

describe('the way into the return flow', () => {
  it.each([
    [['DAILY_RETENTION_SUMMARY', 'SPEAK_SUMMARY'], 'OPEN_MOUTH_SCREEN'],
    [['WEEKLY_RETENTION_SUMMARY', 'DAILY_RETENTION_SUMMARY'], 'STUDY_TIME_COUNTER_SCREEN'],
    [['RETENTION_SUMMARY_BOTTLE', 'WEEKLY_RETENTION_SUMMARY'], 'SET_GOAL_SCREEN'],
    [['RETURN_GOAL', 'RETENTION_SUMMARY_BOTTLE'], 'WAVE_SCREEN'],
  ])('opens the first screen that has a record: for %j it is %s', async (types, first) => {
    serveSummary(...types);
    await press('flow');
    expect(stack()).toEqual(['BOTTOM_TAB', first]);
    expect(frontParams()).toEqual({ onNext });
    expect(onNext).not.toHaveBeenCalled();
  });

  it('waits while a window is open, and continues once it has closed', async () => {
    serveSummary('SPEAK_SUMMARY');
    fireEvent.press(screen.getByText('flow'));
    act(() => showWindow('sheet', { isVisible: true, children: null }));
    await wait();
    expect(stack()).toEqual(['BOTTOM_TAB', FINISH]);
    act(() => removeWindow('sheet'));
    await wait();
    expect(stack()).toEqual(['BOTTOM_TAB', 'OPEN_MOUTH_SCREEN']);
  });

  it('runs `onNext` if the flow has nothing to show, or goes back if there is no `onNext`', async () => {
    serveSummary('RETURN_GOAL', 'RETENTION_EMOTION');
    await press('flow');
    expect(onNext.mock.calls).toEqual([[]]);

    serveSummary();
    await press('flow alone');
    expect(stack()).toEqual(['BOTTOM_TAB']);
  });

  it('skips the summary and runs `onNext` when the server refuses the end of the lesson', async () => {
    serve(undefined, { status: 400 });
    await press('flow');
    expect(sent()).toHaveLength(1);
    expect(onNext.mock.calls).toMatchObject([[{ status: 400 }]]);
  });

  it('ends at home if `onGoHome` was passed as `onNext`', async () => {
    serveSummary('SPEAK_SUMMARY');
    await press('flow, then home');
    serve({ is_completed_on_board: true });
    (frontParams() as { onNext: () => void }).onNext();
    await wait();
    expect(stack()).toEqual(['BOTTOM_TAB']);
  });
});

describe('the way home', () => {
  it.each([
    [{ is_completed_on_board: true, communicate_onboard_ab_type: 'B' }, ['BOTTOM_TAB']],
    [{ communicate_onboard_ab_type: 'B' }, ['QUESTION_START_SCREEN']],
    [{}, ['NAME_INPUT']],
    [null, ['BOTTOM_TAB']],
    ['a failure', ['BOTTOM_TAB']],
  ])('after the reply %j leads to %j', async (level, routes) => {
    if (level === 'a failure') serveFailure();
    else serve(level);
    await press('home');
    expect(stack()).toEqual(routes);
  });
});

it('continues without the server after ten seconds, and ignores its late replies', async () => {
  const answers: (() => void)[] = [];
  jest.mocked(transmit).mockImplementation(
    () =>
      new Promise((resolve) => {
        const data = { levels: [{ id: 9 }], screens: [{ type: 'SPEAK_SUMMARY', data: {} }] };
        answers.push(() => resolve({ status: 200, data: { status: 200, data }, headers: {} }));
      }),
  );
  const answer = async () => {
    answers.forEach((each) => each());
    await wait();
  };
  await press('flow');
  await wait(10_000);
  expect(onNext).toHaveBeenCalledTimes(1);
  await answer();
  await answer();
  expect(stack()).toEqual(['BOTTOM_TAB', FINISH]);
  expect(onNext).toHaveBeenCalledTimes(1);

  await press('home');
  await wait(10_000);
  expect(stack()).toEqual(['BOTTOM_TAB']);
  await answer();
  expect(store.getState().stage.levels).toEqual([]);
});

describe.each(['flow', 'home'])('a late reply after a press on "%s"', (way) => {
  beforeEach(() => {
    serve({ is_completed_on_board: true });
    serve({ screens: [{ type: 'SPEAK_SUMMARY', data: {} }] });
  });

  it('doesn’t replace a screen that the learner has opened meanwhile', async () => {
    fireEvent.press(screen.getByText(way));
    act(() => navigate('SETTING_SCREEN'));
    await wait();
    expect(stack()).toEqual(['BOTTOM_TAB', FINISH, 'SETTING_SCREEN']);
  });

  it('leads nowhere after a sign-out', async () => {
    fireEvent.press(screen.getByText(way));
    await act(() => endSession(async () => {}));
    await wait();
    expect(stack()).toEqual(['BOTTOM_TAB', FINISH]);
    expect(onNext).not.toHaveBeenCalled();
  });
});
