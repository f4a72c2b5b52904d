import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { retention } from '#/features/course/retention/feature';
import type { RetentionSummary } from '#/features/course/retention/records';
import { fetchSummarySuccess } from '#/features/course/retention/store/actions';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import MouthOpeningCounterScreen from './MouthOpeningCounterScreen';
import StudyTimeCounterScreen from './StudyTimeCounterScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/platform/drawing/animation-player');

const SCREENS = {
  OPEN_MOUTH_SCREEN: MouthOpeningCounterScreen,
  STUDY_TIME_COUNTER_SCREEN: StudyTimeCounterScreen,
} as const;

const onNext = jest.fn();

async function open(
  name: keyof typeof SCREENS,
  summary: Partial<RetentionSummary>,
  params: object = { onNext },
) {
  store.dispatch(fetchSummarySuccess(summary));
  renderRoute(name, SCREENS[name], params);
  await wait();
}

const posted = (path: string) =>
  sent()
    .filter(({ what }) => what.endsWith(path))
    .map(({ body }) => body);

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, retention]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  onNext.mockReset();
  const data = { status: 200, data: { is_completed_on_board: true } };
  jest.mocked(transmit).mockReset().mockResolvedValue({ status: 200, data, headers: {} });
});
afterEach(() => jest.useRealTimers());

describe('the mouth-opening counter', () => {
  const counted = (before: number | undefined, now: number) => ({
    speakSummary: {
      previous_state: before === undefined ? undefined : { speak_count: before },
      current_state: { speak_count: now },
      tracking_data: { lesson: 3 },
    },
  });

  it('counts up from the earlier number, and then leads on once', async () => {
    await open('OPEN_MOUTH_SCREEN', { ...counted(3, 8), returnGoal: {} });
    expect(posted('tracking_screen')).toMatchObject([{ lesson: 3 }]);
    await wait(2900);
    expect(screen.getByText('03')).toBeTruthy();
    await wait(1200);
    expect(screen.getByText('08')).toBeTruthy();
    // The drawing is still playing.
    expect(screen.queryByText('Tiếp tục')).toBeNull();
    await wait(500);

    const button = screen.getByText('Tiếp tục');
    fireEvent.press(button);
    fireEvent.press(button);
    await wait();
    expect(stack()).toEqual(['BOTTOM_TAB', 'SET_GOAL_SCREEN']);
    expect(frontParams()).toEqual({ onNext });
  });

  it('counts up and leads on even if the server sends the numbers as texts', async () => {
    await open('OPEN_MOUTH_SCREEN', counted('3' as never, '14' as never));
    await wait(5000);
    expect(screen.getByText('14')).toBeTruthy();
    fireEvent.press(screen.getByText('Tiếp tục'));
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['without an earlier number', undefined, 5, '05'],
    ['to a lower number, as after midnight', 8, 2, '02'],
    ['from zero to zero', 0, 0, '00'],
  ])('doesn’t count up %s', async (_, before, now, text) => {
    await open('OPEN_MOUTH_SCREEN', counted(before, now));
    expect(screen.getByText(text)).toBeTruthy();
    expect(screen.getByText('lượt mở miệng')).toBeTruthy();
    fireEvent.press(screen.getByText('Tiếp tục'));
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it.each<[(keyof RetentionSummary)[], object, string[]]>([
    [
      ['retentionEmotion', 'dailyRetentionSummary'],
      { onNext },
      ['BOTTOM_TAB', 'STUDY_TIME_COUNTER_SCREEN'],
    ],
    [['retentionSummaryBottle', 'retentionEmotion'], { onNext }, ['RETENTION_EMOTION_SCREEN']],
    [['retentionSummaryBottle'], { onNext }, ['BOTTOM_TAB', 'WAVE_SCREEN']],
    [[], {}, ['BOTTOM_TAB']],
  ])('given the records %j and the parameters %p, leads to %j', async (records, params, routes) => {
    const summary = Object.fromEntries(records.map((record) => [record, {}]));
    await open('OPEN_MOUTH_SCREEN', summary, params);
    fireEvent.press(screen.getByText('Tiếp tục'));
    await wait();
    expect(stack()).toEqual(routes);
    expect(onNext).not.toHaveBeenCalled();
  });
});

describe('the study time counter', () => {
  const talked = (previous: number, current: number) => ({
    previous_cumulative_learn_time: previous,
    current_cumulative_learn_time: current,
    daily_learn_time_target: 10,
  });

  it('shows only the day if its goal isn’t reached', async () => {
    const day = { ...talked(1, 4), description: 'Sắp tới rồi' };
    await open('STUDY_TIME_COUNTER_SCREEN', {
      dailyRetentionSummary: day,
      weeklySummaryBottle: {},
      retentionSummaryBottle: {},
    });
    expect(screen.getByText('Sắp tới rồi')).toBeTruthy();
    await wait(10_000);
    expect(posted('screen_interaction')).toEqual([]);
    fireEvent.press(screen.getByText('Tiếp tục học'));
    expect(stack()).toEqual(['BOTTOM_TAB', 'WAVE_SCREEN']);
  });

  it.each([
    ['reaches the day’s goal', 7],
    ['had already reached the day’s goal', 10],
  ])('shows the day and then the week if the learner %s', async (_, previous) => {
    const day = { ...talked(previous, 12), status: 'COMPLETED', congratulation_title: 'Đủ rồi!' };
    const week = {
      ...talked(previous, 12),
      target_title: 'Tuần này',
      tracking_data: { week: 1 },
    };
    await open('STUDY_TIME_COUNTER_SCREEN', {
      dailyRetentionSummary: day,
      weeklySummaryBottle: week,
    });
    expect(screen.getByText('Đủ rồi!')).toBeTruthy();
    expect(screen.queryByText('Tuần này')).toBeNull();
    await wait(9000);
    expect(screen.getByText('Tuần này')).toBeTruthy();
    expect(posted('tracking_screen')).toMatchObject([{ week: 1 }]);
    expect(posted('screen_interaction')).toMatchObject([
      { screen_type: 'WEEKLY_RETENTION_SUMMARY' },
    ]);
    fireEvent.press(screen.getByText('Tiếp tục'));
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it('leads on at once if it has nothing to show, but not if a sign-out removes what it shows', async () => {
    await open('STUDY_TIME_COUNTER_SCREEN', { returnGoal: {} });
    expect(onNext).toHaveBeenCalledTimes(1);

    await open('STUDY_TIME_COUNTER_SCREEN', { dailyRetentionSummary: talked(1, 4) });
    act(() => void store.dispatch(logoutUser()));
    await wait(5000);
    expect(onNext).toHaveBeenCalledTimes(1);
  });
});
