import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import type { LeaderboardReply } from '../records';
import { boardOf, daysUntil } from './board';
import WeeklyChartScreen from './WeeklyChartScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const NOW = new Date('2026-03-06T12:00:00Z');
const inHours = (hours: number) => new Date(NOW.getTime() + hours * 3_600_000).toISOString();

/** The rows of the learners in the positions `from` to `to`. */
const rows = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => ({
    user_id: 100 + from + index,
    user_position: from + index,
    user_score: 13 - from - index,
  }));

const RULES = [{ title: 'Kiếm điểm' }, { title: 'Thăng hạng' }];
const BOARD: LeaderboardReply = {
  header: { rank_name: 'Giải đấu bạc', expired_time: inHours(30) },
  detail: { up_rank_users: rows(1, 4), remain_rank_users: rows(5, 5) },
};

beforeAll(() => startStore([{ slices: flagSlices }, accounts]));
beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockReset();
  store.dispatch(logoutUser());
});
afterEach(() => jest.useRealTimers());

it.each([
  [
    { up_rank_users: rows(1, 10), down_rank_users: rows(11, 12) },
    [1, 2, 3],
    [4, 5, 6, 7, 8, 9, 10, 'up', 'down', 11, 12],
  ],
  [{ up_rank_users: rows(1, 2), remain_rank_users: rows(3, 4) }, [1, 2, 3], ['up', 4]],
  [{ remain_rank_users: rows(1, 3), down_rank_users: [] }, [1, 2, 3], []],
  // Two learners share third place.
  [{ up_rank_users: [...rows(1, 3), ...rows(3, 4)] }, [1, 2, 3], [3, 4, 'up']],
  [{}, [], []],
])(
  'puts the best three on the podium, and all others in the list (case %#)',
  (groups, best, others) => {
    const { podium, lines } = boardOf(groups);
    expect(podium.map(({ user_position }) => user_position)).toEqual(best);
    expect(lines.map(({ row, group }) => row?.user_position ?? group)).toEqual(others);
  },
);

it.each([
  [30, 1],
  [20, 0],
  [-30, 0],
])('counts %d hours until the end of the week as %d days', (hours, days) => {
  expect(daysUntil(inHours(hours))).toBe(days);
});

const open = (beneath?: Parameters<typeof renderRoute>[3]) =>
  renderRoute('WEEKLY_CHART_SCREEN', WeeklyChartScreen, undefined, beneath);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const rules = () => screen.queryByText('Kiếm điểm');

it('opens its rules automatically once after a sign-in, and only while it is in front', async () => {
  serve(BOARD);
  serve(RULES);
  open();
  act(() => navigate('PROFILE_USER_OTHER_SCREEN', { data: { user_id: 101 } }));
  await wait(600);
  expect(rules()).toBeNull();
  act(goBack);
  await wait(600);
  expect(rules()).toBeTruthy();

  press('Tiếp tục');
  // The second tap of a double tap, which must not close the rules.
  press('Đã hiểu');
  await wait(600);
  expect(rules()).toBeTruthy();
  press('Đã hiểu');
  await wait(600);
  expect(rules()).toBeNull();
  screen.unmount();

  serve(BOARD);
  serve(RULES);
  open();
  await wait(600);
  expect(screen.getByText('Kết thúc sau 1 ngày')).toBeTruthy();
  expect(rules()).toBeNull();
  press('Luật chơi');
  await wait(600);
  expect(rules()).toBeTruthy();
});

it('goes back past a finished lesson, even if the league and its rules have failed to load', async () => {
  serveFailure();
  serveFailure();
  open(['LEARN_WORD_SCREEN', 'USER_RANKING_SCREEN']);
  await wait(600);
  expect(store.getState().user.isShowPopupRules).toBe(false);
  press('Luật chơi');
  await wait(600);
  press('Đã hiểu');
  await wait(600);
  fireEvent.press(screen.getAllByRole('button', { name: 'Quay lại' })[0]!);
  expect(stack()).toEqual(['BOTTOM_TAB']);
});

it.each([undefined, null])(
  "invites a learner to join if the server's reply is %s",
  async (league) => {
    serve(league);
    serveFailure();
    open();
    await wait(600);
    expect(screen.getByText(/^Học thêm ở Learn/)).toBeTruthy();
    expect(screen.getByText(/^Tham gia giải đấu/)).toBeTruthy();
  },
);
