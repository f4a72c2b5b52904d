import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList, Image } from 'react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { retention } from '#/features/course/retention/feature';
import { sharePicture } from '#/platform/sharing/share-picture';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { earning } from '#/store/saves/earning';
import { sendUnsent } from '#/store/saves/sending';
import { startStore } from '#/store/store';

import { league } from '../feature';
import { linesOf } from '../position/standing';
import type { LeagueStanding } from '../records';
import type { UserRankingAddExpParams } from '../route-params';
import UserRankingAddExp from './UserRankingAddExp';
import UserRankingScreen from './UserRankingScreen';

jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: { read: async () => '{"user":{"profile":{"id":102}}}', write: async () => {} },
}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/platform/sharing/share-picture');

const goOn = () => fireEvent.press(screen.getByText('Tiếp tục'));

beforeAll(() => startStore([{ slices: flagSlices }, accounts, learnFeed, retention, league]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockReset();
  Object.assign(GlobalVariable, { accessToken: undefined, deviceId: 'd1' });
});
afterEach(() => jest.useRealTimers());

describe('the points screen', () => {
  const open = (params?: UserRankingAddExpParams) =>
    renderRoute('USER_RANKING_ADD_EXP_SCREEN', UserRankingAddExp, params);
  const cards = () => screen.getAllByRole('group').map(({ props }) => props['aria-label']);

  it('omits unknown ids from the request', async () => {
    serve({});
    open({ typeLearn: '', lessonId: 0, conversation_id: 5 });
    await wait();
    const { what, query } = lastSent();
    expect(what).toBe('GET /kivo/api/v1/kivo-open/leaderboard/learn_result');
    expect(query).toMatchObject({ activity: 'HOC_TU', conversation_id: '5', device_id: 'd1' });
    expect(Object.keys(query).join()).not.toMatch(/lesson_id|turn_play/);
  });

  it.each([
    [{ activity_score: 20, bonus_score: 5 }, ['Điểm nhận được: 20', 'Điểm cộng thêm: 5']],
    [{ activity_score: 20, bonus_score: -1 }, ['Điểm nhận được: 20']],
    [{ bonus_score: 0, motivation: null }, ['Điểm nhận được: 0']],
  ])('shows the result %j as %j', async (result, shown) => {
    serve(result);
    open();
    await wait();
    expect(cards()).toEqual(shown);
  });

  it('shows points that arrive only after the request has failed', async () => {
    serveFailure(503);
    serveFailure(503);
    open({ id: 7 });
    await wait(2000);
    expect(cards()).toEqual(['Điểm nhận được: 0']);
    serve({ activity_score: 20 });
    await act(() => sendUnsent());
    expect(cards()).toEqual(['Điểm nhận được: 20']);
    expect(sent()).toHaveLength(3);
  });

  it('is requested only once if the reply is empty, even if another request is answered late', async () => {
    serve(null);
    open({ id: 8 });
    await wait();
    serveFailure(503);
    serveFailure(503);
    const earnElsewhere = earning('EARN_ELSEWHERE', () => api.get('/elsewhere'));
    earnElsewhere().catch(() => {});
    await wait(2000);
    serve({});
    await act(() => sendUnsent());
    expect(sent().filter(({ what }) => what.endsWith('/learn_result'))).toHaveLength(1);
  });

  it("is replaced by the league if the server's reply contains it", async () => {
    const data = { leaderboard: { current_position: 9 } };
    serve(data);
    open({ handleNext: jest.fn() });
    await wait();
    goOn();
    expect(stack()).toEqual(['BOTTOM_TAB', 'USER_RANKING_SCREEN']);
    expect(frontParams()).toEqual({ data });
  });

  it('continues only once, even if the league arrives between two presses', async () => {
    const handleNext = jest.fn();
    serve({ leaderboard: {} });
    open({ handleNext });
    goOn();
    await wait(2000);
    goOn();
    expect(handleNext.mock.calls).toEqual([[]]);
    expect(stack()).not.toContain('USER_RANKING_SCREEN');
  });

  it('leads home if the points fail to load and `handleNext` is missing', async () => {
    serveFailure();
    open();
    await wait();
    goOn();
    expect(stack()).toEqual(['BOTTOM_TAB']);
  });
});

describe('the weekly position', () => {
  const row = (user_position: number) => ({
    user_id: 100 + user_position,
    user_position,
    user_score: 50 - user_position,
    avatar: `https://faces.test/${user_position}.png`,
  });
  const STANDING = {
    current_position: 2,
    rank_name: 'Giải đấu bạc',
    up_rank_users: [row(1)],
    remain_rank_users: [row(2)],
    down_rank_users: [row(3)],
  };
  /** A little longer than the animation that covers the list at first, in milliseconds. */
  const INTRODUCTION = 4400;

  const open = (leaderboard: LeagueStanding) =>
    renderRoute('USER_RANKING_SCREEN', UserRankingScreen, { data: { leaderboard } });
  const greeting = () => screen.queryByText('Ôi chao! Bạn đã thăng');

  it.each([
    [STANDING, [1, 'up', 2, 'down', 3]],
    [{ ...STANDING, up_rank_users: [], down_rank_users: undefined }, [2]],
    [{}, []],
  ])("shows a group's title only if the group has learners (case %#)", (standing, lines) => {
    expect(linesOf(standing).map((line) => line.row?.user_position ?? line.group)).toEqual(lines);
  });

  it('scrolls to the learner while an animation covers the list, and congratulates them once if they have climbed', async () => {
    const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset');
    open({ ...STANDING, previous_position: 5 });
    await wait(1000);
    expect(scroll).toHaveBeenCalledTimes(1);
    await wait(3000);
    expect(greeting()).toBeNull();
    expect(screen.queryByText('Tiếp tục')).toBeNull();

    await wait(1000);
    expect(screen.getByText('3 hạng')).toBeTruthy();
    fireEvent.press(screen.getByLabelText('Đóng'));
    await wait(600);
    fireEvent.press(screen.getByLabelText('Hạng 3: Học viên THE LUMORA, 47 KN'));
    expect(frontParams()).toEqual({ data: { user_id: 103 } });
    act(goBack);
    await wait(INTRODUCTION);
    expect(greeting()).toBeNull();
  });

  it.each([
    // Place 2, the name and 48 points. In the last row, "-1" means that the learner has lost a place.
    [2, '2Học viên THE LUMORA48 KN'],
    [undefined, '2Học viên THE LUMORA48 KN'],
    [1, '2Học viên THE LUMORA-148 KN'],
  ])(
    "doesn't congratulate a learner in second place whose position was %s before",
    async (previous_position, text) => {
      open({ ...STANDING, previous_position });
      await wait(INTRODUCTION);
      expect(greeting()).toBeNull();
      expect(screen.getByLabelText(/\(bạn\)/)).toHaveTextContent(text);
    },
  );

  it("can be shared once the learner's picture has loaded, and again after a failure", async () => {
    jest.mocked(sharePicture).mockRejectedValue(new Error('no sheet'));
    open(STANDING);
    await wait(INTRODUCTION);
    expect(screen.queryByLabelText('Chia sẻ')).toBeNull();

    const avatar = screen.UNSAFE_getAllByType(Image).find(({ props }) => props.onLoad);
    fireEvent(avatar!, 'load');
    for (const times of [1, 2]) {
      fireEvent.press(screen.getByLabelText('Chia sẻ'));
      fireEvent.press(screen.getByLabelText('Chia sẻ'));
      await wait();
      expect(sharePicture).toHaveBeenCalledTimes(times);
    }
    expect(jest.mocked(sharePicture).mock.calls[0]![0].message).toMatch(
      /LUMORA!\n\n {20}Tải App: /,
    );
  });
});
