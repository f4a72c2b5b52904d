/*
 * Renders single player cards for rooms in different states, and finds the microphone, the picture
 * and the score by their accessibility roles and names. The store holds just the microphone
 * permission; the permission request and analytics are mocked. `roomOf` builds each room with the
 * real `enterGame` and then overrides what a case needs.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import type { ClubRoomUser, RoomInfo } from '#/features/club/club-base/records';
import { enterGame, type Room } from '#/features/club/club-game/room';
import { onUpdateStatusPermissionMic } from '#/media/microphone/actions';
import { micPermissionReducer } from '#/media/microphone/slice';
import { micPermission } from '#/platform/microphone/mic-permission';
import { logEvent } from '#/services/analytics';
import { startStore, store } from '#/store/store';

import { ItemUser } from './ItemUser';

jest.mock('#/services/analytics');
jest.mock('#/platform/microphone/mic-permission', () => ({
  micPermission: { request: jest.fn() },
}));

/**
 * The surrounding spaces and the three-part name are there for `shortName`: the card is expected
 * to show just `Hà`.
 */
const own: ClubRoomUser = { club_user_id: 7, role: 'owner2', username: ' Trần Thu Hà ', score: 3 };
const partner: ClubRoomUser = { club_user_id: 8, role: 'owner1', username: 'An', score: 2 };

function roomOf(changes: Partial<Room> = {}): Room {
  const roomInfo: RoomInfo = { room: 'r1', activity: 'guessing_word', users: [own, partner] };
  const room = enterGame({ jitsiToken: '', userInfo: own, roomInfo }, 0);
  // The changes come last, so a case can also undo the running game with `phase: undefined`.
  return { ...room, phase: { status: 'playing', length: 60 }, ...changes };
}

const onSwitchMic = jest.fn();
const show = (card: React.ReactElement) => render(<Provider store={store}>{card}</Provider>);
const micSwitch = () => screen.getByRole('switch', { name: 'Micro của bạn' });
/**
 * Sets the permission straight in the store, without going through a request.
 */
const allow = (permissionStatusMic: 'granted' | 'denied') =>
  act(() => store.dispatch(onUpdateStatusPermissionMic({ data: { permissionStatusMic } })));

beforeAll(() => startStore([{ slices: { micPermission: micPermissionReducer } }]));
beforeEach(() => jest.clearAllMocks());

it('first asks for the microphone permission, and switches the microphone with the next press', async () => {
  allow('denied');
  jest.mocked(micPermission.request).mockResolvedValue('granted');
  show(<ItemUser room={roomOf()} user={own} onSwitchMic={onSwitchMic} />);
  expect(micSwitch()).not.toBeChecked();
  // The async `act` lets the mocked request resolve and the store update before the next check.
  await act(async () => fireEvent.press(micSwitch()));
  expect(onSwitchMic).not.toHaveBeenCalled();
  // The grant alone turns the switch on: the room is the same as before, and `onSwitchMic` hasn't
  // been called.
  expect(micSwitch()).toBeChecked();
  await act(async () => fireEvent.press(micSwitch()));
  expect(onSwitchMic).toHaveBeenCalledTimes(1);
  // Still one request, as the second press found the permission granted.
  expect(micPermission.request).toHaveBeenCalledTimes(1);
});

it('has no switch before a game, nor while the voice call is connecting', () => {
  allow('granted');
  // Contains the provider as well, because `rerender` replaces the whole tree and not just the
  // card.
  const card = (changes: Partial<Room>) => (
    <Provider store={store}>
      <ItemUser room={roomOf(changes)} user={own} onSwitchMic={onSwitchMic} />
    </Provider>
  );
  render(card({ phase: undefined }));
  expect(screen.queryByRole('switch')).toBeNull();
  screen.rerender(card({ meeting: 'connecting' }));
  expect(screen.queryByRole('switch')).toBeNull();
  // Once the call is joined the switch is back, and it follows the room's `isMicOn` even though
  // the permission is granted.
  screen.rerender(card({ meeting: 'joined', isMicOn: false }));
  expect(micSwitch()).not.toBeChecked();
});

it.each([
  ['owner2', 'tab_club/doan_tu', 'avatar_partner'],
  ['guest', 'tab_club/doan_tu/xem_truc_tiep', 'avatar_user'],
] as const)(
  'opens the card of another player for a user with the role "%s"',
  (role, screen_name, widget_name) => {
    const onPressAvatar = jest.fn();
    // No `onSwitchMic` is passed for this card, so the muted flag shows as an icon and not as a
    // switch.
    const user = { ...partner, is_turn_off_mic: true };
    show(<ItemUser room={roomOf({ role })} user={user} onPressAvatar={onPressAvatar} />);
    screen.getByRole('img', { name: 'Micro tắt' });
    // The query fails if it finds several buttons, so this also proves that the picture is the
    // only one.
    fireEvent.press(screen.getByRole('button'));
    expect(onPressAvatar).toHaveBeenCalledWith(user);
    expect(logEvent).toHaveBeenCalledWith(
      'gesture',
      expect.objectContaining({ screen_name, widget_name }),
    );
  },
);

it('shows the score of the guessing player only', () => {
  // Needs no store provider, because without `onSwitchMic` the card draws an icon in place of the
  // switch.
  render(<ItemUser room={roomOf()} user={own} />);
  screen.getByText('Hà');
  screen.getByRole('img', { name: 'Đoán đúng 3 từ' });
  screen.rerender(<ItemUser room={roomOf()} user={partner} />);
  screen.getByText('An');
  // The partner has a score of 2, but as `owner1` doesn't guess, so the number must be absent.
  expect(screen.queryByText('2')).toBeNull();
  screen.rerender(<ItemUser room={roomOf()} />);
  // With no user, the one image left is the free seat: neither a microphone nor a score is drawn.
  expect(screen.getAllByRole('img')).toHaveLength(1);
});
