/*
 * Opens the chat screen with a faked server and socket, and plays the other side of the
 * conversation. HTTP replies come from variables that a test may change at any time, and socket
 * messages are delivered by calling the listener that the screen has registered in `topics`. Tests
 * therefore follow one pattern: open, change what the server knows, call a listener, let time
 * pass, and read the screen. `beforeEach` restores all of these variables.
 */
import NetInfo from '@react-native-community/netinfo';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, wait } from '#/components/testing/render-route';
import { useClub } from '#/features/club/club-base/club';
import * as line from '#/features/club/club-base/connection/connections';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import ChatScreen from './ChatScreen';

// Jest moves these calls above the imports, so the screen and this test get the same mocked
// functions.
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/features/club/club-base/connection/connections');
jest.mock('#/features/club/club-base/club');

const NOW = '2026-12-27T13:05:00.000Z';
const PARTNER = { club_user_id: 8, nickname: 'Lan' };

/** The current listeners, by topic. */
let topics: Map<string, (message: object) => void>;
/**
 * Undefined makes the server answer successfully but without data.
 */
let history: { messages?: object[]; previous_messages_param?: string } | undefined;
let conversations: object[];
let isServerDown: boolean;

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => {
  jest.useFakeTimers({ now: new Date(NOW) });
  // Forgets the calls but not the return values, so the defaults below are set again for every
  // test.
  jest.clearAllMocks();
  topics = new Map();
  history = { messages: [{ id: 1, content: 'Hello', club_user_id: 8 }] };
  conversations = [];
  isServerDown = false;
  const user = { id: 7 };
  // The user is known from the start, so `whenKnown` runs its callback at once. Its parameter
  // `act` hides the imported function of that name.
  jest
    .mocked(useClub)
    .mockReturnValue({ user, whenKnown: (act) => act(user) } as ReturnType<typeof useClub>);
  jest.mocked(line.sendSocketChat).mockReturnValue(true);
  jest.mocked(line.listenToReconnect).mockReturnValue(() => {});
  // Unsubscribing removes the topic, so the keys of the map are the topics that the screen listens
  // to at the moment, in the order of subscription.
  jest.mocked(line.subscribeSocketChat).mockImplementation((topic, hear) => {
    topics.set(topic, hear);
    return () => void topics.delete(topic);
  });
  jest.mocked(transmit).mockImplementation(async ({ url }) => {
    const status = isServerDown ? 500 : 200;
    const replies = {
      chat_history: history,
      conversations: { conversations },
      user_status: { 8: 'online' },
    };
    // Picks the reply whose name occurs in the URL. A request for anything else throws here.
    const [, data] = Object.entries(replies).find(([name]) => url.includes(name))!;
    return { status, data: { status, data }, headers: {} };
  });
});
afterEach(() => jest.useRealTimers());

/**
 * Waits after rendering, so that the first requests are answered before a test goes on.
 */
async function open(userInfo: object) {
  renderRoute('CHAT_SCREEN', ChatScreen, { userInfo });
  await wait(500);
}
const field = () => screen.getByLabelText('Tin nhắn');
async function write(text: string) {
  fireEvent.changeText(field(), text);
  fireEvent.press(screen.getByRole('button', { name: 'Gửi' }));
  await wait(0);
}
/**
 * Counts loads of the history, which shows whether the screen has loaded it again.
 */
const historiesAsked = () => sent().filter(({ what }) => what.endsWith('chat_history'));

it('begins a conversation with a wave, and continues it once the server has given it an id', async () => {
  await open(PARTNER);
  screen.getByText('Vẫy tay chào Lan nào');
  screen.getByText('Đang hoạt động');
  // Without a conversation id there is no conversation to listen to, only the two topics of the
  // user, whose id is 7.
  expect([...topics.keys()]).toEqual([
    '/ovtopic-stream/message_success/7',
    '/ovtopic-stream/list_conversation/7',
  ]);

  fireEvent.press(screen.getByRole('button', { name: 'Vẫy tay' }));
  await wait(0);
  const [destination, message] = jest.mocked(line.sendSocketChat).mock.lastCall!;
  expect(destination).toBe('/app/ovdiscuss-stream/chat/normal_message');
  // The form of a random UUID: the third group begins with 4, and the fourth with 8, 9, a or b.
  const uuid = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/;
  // Compares the entries, so that the order of the fields is checked as well.
  expect(Object.entries(message!)).toEqual([
    ['receiver_id', 8],
    ['parent_message_id', null],
    ['media_message_type', null],
    ['user_from', 'KIVO'],
    ['id', expect.stringMatching(uuid)],
    ['content', 'Hi'],
    ['club_user_id', 7],
    ['conversation_id', null],
    ['created_at', expect.stringMatching(/^2026-12-27T13:05:00\.\d{3}Z$/)],
    ['sender_id', 7],
    ['isError', false],
  ]);

  const confirm = topics.get('/ovtopic-stream/message_success/7')!;
  // An earlier wave to somebody else is confirmed, which changes nothing here.
  act(() => confirm({ conversation_id: 'c0', receiver_id: 9 }));
  // The receiver is the person on the screen, so c1 becomes this conversation, and its topic
  // replaces the two of the user.
  act(() => confirm({ conversation_id: 'c1', receiver_id: 8 }));
  expect([...topics.keys()]).toEqual(['/ovtopic-stream/detail_conversation/c1']);
  const hear = topics.get('/ovtopic-stream/detail_conversation/c1')!;
  // The server sends the learner's own message back with the same id, and it must not appear as a
  // second one.
  act(() => hear({ ...message, isError: undefined }));
  act(() => hear({ id: 'x', content: 'Hi there!', club_user_id: 8 }));
  // A message that wasn't JSON arrives as an empty object, and is ignored.
  act(() => hear({}));
  screen.getByText('Hi there!');
  // The history may contain the message under another id, but it isn't shown twice.
  history = { messages: [{ id: 501, content: 'Hi', club_user_id: 7 }] };
  await wait(1500);
  expect(historiesAsked()).toHaveLength(1);
  // A string matches only a whole text, so "Hi there!" isn't counted.
  expect(screen.getAllByText('Hi')).toHaveLength(1);
});

// In both cases the wave is sent but never confirmed. After the reconnection, the server's list of
// conversations decides: if it contains the partner, the history is shown, and if it is empty, the
// wave is marked as failed.
it.each([
  [
    'finds the new conversation if the confirmation of its first message was lost',
    [{ conversation_id: 'c1', club_user_id: 8 }],
    'Hello',
  ],
  ['marks a first message as not sent if the server knows nothing of it', [], 'Không gửi được.'],
])('%s', async (_, known, text) => {
  await open(PARTNER);
  fireEvent.press(screen.getByRole('button', { name: 'Vẫy tay' }));
  await wait(0);
  conversations = known;
  // Takes the listener registered last, since an earlier one may belong to a previous render.
  const [hear] = jest.mocked(line.listenToReconnect).mock.lastCall!;
  act(() => hear(true));
  await wait(3000);
  screen.getByText(text);
});

it('shows a conversation that the other person has begun', async () => {
  await open(PARTNER);
  conversations = [{ conversation_id: 'c1', club_user_id: 8 }];
  // The message is empty, so the screen can learn the id c1 only from the server's list of
  // conversations.
  act(() => topics.get('/ovtopic-stream/list_conversation/7')!({}));
  await wait(3000);
  screen.getByText('Hello');
  expect([...topics.keys()]).toEqual(['/ovtopic-stream/detail_conversation/c1']);
});

it("marks messages that couldn't be sent, and sends no blank ones", async () => {
  await open({ ...PARTNER, conversation_id: 'c1' });
  // Spaces alone don't bring up the button, and the next message appears without the spaces around
  // it.
  fireEvent.changeText(field(), '  ');
  expect(screen.queryByRole('button', { name: 'Gửi' })).toBeNull();
  await write(' How are you? ');
  screen.getByText('How are you?');
  screen.getByText('Đã gửi');

  jest.mocked(line.sendSocketChat).mockReturnValue(false);
  await write('Are you there?');
  screen.getByText('Không gửi được.');
  // The earlier message was sent, but its mark disappears once a newer one has failed.
  expect(screen.queryByText('Đã gửi')).toBeNull();

  jest.mocked(line.sendSocketChat).mockReturnValue(true);
  const [tell] = jest.mocked(NetInfo.addEventListener).mock.lastCall!;
  act(() => tell({ isConnected: false } as never));
  // The socket would accept this message, but the device is offline, so it has to be marked as
  // well.
  await write('Offline');
  expect(screen.getAllByText('Không gửi được.')).toHaveLength(2);
  act(() => tell({ isConnected: true } as never));
  await write('Online');
  screen.getByText('Đã gửi');
});

it('reloads after the connection was lost, and keeps what the learner is typing', async () => {
  await open({ ...PARTNER, conversation_id: 'c1' });
  fireEvent.changeText(field(), 'I was just');
  // Puts the missed message in front of the older one, without telling the screen.
  history!.messages!.unshift({ id: 2, content: 'Missed', club_user_id: 8 });
  const [hear] = jest.mocked(line.listenToReconnect).mock.lastCall!;
  // Losing the connection doesn't load anything. Only the reconnection below does.
  act(() => hear(false));
  await wait(2000);
  expect(historiesAsked()).toHaveLength(1);

  act(() => hear(true));
  await wait(1500);
  screen.getByText('Missed');
  expect(field().props.value).toBe('I was just');
});

it('shows the second conversation if two were pressed quickly', async () => {
  await open({ ...PARTNER, conversation_id: 'c1' });
  history = { messages: [{ id: 2, content: 'Good morning', club_user_id: 9 }] };
  const userInfo = { club_user_id: 9, nickname: 'Minh', conversation_id: 'c2' };
  // Opens the route again with other parameters while it is already shown. The first
  // conversation's messages and its subscription both have to go.
  act(() => navigate('CHAT_SCREEN', { userInfo }));
  await wait(500);
  screen.getByText('Good morning');
  expect(screen.queryByText('Hello')).toBeNull();
  expect([...topics.keys()]).toEqual(['/ovtopic-stream/detail_conversation/c2']);
});

it("offers a retry if the history couldn't be loaded, and suggests a wave if it is empty", async () => {
  // The first load fails with status 500. The retry succeeds but brings no data, which counts as
  // an empty conversation and not as another failure.
  isServerDown = true;
  await open({ ...PARTNER, conversation_id: 'c1' });
  isServerDown = false;
  history = undefined;
  fireEvent.press(screen.getByRole('button', { name: 'Thử lại' }));
  await wait(500);
  screen.getByText('Vẫy tay chào Lan nào');
});

// This entry has a type but no user id, so there is nobody to write to: the field is missing, and
// neither a request nor a subscription is made.
it("shows the team's welcome without asking the server for anything", async () => {
  await open({ type: 'ADMIN', nickname: 'Team RUVI' });
  screen.getByText('Quản trị viên');
  screen.getByRole('button', { name: 'Tìm bạn chơi ngay' });
  expect(screen.queryByLabelText('Tin nhắn')).toBeNull();
  expect(sent()).toEqual([]);
  expect(topics.size).toBe(0);
});
