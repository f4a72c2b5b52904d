import { act, fireEvent, screen } from '@testing-library/react-native';

import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { enterRoom } from '#/features/club/club-base/entering/enter-room';
import { renderInClub } from '#/features/club/club-base/testing/render-in-club';
import { clubEnv, handleInitEnv } from '#/services/club-env';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { getCurrentRoute, goBack, navigate, navigationRef } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import ListRoomClubScreen from './ListRoomClubScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/features/club/club-base/connection/connections');
jest.mock('#/features/club/club-base/entering/enter-room');

const {
  LIST_ROOM_CLUB_SCREEN,
  LIST_CONVERSATION_SCREEN,
  GUIDE_VIDEO_SCREEN,
  ROOM_GAME_SCREEN,
  STORY_DETAIL_SCREEN,
} = SCREEN_NAME;
const person = (club_user_id: number) => ({ club_user_id });
const ROOMS = [
  { id: 1, room: 'r1', participants: [person(5)] },
  { id: 2, room: 'r2', participants: [person(5), person(6)], activity: 'Đoán từ' },
  { id: 3, room: 'r3', participants: [person(5), person(6)], is_full_participant: true },
  { id: 4, room: 'r4' },
];

/** The server's replies, by the end of their path. All other requests fail. */
let replies: Record<string, unknown>;
const club = { enter: jest.fn(), leave: jest.fn() };
const endAttempt = jest.fn();

/** Lets time pass, by default long enough for a window to open or close. */
const pass = (ms = 1500) => act(() => jest.advanceTimersByTimeAsync(ms));

const press = async (name: string, times = 1) => {
  const button = screen.getByRole('button', { name });
  await act(() => Array.from({ length: times }, () => fireEvent.press(button)));
  await pass();
};

const censuses = () => sent().filter(({ what }) => what.endsWith('room-census')).length;

async function open() {
  const elsewhere = {
    [LIST_CONVERSATION_SCREEN]: null,
    [GUIDE_VIDEO_SCREEN]: null,
    [ROOM_GAME_SCREEN]: null,
    [STORY_DETAIL_SCREEN]: null,
  };
  await renderInClub({
    screens: { [LIST_ROOM_CLUB_SCREEN]: ListRoomClubScreen, ...elsewhere },
    club,
  });
  await pass();
}

beforeAll(() => startStore([{ slices: flagSlices }]));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  replies = {
    'club/room-census': { rooms: ROOMS },
    'user/instruction_video': { is_watch_instruction_video: true },
  };
  jest.mocked(transmit).mockImplementation(async ({ url }) => {
    const [, data] = Object.entries(replies).find(([path]) => url.includes(path)) ?? [];
    return data
      ? { status: 200, data: { status: 200, data }, headers: {} }
      : { status: 500, problem: 'SERVER_ERROR', data: {}, headers: {} };
  });
  jest.mocked(enterRoom).mockReturnValue(endAttempt);
  handleInitEnv({
    globalVariant: { accessToken: 'token' },
    onGetCurrentScreen: getCurrentRoute,
    onShowPopupRegister: jest.fn(),
  });
});

afterEach(() => jest.useRealTimers());

it('offers a retry if the first request for the rooms fails, and keeps the rooms if a later one fails', async () => {
  replies = {};
  await open();
  replies = { 'club/room-census': { rooms: ROOMS } };
  await press('Thử lại');
  expect(screen.getByText('PHÒNG 4')).toBeTruthy();
  const before = censuses();
  replies = {};
  await pass(5000);
  expect(censuses()).toBeGreaterThan(before);
  expect(screen.getByText('PHÒNG 4')).toBeTruthy();
});

it("offers a retry when the server doesn't answer", async () => {
  jest.mocked(transmit).mockReturnValue(new Promise(() => {}));
  await open();
  await pass(10_000);
  expect(screen.getByRole('button', { name: 'Thử lại' })).toBeTruthy();
});

it('reloads the rooms every 5 s while it is in front, and disconnects the chat only when the learner leaves the club', async () => {
  await open();
  await pass(10_000);
  expect(censuses()).toBe(3);
  await act(() => navigate(LIST_CONVERSATION_SCREEN));
  await pass(20_000);
  expect(censuses()).toBe(3);
  expect(club.leave).not.toHaveBeenCalled();
  await act(goBack);
  await pass(4000);
  expect(censuses()).toBe(3);
  expect(club.enter).toHaveBeenCalledTimes(2);

  await act(() => navigate(STORY_DETAIL_SCREEN, { item: { id: 1 } as never }));
  expect(club.leave).toHaveBeenCalledTimes(1);
  await act(goBack);
  await pass();
  expect(censuses()).toBe(4);
});

it('takes the learner into only one room, however fast they press', async () => {
  await open();
  await press('Tham gia phòng 1', 2);
  await press('Vào xem phòng 2');
  expect(enterRoom).toHaveBeenCalledTimes(1);
  const [goal, , { onEntered }] = jest.mocked(enterRoom).mock.lastCall!;
  expect(goal).toEqual({ room: 'r1' });
  const userInfo = { club_user_id: 7, role: 'owner1' } as const;
  await act(() => onEntered({ jitsiToken: 't', roomInfo: { room: 'r1' }, userInfo }));
  expect(getCurrentRoute()).toBe(ROOM_GAME_SCREEN);
});

it("says why a room can't be entered, and lets the learner choose again", async () => {
  await open();
  await press('Vào xem phòng 2');
  await act(() => jest.mocked(enterRoom).mock.lastCall![2].onStopped('over'));
  await pass();
  expect(screen.getByText('Không thể xem phòng')).toBeTruthy();
  await press('Tiếp tục chọn phòng');
  await press('Vào xem phòng 2');
  await act(() => jest.mocked(enterRoom).mock.lastCall![2].onStopped('failure'));
  expect(showError).toHaveBeenCalledTimes(1);
});

it('stops entering a room when the learner leaves', async () => {
  await open();
  await press('Tham gia phòng 4');
  expect(endAttempt).not.toHaveBeenCalled();
  await screen.unmount();
  expect(endAttempt).toHaveBeenCalledTimes(1);
});

it('lets nobody into a full room, and asks a guest to sign up', async () => {
  replies['club/room-census'] = { rooms: [{ ...ROOMS[2], activity: 'Đoán từ' }] };
  await open();
  await press('Vào xem phòng 3');
  expect(screen.getByText('Phòng đã đầy')).toBeTruthy();
  await press('Tiếp tục chọn phòng');
  handleInitEnv({ globalVariant: {} });
  await press('Vào xem phòng 3');
  expect(clubEnv.onShowPopupRegister).toHaveBeenCalledTimes(1);
  expect(enterRoom).not.toHaveBeenCalled();
});

it('leads a newcomer from the welcome to the film', async () => {
  replies['user/instruction_video'] = {};
  await open();
  await pass();
  await press('Xem hướng dẫn');
  const hint = 'Hãy cùng xem thử một phòng đang chơi như thế nào nhé!';
  expect(screen.getByText(hint)).toBeTruthy();

  await press('Vào xem phòng mẫu');
  expect(showError).toHaveBeenCalledTimes(1);
  replies['club/instruction_video'] = 'https://club.test/guide.mp4';
  await press('Vào xem phòng mẫu');
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: GUIDE_VIDEO_SCREEN,
    params: { url: 'https://club.test/guide.mp4' },
  });
  await act(goBack);
  expect(screen.queryByText(hint)).toBeNull();
});

it("asks again on the next visit if it couldn't find out whether the learner is new", async () => {
  delete replies['user/instruction_video'];
  await open();
  replies['user/instruction_video'] = {};
  await act(() => navigate(STORY_DETAIL_SCREEN, { item: { id: 1 } as never }));
  await act(goBack);
  await pass();
  expect(screen.getByRole('button', { name: 'Xem hướng dẫn' })).toBeTruthy();
});
