import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'react-native';

import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { updateStatusNotification } from '#/features/account/accounts/store/actions';
import { _registerNotify } from '#/features/account/notifications/register';
import { sharePicture } from '#/platform/sharing/share-picture';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import type { LeagueMove } from '../records';
import LeaderboardResultScreen from '../result/LeaderboardResultScreen';
import NotificationLeaderboardScreen from '../result/NotificationLeaderboardScreen';

jest.mock('#/platform/sharing/share-picture');
jest.mock('#/features/account/notifications/register');

beforeAll(() => startStore([{ slices: flagSlices }, accounts]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const press = async (name: string) => {
  const button = screen.getAllByRole('button', { name }).at(-1)!;
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await wait(700);
};

async function open(move_rank_popup: LeagueMove, isAllowNotification = false) {
  store.dispatch(updateStatusNotification({ data: { isAllowNotification } }));
  renderRoute('LEADERBOARD_RESULT_SCREEN', LeaderboardResultScreen, {
    move_rank_popup: { rank_id: 3, ...move_rank_popup },
    action_sheet: { header: 'Khoe ngay!' },
    share_poster: { description: 'mình đã thăng hạng' },
    image: 'https://faces.test/badge.png',
    type: 'share_uprank',
  });
  await wait();
}

const CLIMB = 'POPUP_STATUS_UP_RANK';
it.each([
  [CLIMB, false, ['LEADERBOARD_RESULT_SCREEN', 'WEEKLY_CHART_SCREEN']],
  ['POPUP_STATUS_KEEP_RANK', true, ['LEADERBOARD_RESULT_SCREEN', 'WEEKLY_CHART_SCREEN']],
  ['POPUP_STATUS_KEEP_RANK', false, ['NOTI_LEADERBOARD_SCREEN']],
  [undefined, false, ['NOTI_LEADERBOARD_SCREEN']],
])(
  'continues from the result %s (notifications allowed: %s) to %j',
  async (popup_type, allowed, routes) => {
    await open({ popup_type }, allowed);
    expect(screen.queryAllByLabelText('Chia sẻ')).toHaveLength(popup_type === CLIMB ? 1 : 0);
    await press('Tiếp tục');
    expect(stack()!.slice(1)).toEqual(routes);
  },
);

it('shares the poster only when it is complete, and closes when it has been shared', async () => {
  await open({ popup_type: CLIMB });
  await press('Chia sẻ');
  expect(screen.getByText('Mình đã thăng hạng', { includeHiddenElements: true })).toBeTruthy();
  await press('Chia sẻ');
  expect(sharePicture).not.toHaveBeenCalled();

  const picture = screen.UNSAFE_getAllByType(Image).find(({ props }) => props.onLoad)!;
  act(() => void fireEvent(picture, 'load'));
  for (const ending of [undefined, 'shared'] as const) {
    expect(screen.getByText('Khoe ngay!')).toBeTruthy();
    jest.mocked(sharePicture).mockResolvedValueOnce(ending);
    await press('Chia sẻ');
  }
  expect(sharePicture).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('Khoe ngay!')).toBeNull();
});

it('continues after "turn on notifications" only if the learner has allowed them', async () => {
  renderRoute('NOTI_LEADERBOARD_SCREEN', NotificationLeaderboardScreen);
  jest.mocked(_registerNotify).mockResolvedValueOnce(false);
  await press('Bật thông báo');
  expect(stack()!.at(-1)).toBe('NOTI_LEADERBOARD_SCREEN');
  jest.mocked(_registerNotify).mockResolvedValueOnce(true);
  await press('Bật thông báo');
  expect(stack()!.slice(1)).toEqual(['WEEKLY_CHART_SCREEN']);
  expect(_registerNotify).toHaveBeenCalledTimes(2);
});
