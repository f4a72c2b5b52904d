import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, wait } from '#/components/testing/render-route';
import { showError } from '#/components/toasts/toast-facade';
import { useClub } from '#/features/club/club-base/club';
import * as line from '#/features/club/club-base/connection/connections';
import { goBack } from '#/services/navigation';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import type { ClubConversation } from '../records';
import ListConversationScreen from './ListConversationScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/features/club/club-base/connection/connections');
jest.mock('#/features/club/club-base/club');

const NOW = '2026-12-27T13:05:00.000Z';

let written: ClubConversation[];
let isServerDown: boolean;
let seenAt: string;
let hearList: () => void;

const data: Record<string, (pages: number) => unknown> = {
  conversations: (pages) => ({
    conversations: written.slice(0, pages),
    has_more: written.length > pages,
  }),
  user_recommendation: () => [
    { club_user_id: 8, nickname: 'Lan', age: 'hoc_sinh' },
    { club_user_id: 9, nickname: 'Minh', age: 'sinh_vien' },
  ],
  user_status: () => ({ 1: seenAt }),
};

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(NOW) });
  jest.clearAllMocks();
  await AsyncStorage.clear();
  written = ['An', 'Bình', 'Chi'].map((nickname, place) => ({
    conversation_id: `c${place}`,
    club_user_id: place + 1,
    nickname,
    read: true,
  }));
  isServerDown = false;
  seenAt = 'online';
  jest.mocked(useClub).mockReturnValue({ user: { id: 7 } } as ReturnType<typeof useClub>);
  jest.mocked(line.listenToReconnect).mockReturnValue(() => {});
  jest.mocked(line.subscribeSocketChat).mockImplementation((_, hear) => {
    hearList = () => hear({});
    return () => {};
  });
  jest.mocked(transmit).mockImplementation(async ({ url }) => {
    const { pathname, searchParams } = new URL(url);
    const status = isServerDown ? 500 : 200;
    const reply = data[pathname.split('/').at(-1)!]?.(
      Number(searchParams.get('max_quantity_ratio')),
    );
    return { status, data: { status, data: reply }, headers: {} };
  });
});
afterEach(() => jest.useRealTimers());

async function open() {
  renderRoute('LIST_CONVERSATION_SCREEN', ListConversationScreen);
  await wait(500);
}
const press = async (name: RegExp | string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await wait(500);
};
const rows = () =>
  screen
    .getAllByRole('button')
    .map(({ props }) => String(props.accessibilityLabel))
    .filter((name) => name.includes(','));
const pagesAsked = () =>
  sent()
    .filter(({ what }) => what.endsWith('chat/conversations'))
    .map(({ query }) => Number(query.max_quantity_ratio));

it("stores the conversation with the club's own team on the device, as unread until it has been opened", async () => {
  await open();
  const record = {
    type: 'ADMIN',
    nickname: 'Team RUVI',
    latest_text: 'Chào mừng bạn đến với Club',
    isTick: true,
    latest_text_created_at: expect.stringMatching(/^2026-12-27T13:05:00\.\d{3}Z$/),
    read: false,
    avatar: null,
    club_user_id: null,
  };
  const stored = async () => JSON.parse((await AsyncStorage.getItem('RUVI'))!);
  expect(await stored()).toEqual(record);
  expect(Object.keys(await stored())).toEqual(Object.keys(record));

  await press(/Team RUVI, chưa đọc/);
  expect(frontParams()).toMatchObject({ userInfo: { type: 'ADMIN' } });
  expect(await stored()).toEqual({ ...record, read: true });
  act(goBack);
  await wait(500);
  screen.getByRole('button', { name: /^Team RUVI, Chào mừng/ });
});

it('shows an error when "Xem thêm" fails, and loads the same page with the next press', async () => {
  await open();
  isServerDown = true;
  await press('Xem thêm');
  expect(showError).toHaveBeenCalledTimes(1);
  // An automatic reload fails without an error message, and the list stays.
  act(hearList);
  await wait(500);
  expect(showError).toHaveBeenCalledTimes(1);
  screen.getByText('An');

  isServerDown = false;
  await press('Xem thêm');
  act(hearList);
  await wait(500);
  expect(pagesAsked()).toEqual([1, 2, 1, 2, 2]);
  screen.getByText('Bình');
});

it('shows at once who has written, and no longer suggests them', async () => {
  await open();
  expect(rows().filter((name) => name.startsWith('Lan'))).toEqual(['Lan, Học sinh, gửi tin nhắn']);
  written.unshift({ conversation_id: 'c8', club_user_id: 8, nickname: 'Lan', latest_text: 'Hi!' });
  act(hearList);
  await wait(500);
  expect(rows()[0]).toBe('Lan, chưa đọc, Hi!');
  expect(rows().filter((name) => name.startsWith('Lan'))).toHaveLength(1);
});

it("updates how long ago people were online, even if the server doesn't answer", async () => {
  seenAt = new Date(Date.parse(NOW) - 5000).toISOString();
  await open();
  screen.getByRole('button', { name: /^An, đang online/ });
  isServerDown = true;
  await wait(30_000);
  screen.getByText('1 phút');
  await wait(90_000);
  screen.getByText('2 phút');
});

it('offers a retry when nothing could be loaded', async () => {
  isServerDown = true;
  await open();
  isServerDown = false;
  await press('Thử lại');
  screen.getByText('An');
  screen.getByText('Gợi ý làm quen');
});
