/*
 * Tests the search screen, mostly against a store that records requests instead of sending them.
 * `beforeEach` renders a new screen, which asks for its first search at once, and the tests then
 * play the server through `find` and `fail`. These call the callbacks of the latest request, so a
 * test must trigger a search before it answers one. The test for a reply without data uses the
 * real store and the fake server instead.
 */
import { configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { showError } from '#/components/toasts/toast-facade';
import { updateSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import { serve } from '#/services/http/fake-server';
import { navigate } from '#/services/navigation';
import { trackingData } from '#/services/tracking';
import type { RequestPayload } from '#/store/answer';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { requestSearchTopic, type TopicSearch, type TopicSearchReply } from '../requests';
import SearchLearfeedScreen from './SearchLearfeedScreen';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/navigation', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('#/services/tracking');
jest.mock('#/components/toasts/toast-facade');

const cafe = { id: 12, name: 'Gọi cà phê' };
const categories = [{ name: 'Ăn uống' }];

let asked: RequestPayload<TopicSearch, TopicSearchReply>[];
let picks: (string | null | undefined)[];

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls, so that counts such as `told('no_result')` start from zero in each
  // test.
  jest.clearAllMocks();
  asked = [];
  picks = [];
  // This local store hides the imported one within `beforeEach`. Its reducer never changes the
  // state and just notes the actions that the tests look at.
  const store = configureStore({
    reducer: (state: null = null, action: UnknownAction) => {
      if (requestSearchTopic.match(action)) asked.push(action.payload);
      if (updateSearchStatus.match(action)) picks.push(action.payload.data.idSearch);
      return state;
    },
    // Without middleware nothing carries out a request, so it stays open until a test answers it.
    middleware: () => new Tuple(),
  });
  render(
    <Provider store={store}>
      <SearchLearfeedScreen />
    </Provider>,
  );
});
afterEach(() => jest.useRealTimers());

const find = (topics: TopicSearchReply['topics']) =>
  act(() => asked.at(-1)!.onSuccess!({ topics, categories }));
const fail = () => act(() => asked.at(-1)!.onFail!({ message: 'Máy chủ đang bận' }));
const type = (text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText('Tìm tình huống bạn muốn học'), text);
/**
 * Counts the analytics events with this widget name.
 */
const told = (name: string) =>
  jest.mocked(trackingData).mock.calls.filter(([{ widget_name }]) => widget_name === name).length;

it('reports a failed search as a failure, not as an empty result', () => {
  fail();
  expect(showError).toHaveBeenCalledWith({ title: 'Máy chủ đang bận' });
  fireEvent.press(screen.getByLabelText('Thử lại'));
  expect(asked).toHaveLength(2);
  find([cafe]);

  type('trà');
  fail();
  // The topic found before is still on the screen: a failed search doesn't clear the list.
  // `getByText` throws if the text is missing, so it works as a check.
  screen.getByText('Gọi cà phê');
  expect(told('no_result')).toBe(0);

  type('trà đá');
  find([]);
  screen.getByText('Không có tình huống');
  expect(told('no_result')).toBe(1);
});

it('shows an empty result if the reply has no data', async () => {
  // From here on `store` is the imported one. The screen from `beforeEach` never gets a reply, so
  // the single `no_result` below comes from the screen rendered here.
  startStore([{ slices: flagSlices }]);
  serve();
  render(
    <Provider store={store}>
      <SearchLearfeedScreen />
    </Provider>,
  );
  // Long enough for the pause that the search waits for, and for the reply to arrive.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  screen.getByText('Không có tình huống');
  expect(showError).not.toHaveBeenCalled();
  expect(told('no_result')).toBe(1);
});

it('searches within a category until the category is pressed again', () => {
  find([cafe]);
  fireEvent.press(screen.getByText('Ăn uống'));
  find([cafe]);
  expect(screen.queryByText('Tình huống đề xuất cho bạn')).toBeNull();
  // A single space isn't empty, so the screen passes it on as a keyword and a new search starts.
  // The category stays chosen.
  type(' ');
  find([cafe]);
  fireEvent.press(screen.getByText('Ăn uống'));
  screen.getByText('Tình huống đề xuất cho bạn');
  // An unset keyword or category is left out of the data altogether. The last entry shows that the
  // second press drops the category but keeps the keyword.
  expect(asked.map(({ data }) => data)).toEqual([
    { isDelay: true },
    { isDelay: true, category: 'Ăn uống' },
    { isDelay: true, category: 'Ăn uống', keyword: ' ' },
    { isDelay: true, keyword: ' ' },
  ]);
});

it('gives each pick a new search id, even for the same topic, and opens the road', () => {
  find([cafe]);
  fireEvent.press(screen.getByText('Gọi cà phê'));
  // The screen opens from a timer, so right after the press nothing has happened yet.
  expect(navigate).not.toHaveBeenCalled();
  act(() => jest.runOnlyPendingTimers());
  expect(navigate).toHaveBeenCalledWith('HOME_SCREEN');
  fireEvent.press(screen.getByText('Gọi cà phê'));
  expect(picks).toEqual([expect.stringMatching(/_12$/), expect.stringMatching(/_12$/)]);
  // The ids share the ending `_12`, the topic's id, but differ before it. The same topic picked
  // twice thus still counts as a change.
  expect(picks[0]).not.toBe(picks[1]);
});
