import { render } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { readScreen } from '#/components/testing/read-screen';
import { getActivitySuccess } from '#/features/club/club-base/actions';
import type { ClubRoomUser, Role, RoomInfo } from '#/features/club/club-base/records';
import { clubReducer } from '#/features/club/club-base/slice';
import { enterGame, WAITS, type Room } from '#/features/club/club-game/room';
import { startStore, store } from '#/store/store';

import { RoomBody } from './RoomBody';
import { RoomFoot } from './RoomFoot';

const an: ClubRoomUser = { club_user_id: 1, role: 'owner1', username: 'Nguyễn Minh An' };
const ha: ClubRoomUser = { club_user_id: 2, role: 'owner2', username: 'Trần Hà', score: 3 };
const viewers: Record<string, ClubRoomUser> = {
  owner1: an,
  owner2: ha,
  guest: { club_user_id: 3, role: 'guest' },
};

const words = {
  data: [{ id: 1, word: 'coffee', answer: 'c _ _', word_type: '(n) ', meaning_vi: 'cà phê' }],
  current_learn_index: 0,
};
const topics = {
  data: [{ id: 1, topic: 'Food', topic_content: 'Lunch?' }],
  current_learn_index: 0,
};

/** Renders the room for a user with this role, and returns the texts below the players. */
function read(role: Role, info: Partial<RoomInfo>, state: Partial<Room>) {
  const roomInfo = { room: 'r1', users: [an, ha], ...info };
  const room: Room = {
    ...enterGame({ jitsiToken: '', roomInfo, userInfo: viewers[role]! }, 0),
    isLoading: false,
    ends: { ready: WAITS.ready },
    ...state,
  };
  const press = () => true;
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <RoomBody room={room} press={press} onChooseTopics={() => {}} />
        <RoomFoot room={room} press={press} />
      </SafeAreaInsetsContext>
    </Provider>,
  );
  return readScreen();
}

const WATCHING = ['Bạn đang xem trực tiếp', 'Bạn không thể chơi cùng mọi\u00a0người'];
const guessing = { activity: 'guessing_word' } as const;
const phase = (status: string) => ({ phase: { status, length: 60 }, cards: words });

beforeAll(() => {
  startStore([{ slices: { club: clubReducer } }]);
  const activities = [{ activity: 'guessing_word', title: 'Đoán từ' }] as const;
  store.dispatch(getActivitySuccess({ data: { activities: [...activities] } }));
});

it.each<[string, Partial<RoomInfo>, Partial<Room>, Partial<Record<Role, string[]>>]>([
  [
    'while a player is alone',
    { users: [an] },
    {},
    { owner1: ['Đang đợi bạn học tham gia ...', 'Bắt đầu ngay'] },
  ],
  [
    'before an activity is chosen',
    {},
    {},
    {
      owner1: ['Chờ bạn chơi sẵn sàng nhé', 'Bắt đầu ngay'],
      owner2: ['Đợi một lát', 'Bạn chơi đang chọn hoạt động', 'Tôi đã sẵn sàng'],
      guest: ['Đợi một lát', 'Bạn chơi đang chọn hoạt động', ...WATCHING],
    },
  ],
  [
    'once an activity is chosen',
    guessing,
    {},
    {
      owner1: ['Đoán từ', 'Chờ bạn chơi sẵn sàng nhé', 'Bắt đầu ngay'],
      owner2: [
        'Đoán từ',
        'Hãy sẵn sàng trong 10s',
        'nếu không bạn sẽ tự động rời phòng',
        'Tôi đã sẵn sàng',
      ],
      guest: ['Đoán từ', 'Chờ bạn chơi bắt đầu hoạt động', ...WATCHING],
    },
  ],
  [
    'until the room has answered',
    guessing,
    { ends: {} },
    { owner2: ['Đoán từ', 'Đợi một lát', 'Tôi đã sẵn sàng'] },
  ],
  [
    'while a game in play is loading',
    guessing,
    { ...phase('playing'), isLoading: true },
    { guest: ['Đoán từ', 'Đang kết nối...', ...WATCHING] },
  ],
  [
    'once the second player is ready',
    guessing,
    { isReady: true },
    {
      owner1: ['Đoán từ', 'Bạn chơi đã sẵn sàng', 'Hoạt động sẽ bắt đầu sau 10s', 'Bắt đầu ngay'],
      owner2: ['Đoán từ', 'Chờ bạn chơi bắt đầu hoạt động', 'Huỷ'],
      guest: ['Đoán từ', 'Chờ bạn chơi bắt đầu hoạt động', ...WATCHING],
    },
  ],
  [
    'before the first word',
    guessing,
    phase('pre_start'),
    { owner1: ['Lượt chơi đầu tiên An hãy mô tả từ vựng cho Hà đoán nhé.'] },
  ],
  [
    'while a word is guessed',
    guessing,
    phase('playing'),
    {
      owner1: ['coffee', '(n) cà phê', 'Bỏ qua', 'Chính xác'],
      owner2: ['c _ _', '(n) '],
      guest: ['c _ _', '(n) ', ...WATCHING],
    },
  ],
  [
    'after the last word',
    guessing,
    { ...phase('playing'), cards: { ...words, current_learn_index: 1 } },
    { owner1: [], owner2: [], guest: WATCHING },
  ],
  [
    'when the players swap roles',
    guessing,
    phase('pre_switch'),
    { owner2: ['3 từ được Hà trả lời chính xác\nĐến lượt An đoán từ rồi'] },
  ],
  [
    'in a talk, from its first phase on',
    { activity: 'mini_talk' },
    { ...phase('pre_start'), cards: topics },
    { owner1: ['FOOD', 'Lunch?'], guest: ['FOOD', 'Lunch?', ...WATCHING] },
  ],
])('shows each role the right texts %s', (_, info, state, texts) => {
  for (const [role, expected] of Object.entries(texts)) {
    expect([role, ...read(role as Role, info, state)]).toEqual([role, ...expected]);
  }
});
