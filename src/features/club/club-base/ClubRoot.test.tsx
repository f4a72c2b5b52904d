import NetInfo from '@react-native-community/netinfo';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useEffectEvent } from 'react';
import { Provider } from 'react-redux';

import { notificationRef } from '#/components/overlay-refs';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { responseInfoUser, saveToken } from '#/features/account/accounts/store/actions';
import { userReducer } from '#/features/account/accounts/store/slice';
import { clubEnv, handleInitEnv } from '#/services/club-env';
import { lastSent, sent, serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import type { RawReply } from '#/services/http/types';
import { startStore, store } from '#/store/store';

import { useClub } from './club';
import { ClubRoot } from './ClubRoot';
import * as line from './connection/connections';
import { finishClub } from './requests';
import { clubReducer } from './slice';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');
jest.mock('./connection/connections');

const { initSocketChat, subscribeSocketChat, sendSocketChat } = jest.mocked(line);
const onJoined = jest.fn();

/** Enters the club when it mounts, as the lobby does. Its button needs the learner's club profile. */
function Lobby() {
  const { enter, whenKnown, unread } = useClub();
  const come = useEffectEvent(enter);
  useEffect(() => come(), []);
  return (
    <Pressable label="Join" onPress={() => whenKnown(({ id }) => onJoined(id))}>
      <Text size={14}>{`${unread} unread`}</Text>
    </Pressable>
  );
}

const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 0)));

/** Presses "Join" `times` times in a row, without a render in between. */
const press = (times = 1) =>
  act(async () => {
    const button = screen.getByRole('button', { name: 'Join' });
    await Promise.all(Array.from({ length: times }, () => fireEvent.press(button)));
    await new Promise((resolve) => setTimeout(resolve, 0));
  });

async function open() {
  await render(
    <Provider store={store}>
      <ClubRoot>
        <Lobby />
      </ClubRoot>
    </Provider>,
  );
}

const paths = () => sent().map(({ what }) => what.split('/v1/')[1]);

beforeAll(() => startStore([{ slices: { club: clubReducer, user: userReducer } }]));

beforeEach(() => {
  const failure = { status: 500, problem: 'SERVER_ERROR', data: {}, headers: {} } as const;
  jest.mocked(transmit).mockReset().mockResolvedValue(failure);
  jest.clearAllMocks();
  subscribeSocketChat.mockReturnValue(() => {});
  clubEnv.globalVariant = undefined;
  handleInitEnv({ globalVariant: { accessToken: 'token' } });
  store.dispatch(responseInfoUser({ id: 3, username: 'Lan', phone: '09', avatar: 'lan.png' }));
});

afterEach(() => jest.useRealTimers());

it('opens the chat connection, and announces each new message', async () => {
  serve({ id: 7 });
  serve('chat token');
  serve(2);
  await open();
  await settle();
  expect(paths()).toEqual(['club/user', 'club/auth', 'chat/unread_messages']);
  const [user, auth] = sent();
  expect(user!.query).toMatchObject({ user_id: '3', user_from: 'KIVO', app_v: expect.any(String) });
  expect(auth!.body).toMatchObject({ club_user_id: 7, room: 'DEFAULT', phone: '09' });
  expect(screen.getByText('2 unread')).toBeTruthy();

  const [token, onConnect] = initSocketChat.mock.lastCall!;
  onConnect();
  expect(token).toBe('chat token');
  expect(sendSocketChat).toHaveBeenCalledWith('/app/ovdiscuss-stream/chat/join/7');

  const onShow = jest.fn();
  notificationRef({ onShow });
  const [topic, hear] = subscribeSocketChat.mock.lastCall!;
  expect(topic).toBe('/ovtopic-stream/list_room/7');
  serve(3);
  hear({ nickname: 'Mai' });
  await settle();
  expect(screen.getByText('3 unread')).toBeTruthy();
  expect(onShow).toHaveBeenCalledWith({ nickname: 'Mai' });
});

it("retries when it couldn't get the token for the chat", async () => {
  jest.useFakeTimers();
  serve({ id: 7 });
  await open();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(initSocketChat).not.toHaveBeenCalled();
  serve('chat token');
  await act(() => jest.advanceTimersByTimeAsync(12_000));
  expect(initSocketChat).toHaveBeenCalledTimes(1);
});

it('lets a guest in without a chat connection', async () => {
  handleInitEnv({ globalVariant: {} });
  serve({ id: 7 });
  await open();
  await settle();
  expect(paths()).toEqual(['club/user']);
  expect(initSocketChat).not.toHaveBeenCalled();
});

it('loads the club profile again when "Join" is pressed after a failure, and joins once', async () => {
  await open();
  await settle();
  await press();
  expect(showError).toHaveBeenCalledTimes(1);
  expect(onJoined).not.toHaveBeenCalled();

  serve({ id: 7 });
  await press(2);
  expect(onJoined.mock.calls).toEqual([[7]]);
  expect(showError).toHaveBeenCalledTimes(1);
});

it('sends the club no request before the app knows who has signed in', async () => {
  store.dispatch(responseInfoUser({ id: null, username: 'Somebody before them' }));
  await open();
  await settle();
  await press();
  expect(showError).toHaveBeenCalledTimes(1);
  expect(sent().filter(({ what }) => what.includes('club'))).toEqual([]);

  serve({ id: 5, username: 'Hoa' });
  serve({ id: 8 });
  await press();
  expect(onJoined.mock.calls).toEqual([[8]]);
  const user = sent().find(({ what }) => what.endsWith('club/user'));
  expect(user?.query).toMatchObject({ user_id: '5', name: 'Hoa' });
});

it("forgets the learner's club profile when another learner signs in", async () => {
  serve({ id: 7 });
  await open();
  await settle();
  await act(() => store.dispatch(saveToken('of somebody else')));
  serve({ id: 8 });
  await press();
  expect(onJoined.mock.calls).toEqual([[8]]);
});

it("reloads the learner's club profile when a game is saved only after a retry", async () => {
  serve({ id: 7 });
  await open();
  await settle();
  const figures = () => paths().filter((path) => path === 'club/user').length;
  jest.useFakeTimers();
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    listener({ isConnected: true } as never);
    return () => {};
  });
  store.dispatch(finishClub({ data: { token: 'room', turn_play: 1, partner_id: [2] } }));
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(figures()).toBe(1);
  jest
    .mocked(transmit)
    .mockResolvedValue({ status: 200, data: { status: 200, data: { id: 7 } }, headers: {} });
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(figures()).toBe(2);
});

it('opens no chat connection for a learner who leaves while its token is loading', async () => {
  serve({ id: 7 });
  let answer!: (reply: RawReply) => void;
  const late = new Promise<RawReply>((resolve) => (answer = resolve));
  jest.mocked(transmit).mockReturnValueOnce(late);
  await open();
  await settle();
  expect(lastSent().what).toContain('club/auth');
  await screen.unmount();
  expect(line.disconnectSocket).toHaveBeenCalled();
  expect(line.disconnectSocketChat).toHaveBeenCalled();
  answer({ status: 200, data: { status: 200, data: 'late' }, headers: {} });
  await settle();
  expect(initSocketChat).not.toHaveBeenCalled();
});
