import { act, fireEvent, screen } from '@testing-library/react-native';

import { Sounds } from '#/assets/sounds';
import { readScreen } from '#/components/testing/read-screen';
import { SCREEN_NAME } from '#/constants/route-names';
import * as line from '#/features/club/club-base/connection/connections';
import type { ClubRoomUser, RoomInfo } from '#/features/club/club-base/records';
import { clubReducer } from '#/features/club/club-base/slice';
import { renderInClub } from '#/features/club/club-base/testing/render-in-club';
import { JitsiMeeting } from '#/features/club/club-meeting/JitsiMeeting';
import { onUpdateStatusPermissionMic } from '#/media/microphone/actions';
import { micPermissionReducer } from '#/media/microphone/slice';
import { playSound } from '#/platform/playback/sound';
import { getCurrentRoute, navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import RoomGameScreen from './RoomGameScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn(async () => ({})) }));
jest.mock('#/services/analytics');
jest.mock('#/features/club/club-base/connection/connections');
jest.mock('#/features/club/club-meeting/JitsiMeeting', () => ({
  JitsiMeeting: jest.fn(() => null),
}));
jest.mock('#/platform/playback/sound');

const { LIST_ROOM_CLUB_SCREEN, GUIDE_VIDEO_SCREEN, ROOM_GAME_SCREEN } = SCREEN_NAME;

const me: ClubRoomUser = { club_user_id: 7, role: 'owner2', username: 'Hà' };
const partner: ClubRoomUser = { club_user_id: 8, role: 'owner1', username: 'An' };
const ROOM: RoomInfo = { room: 'r1', activity: 'guessing_word', users: [partner, me] };
const STARTED = { ...ROOM, start_at: '2025-01-01' };

const pass = (ms = 1500) => act(() => jest.advanceTimersByTimeAsync(ms));

const hear = (topic: string, message: object) =>
  act(() => {
    const heard = jest.mocked(line.subscribeSocket).mock.calls;
    heard.findLast(([address]) => address.endsWith(`r1/${topic}`))?.[1](message, false);
  });

async function press(name: string) {
  const button = screen.getByRole('button', { name });
  await act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await pass();
}

/**
 * Enters the room from the screen of the guide film, which is above the lobby. So a test can tell whether
 * the learner goes one step back or to the lobby.
 */
async function enter(userInfo = me, roomInfo = ROOM) {
  await renderInClub({
    screens: {
      [LIST_ROOM_CLUB_SCREEN]: null,
      [GUIDE_VIDEO_SCREEN]: null,
      [ROOM_GAME_SCREEN]: RoomGameScreen,
    },
  });
  await act(() => navigate(GUIDE_VIDEO_SCREEN, { url: '' }));
  await act(() => navigate(ROOM_GAME_SCREEN, { jitsiToken: 'token', roomInfo, userInfo }));
  await pass();
}

beforeAll(() =>
  startStore([
    { slices: { ...flagSlices, club: clubReducer, micPermission: micPermissionReducer } },
  ]),
);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(line.subscribeSocket).mockReturnValue(() => {});
  jest.mocked(line.holdSocket).mockReturnValue(() => {});
  jest.mocked(line.sendSocket).mockReturnValue(true);
  jest.mocked(line.sendSocketChat).mockReturnValue(true);
});

afterEach(() => jest.useRealTimers());

describe('the last ten seconds of a phase', () => {
  const stop = jest.fn();
  const ticks = () =>
    jest.mocked(playSound).mock.calls.filter(([sound]) => sound === Sounds.time_count_down).length;
  const begin = (room_status: string, time_remaining: number) =>
    hear('time', { room_status, time_remaining });

  beforeEach(async () => {
    jest.mocked(playSound).mockReturnValue({ stop });
    await enter();
    await hear('start', STARTED);
  });

  it('tick from 0:10 on, until the phase is over', async () => {
    await begin('playing', 13);
    expect(screen.getByText('0:13')).toBeTruthy();
    await pass(2000);
    expect(ticks()).toBe(0);
    await pass(1000);
    expect(screen.getByText('0:10')).toBeTruthy();
    expect(ticks()).toBe(1);
    await pass(4000);
    expect(stop).not.toHaveBeenCalled();
    await begin('pre_switch', 5);
    expect(stop).toHaveBeenCalledTimes(1);
    await pass(6000);
    // A phase shorter than ten seconds is quiet, and stays at 0:00 when its time is over.
    expect(screen.getByText('0:00')).toBeTruthy();
    expect(ticks()).toBe(1);
  });

  it('fall silent when the learner leaves', async () => {
    await begin('playing', 10);
    expect(ticks()).toBe(1);
    await press('Đóng');
    await press('Thoát');
    expect(stop).toHaveBeenCalledTimes(1);
  });
});

it('restarts the voice call after the connection to the room was lost', async () => {
  const users = [partner, { ...me, club_user_id: 9 }, { ...me, role: 'guest' as const }];
  const isIn = () => jest.mocked(JitsiMeeting).mock.lastCall![0].isIn;
  await enter(users[2], { ...STARTED, users });
  expect(isIn()).toBe(true);
  await act(() => jest.mocked(line.takeOverSocket).mock.lastCall![0].onLost!());
  expect(isIn()).toBe(false);
  await hear('join', { ...STARTED, users });
  expect(isIn()).toBe(true);
});

it('says "connecting" until the voice call is connected, and again when the call is lost', async () => {
  const meeting = () => jest.mocked(JitsiMeeting).mock.lastCall![0];
  const isConnecting = () => !!screen.queryByText('Đang kết nối');
  await enter(me, STARTED);
  await hear('start', STARTED);
  expect(isConnecting()).toBe(true);
  await act(() => meeting().onReady());
  expect(isConnecting()).toBe(false);
  await act(() => meeting().onLost());
  expect([isConnecting(), meeting().isIn]).toEqual([true, true]);
});

it("shows the learner's microphone as off after it has failed", async () => {
  const data = { permissionStatusMic: 'granted' } as const;
  store.dispatch(onUpdateStatusPermissionMic({ data }));
  await enter(me, STARTED);
  await hear('start', STARTED);
  await hear('time', { room_status: 'playing', time_remaining: 60 });
  const meeting = jest.mocked(JitsiMeeting).mock.lastCall![0];
  await act(() => meeting.onReady());
  expect(screen.getByRole('switch')).toBeChecked();
  await act(() => meeting.onMicFailed());
  expect(screen.getByRole('switch')).not.toBeChecked();
  // Tells the partner, too.
  expect(jest.mocked(line.sendSocket).mock.lastCall![0]).toContain('change_mic_status/7');
});

it('keeps the names in the half-time message when the players swap roles', async () => {
  const text = '2 từ được Hà trả lời chính xác\nĐến lượt An đoán từ rồi';
  await enter(me, STARTED);
  await hear('start', STARTED);
  await hear('time', { room_status: 'pre_switch', time_remaining: 5 });
  // The score of the last answer may arrive late.
  await hear('score', { users: [partner, { ...me, score: 2 }] });
  expect(readScreen()).toContain(text);
  const users = [
    { ...partner, role: 'owner2' },
    { ...me, role: 'owner1' },
  ];
  await hear('switch', { users });
  expect(readScreen()).toContain(text);
});

it('offers all topics again in the next talk, even if the connection was lost in between', async () => {
  const users = [me, partner].map((user, place) => ({ ...user, role: `owner${place + 1}` }));
  const talk = { ...ROOM, activity: 'mini_talk', users } as RoomInfo;
  async function openTopics(start_at: string) {
    await hear('start', { ...talk, start_at });
    await hear('data', { learn_data: [{ topic: 'Food' }, { topic: 'Travel' }] });
    await hear('time', { room_status: 'playing', time_remaining: 180 });
    await press('Đổi chủ đề');
  }
  const ticked = () => screen.queryAllByRole('checkbox', { checked: true }).length;

  await enter(talk.users![0], talk);
  await openTopics('2025-01-01');
  fireEvent.press(screen.getByRole('checkbox', { name: 'Food' }));
  expect(ticked()).toBe(1);
  await press('Xác nhận');
  await act(() => jest.mocked(line.takeOverSocket).mock.lastCall![0].onLost!());
  await hear('join', talk);
  await openTopics('2025-01-02');
  expect(ticked()).toBe(2);
});

it('lets a spectator finish their message before it says that the game is over', async () => {
  const watcher: ClubRoomUser = { club_user_id: 7, role: 'guest' };
  await enter(watcher, { ...STARTED, users: [partner, { ...me, club_user_id: 9 }, watcher] });
  await press('Nhắn tin cho An');
  await hear('finish', STARTED);
  await press('Để lại lời nhắn');
  await pass();
  expect(screen.queryByText('Hoạt động kết thúc')).toBeNull();
  await press('Gửi');
  expect(screen.getByText('Hoạt động kết thúc')).toBeTruthy();
});

describe('the way out', () => {
  it.each([
    ['one step back if the learner confirms', ['Đóng', 'Thoát'], GUIDE_VIDEO_SCREEN],
    ['nowhere if the learner decides to stay', ['Đóng', 'Tiếp tục'], ROOM_GAME_SCREEN],
    ['to the lobby if a player who was ready cancels', ['Huỷ'], LIST_ROOM_CLUB_SCREEN],
  ])('leads %s', async (_, buttons, place) => {
    await enter(me, { ...ROOM, users: [partner, { ...me, is_ready: true }] });
    for (const name of buttons) await press(name);
    expect(getCurrentRoute()).toBe(place);
  });

  it('keeps the choice of an activity closed until the learner has decided whether to leave', async () => {
    const owner: ClubRoomUser = { ...me, role: 'owner1' };
    await enter(owner, { ...STARTED, users: [owner, { ...partner, role: 'owner2' }] });
    await hear('exit', { room: 'r1', users: [owner] });
    await press('Đóng');
    await pass(3000);
    expect(screen.queryByText('Lựa chọn hoạt động')).toBeNull();
    await press('Tiếp tục');
    expect(screen.getByText('Lựa chọn hoạt động')).toBeTruthy();
  });

  it("leads to the lobby when a player isn't ready in time", async () => {
    await enter();
    await pass(10_000);
    expect(getCurrentRoute()).toBe(LIST_ROOM_CLUB_SCREEN);
  });

  it("waits until a player who wasn't ready in time has finished their message", async () => {
    await enter();
    await press('Nhắn tin cho An');
    await press('Để lại lời nhắn');
    await pass(10_000);
    expect(getCurrentRoute()).toBe(ROOM_GAME_SCREEN);
    await press('Gửi');
    expect(line.sendSocketChat).toHaveBeenCalledTimes(1);
    expect(getCurrentRoute()).toBe(LIST_ROOM_CLUB_SCREEN);
  });

  it('is also offered on the score sheet, which covers the room', async () => {
    await enter(me, STARTED);
    await hear('finish', STARTED);
    await press('Đóng');
    await press('Thoát');
    expect(getCurrentRoute()).toBe(GUIDE_VIDEO_SCREEN);
  });

  it('is all that is left for a player who has been offline for two minutes', async () => {
    const owner: ClubRoomUser = { ...me, role: 'owner1' };
    await enter(owner, { room: 'r1', users: [owner] });
    expect(screen.getByText('Lựa chọn hoạt động')).toBeTruthy();
    await act(() => jest.mocked(line.takeOverSocket).mock.lastCall![0].onLost!());
    // The room's clock ticks only once the screen has rendered again.
    for (let second = 0; second < 122; second++) await pass(1000);
    expect(screen.getByText(/Kết nối của bạn bị gián đoạn/)).toBeTruthy();
    await press('Thoát ra sảnh Club');
    expect(getCurrentRoute()).toBe(GUIDE_VIDEO_SCREEN);
  });

  it('is all that is left for a spectator when the game is over', async () => {
    const watcher: ClubRoomUser = { club_user_id: 7, role: 'guest' };
    await enter(watcher, { ...STARTED, users: [partner, { ...me, club_user_id: 9 }, watcher] });
    await hear('finish', STARTED);
    await pass();
    expect(screen.getByText(/Thời gian chơi đã hết/)).toBeTruthy();
    await press('Thoát ra sảnh Club');
    expect(getCurrentRoute()).toBe(GUIDE_VIDEO_SCREEN);
  });
});
