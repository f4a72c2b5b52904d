/*
 * Tests the notification centre through the real store and navigation, with the transport, the
 * tracking and the drawing of a post replaced. A test first sets the server's reply with `answer`,
 * then mounts the app and enters the centre with `open`, and checks what is shown, sent or
 * tracked. Time is faked, so nothing loads until `pass` moves the clock.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { notifications } from '#/features/account/notifications/feature';
import { ItemNewFeed } from '#/features/news/news-posts/ItemNewFeed';
import { GlobalVariable } from '#/services/global-variable';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, navigationRef } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { startStore, store } from '#/store/store';

import type { FeedTab } from '../records';
import NotificationHomeScreen from './NotificationHomeScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/tracking');

jest.mock('#/features/news/news-posts/ItemNewFeed', () => ({ ItemNewFeed: jest.fn() }));

/**
 * Draws the props as text, so that a test can read them: a liked post of Lan with 7 likes becomes
 * "Lan: 7 ♥". The recorded calls also tell which posts were rendered.
 */
const drawPost = jest.mocked(ItemNewFeed).mockImplementation((props) => {
  const { data, index, isFavorite, numberLike, setCurrentIndex, updateFavorite } = props;
  return (
    <>
      <Pressable onPress={() => updateFavorite(index)}>
        <Text>{`${data.owner_name}: ${numberLike}${isFavorite ? ' ♥' : ''}`}</Text>
      </Pressable>
      <Pressable onPress={() => setCurrentIndex(index)}>
        <Text>{`Play ${data.owner_name}`}</Text>
      </Pressable>
    </>
  );
});

/**
 * As this tab is the current one, its posts serve as the first page and aren't requested again.
 * `notices` lacks the flag, so its first page is requested although the reply contains it.
 */
const news: FeedTab = {
  type: 'NEWSFEED',
  is_current: true,
  data: {
    posts: [
      { post_id: 1, owner_name: 'Quibo', favorite_counts: 4 },
      { post_id: 2, owner_name: 'Lan', favorite_counts: 7, is_favorite: true },
    ],
    total_page: 1,
  },
};
const notices: FeedTab = {
  type: 'NOTIFICATION',
  tab_name: '',
  data: {
    'noti-campaigns': [
      { id: 7, title: 'Bài mới', content: 'Có 3 bài mới', router_button_tab: 'tab_gym' },
      { id: 8, title: 'Bảo trì', content: 'Đêm nay', router_button_tab: 'tab_gym', post_url: '' },
    ],
    total_page: 1,
  },
};

/**
 * The centre is opened from a start screen, so that there is a screen to go back to.
 */
const Stack = createStackNavigator();
const Start = () => <Text>Start</Text>;

// The store is started once and shared by the tests, while the clock, the recorded calls and the
// token are set before each.
beforeAll(() => startStore([notifications]));
beforeEach(() => {
  jest.useFakeTimers();
  // This forgets the calls but keeps the implementations, so `drawPost` goes on drawing.
  jest.clearAllMocks();
  GlobalVariable.accessToken = 'lan';
});
afterEach(() => jest.useRealTimers());

/**
 * Every request gets this same reply, whichever tab it asks for, and each tab picks out its own
 * part. Without `tabs`, the reply has no data.
 */
const answer = (tabs?: FeedTab[]) =>
  jest.mocked(transmit).mockImplementation(async () => ({
    status: 200,
    data: { status: 200, data: tabs && { tabs } },
    headers: {},
  }));

/**
 * The async variant also lets promises settle between timers, which replies need in order to
 * arrive.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

const goTo = (params?: { initTab: 'NOTI' }) =>
  act(() => (navigationRef.navigate as (name: string, params?: object) => void)('CENTRE', params));

async function open(params?: { initTab: 'NOTI' }) {
  render(
    <Provider store={store}>
      <SafeAreaProvider
        initialMetrics={{
          frame: { x: 0, y: 0, width: 375, height: 812 },
          insets: { top: 0, right: 0, bottom: 0, left: 0 },
        }}
      >
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
            <Stack.Screen name="START" component={Start} />
            <Stack.Screen name="CENTRE" component={NotificationHomeScreen} />
          </Stack.Navigator>
        </NavigationContainer>
      </SafeAreaProvider>
    </Provider>,
  );
  goTo(params);
  // Waits for the first reply, and then for the two tabs, which load one after another.
  for (let round = 0; round < 3; round++) await pass(200);
}

/**
 * Lists the GET requests in order, as tab and page. The centre's first request names no tab and so
 * appears as undefined.
 */
const asked = () =>
  sent().flatMap(({ what, query: { tab_type, page } }) =>
    what.startsWith('GET') ? [tab_type && `${tab_type} ${page}`] : [],
  );
const shownTab = () => screen.getByRole('tab', { selected: true }).props.accessibilityLabel;

// Each row holds a title, the server's tabs, the route's params, the tab expected to be open and
// the expected requests. In the third, the news are still the server's current tab, so only the
// notices are requested, although these are shown.
it.each<[string, FeedTab[] | undefined, { initTab: 'NOTI' } | undefined, string, unknown[]]>([
  [
    'the news if the server picks it',
    [news, notices],
    undefined,
    'Bảng tin',
    [undefined, 'NOTIFICATION 1'],
  ],
  [
    'the notices if the server picks them',
    [
      { ...news, is_current: false },
      { ...notices, is_current: true },
    ],
    undefined,
    'Thông báo',
    [undefined, 'NEWSFEED 1'],
  ],
  [
    'the notices if the learner has tapped a push',
    [news, notices],
    { initTab: 'NOTI' },
    'Thông báo',
    [undefined, 'NOTIFICATION 1'],
  ],
  [
    'the news if the reply is empty',
    undefined,
    undefined,
    'Bảng tin',
    [undefined, 'NEWSFEED 1', 'NOTIFICATION 1'],
  ],
])(
  'opens on %s, and requests the first pages that are missing',
  async (_, tabs, params, tab, requests) => {
    answer(tabs);
    await open(params);
    expect(shownTab()).toBe(tab);
    expect(asked()).toEqual(requests);
  },
);

it('shows a tab as empty if the server leaves it out', async () => {
  answer([news]);
  await open({ initTab: 'NOTI' });
  // `getByText` throws if nothing matches, so this line is itself the check.
  screen.getByText('Bạn chưa có thông báo nào rồi ☺️');
});

it('opens again, on the notices, when a push is tapped while it is open', async () => {
  answer([news, notices]);
  await open();
  // This changes the params of the open screen. Its new key mounts the centre again, so the same
  // two requests are sent a second time.
  goTo({ initTab: 'NOTI' });
  for (let round = 0; round < 3; round++) await pass(200);
  expect(shownTab()).toBe('Thông báo');
  expect(asked()).toEqual([undefined, 'NOTIFICATION 1', undefined, 'NOTIFICATION 1']);
});

it('lets the learner try again if the first request fails', async () => {
  jest
    .mocked(transmit)
    .mockResolvedValue({ status: 500, problem: 'SERVER_ERROR', data: {}, headers: {} });
  await open();
  // The server must recover before the press, because the retry is sent with whatever reply is set
  // then.
  answer([news, notices]);
  fireEvent.press(screen.getByRole('button', { name: 'Thử lại' }));
  await pass(200);
  screen.getByText('Quibo: 4');
});

it('shows a changed like at once, and renders only that post', async () => {
  answer([news, notices]);
  await open();
  // Only renders caused by the presses should count. The post was liked when it loaded, so the
  // likes go from 7 to 6, back to 7 and to 6 again.
  drawPost.mockClear();
  fireEvent.press(screen.getByText('Lan: 7 ♥'));
  fireEvent.press(screen.getByText('Lan: 6'));
  fireEvent.press(screen.getByText('Lan: 7 ♥'));
  screen.getByText('Lan: 6');
  expect(drawPost.mock.calls.map(([{ data }]) => data.post_id)).toEqual([2, 2, 2]);
});

it('forgets which post was playing when it closes', async () => {
  answer([news, notices]);
  await open();
  fireEvent.press(screen.getByText('Play Lan'));
  // The index counts from 0, so Lan's post has index 1, although its id is 2.
  expect(store.getState().noti.playingIndex).toBe(1);
  act(goBack);
  await pass(500);
  expect(store.getState().noti.playingIndex).toBeNull();
});

it('tracks a tab when the centre opens on it, when the learner leaves it, and after five seconds', async () => {
  answer([news, notices]);
  await open({ initTab: 'NOTI' });
  fireEvent.press(screen.getByRole('tab', { name: 'Bảng tin' }));
  await pass(4000);
  // The first entry comes from opening, the second from leaving the notices. Changing the tab
  // restarts the five seconds, so 4000 ms later the news aren't tracked yet, but after 6000 ms
  // they are.
  expect(jest.mocked(trackingScreen).mock.calls.flat()).toEqual(['noti', 'noti']);
  await pass(2000);
  expect(jest.mocked(trackingScreen).mock.calls.flat()).toEqual(['noti', 'noti', 'feed']);
});

it('marks a notice as read at its first press, and sends this only once', async () => {
  answer([news, notices]);
  await open({ initTab: 'NOTI' });
  expect(screen.getAllByLabelText('Chưa đọc')).toHaveLength(2);
  // A function, so that each use finds the notice as it is after the latest press.
  const notice = () => screen.getByRole('button', { name: /Bài mới/ });
  fireEvent.press(notice());
  expect(notice()).toBeExpanded();
  fireEvent.press(notice());
  expect(notice()).toBeCollapsed();
  expect(screen.getAllByLabelText('Chưa đọc')).toHaveLength(1);
  const saves = sent().filter(({ what }) => what.startsWith('PUT'));
  expect(saves.map(({ what }) => what)).toEqual(['PUT /usersv/api/v1/noti-campaign/7']);
  // The other notice has an empty address, so it has nothing to open.
  expect(screen.getAllByRole('button', { name: 'Tìm hiểu ngay' })).toHaveLength(1);
});

it('keeps a notice marked as read if the learner leaves and comes back before it is saved', async () => {
  // A copy, because other tests use `notices` too.
  const readNotices = structuredClone(notices);
  readNotices.data!['noti-campaigns']![0]!.is_open = true;
  answer([{ ...notices, is_current: true }]);
  await open({ initTab: 'NOTI' });
  // The next request, which the press sends, stays pending until `end` is called. The real `end`
  // exists only once that request has been made.
  let end = () => {};
  jest.mocked(transmit).mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        end = () => resolve({ status: 200, data: { status: 200 }, headers: {} });
      }),
  );
  const unread = () => screen.queryAllByLabelText('Chưa đọc').length;
  const before = unread();
  fireEvent.press(screen.getByText('Bài mới'));
  expect(unread()).toBe(before - 1);

  act(() => goBack());
  goTo({ initTab: 'NOTI' });
  await pass(1000);
  // Until here, a reply would still show the notice as unread. From now on the server knows that
  // it is read, and only then does the save finish.
  answer([{ ...readNotices, is_current: true }]);
  end();
  for (let round = 0; round < 3; round++) await pass(200);
  screen.getByText('Bài mới');
  // The count must be the same as right after the press, so the notice hasn't become unread again.
  expect(unread()).toBe(before - 1);
});
