/*
 * Puts the sheets of this folder into one simulated room and drives them as a learner, a partner
 * and the server would. Presses go through the rendered buttons, the partner's moves come in
 * through listeners caught from the mocked subscribeSocket, and replies come from a mocked
 * transport. Each test calls open first, because only a rendered room has subscribed to the topics
 * that hear needs. Time is fake, so waits and closing windows advance only when pass is called.
 * Results are read from the screen, from room.exit and from the calls that the mocks recorded.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';

import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { getActivitySuccess } from '#/features/club/club-base/actions';
import * as line from '#/features/club/club-base/connection/connections';
import type { RoomInfo, RoomTopic } from '#/features/club/club-base/records';
import { clubReducer } from '#/features/club/club-base/slice';
import { renderInClub } from '#/features/club/club-base/testing/render-in-club';
import { user } from '#/features/club/club-game/testing/stay';
import { useGame } from '#/features/club/club-game/use-game';
import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import { logEvent } from '#/services/analytics';
import { handleInitEnv } from '#/services/club-env';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { GlobalReport } from './GlobalReport';
import { ModalChooseActivity } from './ModalChooseActivity';
import { ModalContinueInvitation } from './ModalContinueInvitation';
import { ModalKeepWaiting } from './ModalKeepWaiting';
import { ModalScore } from './ModalScore';
import { PartnerMessages, type Addressee } from './PartnerMessages';

// Jest hoists these calls above the imports, so the sheets receive the mocks as well. The
// automatic ones return undefined until beforeEach gives them results.
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/analytics');
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/features/club/club-base/connection/connections');
jest.mock('#/media/global-audio');

const { sendSocket, sendSocketChat, subscribeSocket } = jest.mocked(line);
/**
 * Listeners by address. A later subscription to the same address replaces the earlier one, so hear
 * reaches the room that was rendered last.
 */
const topics = new Map<string, (message: object) => void>();

/**
 * The learner. The id 7 comes back as sender_id in a message and at the end of the rating address.
 */
const lan = user(7, 'owner1');
/**
 * The partner. The id 8 and turn_play 108 come back in the body of the rating.
 */
const nam = user(8, 'owner2', { username: 'Trần Nam', age: 'sinh_vien', turn_play: 108 });
/**
 * Without an activity, the room asks for one; CHOSEN has both an activity and a partner.
 */
const ALONE: RoomInfo = { room: 'room-1', users: [lan] };
const CHOSEN: RoomInfo = { room: 'room-1', activity: 'guessing_word', users: [lan, nam] };

const report = createRef<GlobalReportHandle>();

/** Simulates a room's screen with the sheets of this folder. */
function Sheets({ roomInfo }: { roomInfo: RoomInfo }) {
  // Every sheet gets the same room, so a socket message can close one and open another. This press
  // belongs to the game and hides the helper of the same name below.
  const { room, press, tell } = useGame({ jitsiToken: 'pass', roomInfo, userInfo: lan });
  // Set in two ways: the picture starts with the card, the score sheet goes straight to the
  // message. Clearing it unmounts the message window together with its state.
  const [to, setTo] = useState<Addressee>();
  return (
    <>
      <Text>{`Left: ${room.exit}`}</Text>
      <Text>{room.toast?.text}</Text>
      <Text onPress={() => setTo({ user: nam, isWriting: false })}>Picture</Text>
      <ModalScore
        room={room}
        press={press}
        onClose={() => {}}
        onKeepInTouch={(keptUser) => setTo({ user: keptUser, isWriting: true })}
      />
      <ModalChooseActivity room={room} press={press} />
      <ModalKeepWaiting room={room} press={press} />
      <ModalContinueInvitation room={room} press={press} />
      <PartnerMessages
        room={room}
        to={to}
        onClose={() => setTo(undefined)}
        onWritten={() => tell({ type: 'written' })}
      />
      <GlobalReport ref={report} room={room} />
    </>
  );
}

/**
 * The async form also lets promises settle between timers, which replies from the mocked transport
 * depend on.
 */
const pass = (ms = 1000) => act(() => jest.advanceTimersByTimeAsync(ms));
const button = (name: string) => screen.getByRole('button', { name });
/**
 * Called without a way, it looks for "Left: undefined", which means that the learner is still in
 * the room. Hidden elements count, since an open window may cover this text.
 */
const hasLeft = (way?: string) => screen.queryByText(`Left: ${way}`, OUT_OF_SIGHT) !== null;
const OUT_OF_SIGHT = { includeHiddenElements: true };

/** Presses twice, as fast fingers do. */
async function press(name: string, after = 1000) {
  // The button is looked up once and both presses share one act, so the second arrives before the
  // screen has reacted to the first. Expectations of a single message therefore also prove that a
  // double press is harmless.
  const pressed = button(name);
  act(() => {
    fireEvent.press(pressed);
    fireEvent.press(pressed);
  });
  await pass(after);
}

async function hear(topic: RoomTopic, message: Partial<RoomInfo>) {
  // Throws if nobody has subscribed to the topic, so a wrong address fails the test instead of
  // passing unnoticed.
  act(() => topics.get(`/ovtopic-stream/room-1/${topic}`)!(message));
  await pass();
}

/**
 * Shortens '/app/ovdiscuss-stream/v2/room-1/restart' to 'restart'. Attempts for which sendSocket
 * returned false are listed too, which is why tests clear the mock before they try again.
 */
const messages = () =>
  sendSocket.mock.calls.map(([address]) => address.replace('/app/ovdiscuss-stream/v2/room-1/', ''));

/**
 * The 1.5 seconds spent here also count towards any timer that the room starts when it is drawn.
 */
async function open(roomInfo: RoomInfo) {
  renderInClub({ screens: { ROOM_GAME_SCREEN: () => <Sheets roomInfo={roomInfo} /> } });
  await pass(1500);
}

// The store is started once and keeps its state from test to test, so beforeEach has to put the
// activities back.
beforeAll(() => startStore([{ slices: { ...flagSlices, club: clubReducer } }]));

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but keeps return values. A false left by an earlier test is
  // therefore overwritten below.
  jest.clearAllMocks();
  // Unlike clearing, a reset also drops one-time replies that an earlier test queued and never
  // used.
  jest.mocked(transmit).mockReset();
  jest.mocked(transmit).mockResolvedValue({ status: 200, headers: {}, data: { status: 200 } });
  jest.mocked(line.holdSocket).mockReturnValue(() => {});
  sendSocket.mockReturnValue(true);
  sendSocketChat.mockReturnValue(true);
  // Keeps the listener instead of opening a connection. Unsubscribing does nothing here, so an
  // entry stays until the address is subscribed to again.
  subscribeSocket.mockImplementation((address, hearIt) => {
    topics.set(address, hearIt as (message: object) => void);
    return () => {};
  });
  store.dispatch(
    getActivitySuccess({ data: { activities: [{ activity: 'mini_talk', title: 'Trò chuyện' }] } }),
  );
});
afterEach(() => jest.useRealTimers());

describe('the choice of the activity', () => {
  it("stays open if the activity couldn't be sent, and has no cancel button at first", async () => {
    await open(ALONE);
    expect(screen.queryByText('Huỷ')).toBeNull();
    sendSocket.mockReturnValue(false);
    await press('Trò chuyện');
    expect(showError).toHaveBeenCalled();
    // Forgets the failed attempt, so that the list below holds only what the second try sent.
    sendSocket.mockClear().mockReturnValue(true);
    await press('Trò chuyện');
    expect(messages()).toEqual(['activity/mini_talk']);
    expect(screen.queryByText('Lựa chọn hoạt động')).toBeNull();
  });

  it('can be cancelled if it is empty, and the learner leaves the room once it has closed', async () => {
    store.dispatch(getActivitySuccess({ data: { activities: [] } }));
    await open(ALONE);
    // After 300 ms the window is still closing and the exit isn't set; a further second completes
    // it. Leaving at the press itself would fail the next expectation.
    await press('Huỷ', 300);
    expect(hasLeft()).toBe(true);
    await pass();
    expect(hasLeft('back')).toBe(true);
    expect(messages()).toEqual([]);
  });
});

describe('the question whether to go on waiting', () => {
  it('appears once for each wait, and disappears when somebody joins', async () => {
    await open({ ...CHOSEN, users: [lan] });
    await pass(20_000);
    await press('Tiếp tục chờ');
    // Longer than the 20 seconds that brought the question up, so a timer that started again after
    // the answer would be noticed.
    await pass(30_000);
    expect(screen.queryByText(/tiếp tục chờ chứ/)).toBeNull();

    await hear('join', CHOSEN);
    // The partner's exit begins a new wait, for which the question may come once more.
    await hear('exit', { ...CHOSEN, users: [lan] });
    await pass(20_000);
    expect(screen.getByText(/tiếp tục chờ chứ/)).toBeOnTheScreen();
    await hear('join', CHOSEN);
    expect(screen.queryByText(/tiếp tục chờ chứ/)).toBeNull();
    expect(hasLeft()).toBe(true);
  });

  it('leads to the lobby if the learner declines', async () => {
    await open({ ...CHOSEN, users: [lan] });
    await pass(20_000);
    await press('Thoát');
    expect(hasLeft('lobby')).toBe(true);
  });
});

describe('the invitation to another game', () => {
  // The invitation is a flag on the partner's record, not a message of its own kind.
  const invite = () => hear('continue', { users: [lan, { ...nam, is_continue: true }] });

  it("is accepted once, and stays open if the answer wasn't sent", async () => {
    await open(CHOSEN);
    await invite();
    expect(screen.getByText('Trần Nam muốn tiếp tục tham gia hoạt động cùng bạn.')).toBeTruthy();
    sendSocket.mockReturnValue(false);
    await press('Chấp nhận');
    sendSocket.mockClear().mockReturnValue(true);
    await press('Chấp nhận');
    // Two presses, but one 'restart': the sheet must ignore the second after a successful send.
    expect(messages()).toEqual(['restart']);
    expect(screen.queryByText('Lời mời tham gia')).toBeNull();
    expect(hasLeft()).toBe(true);
  });

  it('disappears when the partner leaves, and leads to the lobby if refused', async () => {
    await open(CHOSEN);
    await invite();
    await hear('exit', { ...CHOSEN, users: [lan] });
    expect(screen.queryByText('Lời mời tham gia')).toBeNull();
    // The same partner comes back and invites again, so the withdrawn invitation mustn't block a
    // new one.
    await hear('join', CHOSEN);
    await invite();
    await press('Từ chối');
    expect(hasLeft('lobby')).toBe(true);
  });
});

describe('the score sheet', () => {
  const heart = (count: number) => button(`${count} tim`);

  it("gives hearts only once, unless they couldn't be sent", async () => {
    await open(CHOSEN);
    await hear('finish', {});
    sendSocket.mockReturnValue(false);
    await press('3 tim');
    // After a failed send the hearts can still be pressed. Once 2 hearts have gone out, the others
    // are disabled too, as the check of heart 1 shows.
    expect(heart(3)).toBeEnabled();
    sendSocket.mockClear().mockReturnValue(true);
    await press('2 tim');
    expect(heart(1)).toBeDisabled();
    expect(sendSocket.mock.calls).toEqual([
      [
        expect.stringMatching(/rating_partner\/7$/),
        { club_partner_id: 8, favorite_score: 2, turn_play: 108, activity: 'guessing_word' },
      ],
    ]);
  });

  // The third case is a reply without an answer. It counts as not knowing, so nothing is offered;
  // only an explicit false leads to the offer.
  it.each([
    [false, true],
    [true, false],
    [undefined, false],
  ])(
    'offers to keep in touch only if the two have never written (have written: %s, offers: %s)',
    async (data, offers) => {
      await open(CHOSEN);
      // Both replies must be in place before 'finish' arrives, because hear lets a second pass in
      // which requests are answered.
      serve(undefined);
      serve(data);
      await hear('finish', {});
      const asked = sent().find(({ what }) => what.endsWith('is_exist_conversation'));
      expect(asked?.query).toMatchObject({ user_from: 'KIVO', check_club_user_id: '8' });
      expect(screen.queryByText('Giữ liên lạc với Nam') !== null).toBe(offers);
    },
  );
});

describe('a message to another player', () => {
  const field = () => screen.getByLabelText('Lời nhắn');
  // The message opens only after the card has hidden, so the steps need time between them:
  // picture, card, button, card gone, message.
  const write = async () => {
    fireEvent.press(screen.getByText('Picture'));
    await pass();
    await press('Để lại lời nhắn');
    await pass();
  };

  it('stays open until it has been sent, and is sent once', async () => {
    await open(CHOSEN);
    await write();
    expect(screen.getByText('Gửi lời nhắn đến Nam')).toBeOnTheScreen();
    expect(field().props.value).toMatch(/mình là Lan\. /);
    // Blanks alone don't count as a message. The spaces around ' Chào Nam ' stay in the field but
    // are missing from what is sent.
    fireEvent.changeText(field(), '  ');
    expect(button('Gửi')).toBeDisabled();
    fireEvent.changeText(field(), ' Chào Nam ');
    // A false result leaves the window at the message step, so the learner's words survive the
    // error.
    sendSocketChat.mockReturnValue(false);
    await press('Gửi');
    expect(showError).toHaveBeenCalledTimes(1);
    expect(field().props.value).toBe(' Chào Nam ');

    sendSocketChat.mockClear().mockReturnValue(true);
    await press('Gửi');
    expect(sendSocketChat.mock.calls).toEqual([
      [
        '/app/ovdiscuss-stream/chat/normal_message',
        {
          receiver_id: 8,
          content: 'Chào Nam',
          user_from: 'KIVO',
          media_message_type: null,
          sender_id: 7,
        },
      ],
    ]);
    // The window has hidden by now. After a successful send, that calls onWritten, through which
    // Sheets tells the room.
    expect(screen.getByText('Gửi tin nhắn thành công')).toBeOnTheScreen();
    expect(logEvent).toHaveBeenCalledWith(
      'gesture',
      expect.objectContaining({ screen_name: 'tab_club/doan_tu', widget_name: 'gui_tin_nhan' }),
    );
  });

  it('starts with the greeting again after it was discarded', async () => {
    await open(CHOSEN);
    await write();
    fireEvent.changeText(field(), 'x');
    // Several buttons may carry this name; the last one in the tree is the one of the message
    // window.
    fireEvent.press(screen.getAllByRole('button', { name: 'Đóng' }).at(-1)!);
    await pass();
    expect(screen.queryByLabelText('Lời nhắn')).toBeNull();
    await write();
    // Closing cleared the addressee, so the window was mounted anew and the 'x' is gone.
    expect(field().props.value).toMatch(/^Chào đằng ấy/);
  });
});

it('keeps a problem report until the server has accepted it', async () => {
  const thank = jest.fn();
  handleInitEnv({ onShowPopupReport: thank, globalVariant: { accessToken: 't' } });
  await open(CHOSEN);
  serve({ issue: ['A', 'B'] });
  // Despite its name, this call brings the report up: its choices can be pressed afterwards.
  act(() => report.current?.collapse());
  await pass();
  expect(sent().at(-1)?.query).toMatchObject({ feature: 'club', screen: 'DOAN_TU', product: 'KV' });
  fireEvent.press(screen.getByRole('radio', { name: 'B' }));

  serveFailure();
  await press('Gửi');
  expect(showError).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('radio', { name: 'B', checked: true })).toBeOnTheScreen();
  expect(thank).not.toHaveBeenCalled();

  // Drops the requests made so far, so that the first call below is the repeated report and the
  // count of 1 covers both presses.
  jest.mocked(transmit).mockClear();
  await press('Gửi');
  const [form] = jest.mocked(transmit).mock.calls.map(([{ body }]) => body as FormData);
  // Iterating over a form yields pairs of name and value. The part issue_user is itself JSON text
  // and needs parsing.
  const parts = Object.fromEntries(form as never) as Record<string, string>;
  expect(JSON.parse(parts.issue_user!)).toMatchObject({ issue: 'B', feature: 'club' });
  expect(transmit).toHaveBeenCalledTimes(1);
  expect(thank).toHaveBeenCalledTimes(1);
  await pass();
  expect(screen.queryByText('Gửi')).toBeNull();
});
