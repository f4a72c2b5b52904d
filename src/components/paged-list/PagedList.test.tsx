/*
 * Tests `PagedList` together with `usePages` on a real store. The reducer collects the payload of
 * each request in `asked`, and nothing is answered until a test calls one of the payload's
 * callbacks, so the tests decide the order of replies. Scrolling, pulling and measuring are
 * imitated by firing the events of the native components.
 */
import { configureStore, createAction, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, RefreshControl } from 'react-native';
import { Provider } from 'react-redux';

import type { RequestPayload } from '#/store/answer';

import { Text } from '../Text';
import { showError } from '../toasts/toast-facade';
import { PagedList } from './PagedList';
import { usePages } from './use-pages';

jest.mock('../toasts/toast-facade');

type Data = { word: string; page: number };
const requestWords = createAction<RequestPayload<Data, string[]>>('WORDS');

let asked: RequestPayload<Data, string[]>[];
const onLoaded = jest.fn();

function Words({ word }: { word: string }) {
  const pages = usePages(requestWords, {
    dataOf: (page) => ({ word, page }),
    // Five pages are more than any test here loads, so a missing request is never due to the end
    // of the list.
    read: (items) => ({ items, totalPages: 5 }),
    idOf: (item) => item,
    onLoaded,
  });
  return (
    <PagedList
      canPull
      pages={pages}
      data={pages.items}
      keyOf={(item) => item}
      renderItem={({ item }) => <Text>{item}</Text>}
    />
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  asked = [];
  const store = configureStore({
    reducer: (state: null = null, action: UnknownAction) => {
      if (requestWords.match(action)) asked.push(action.payload);
      return state;
    },
    // No middleware at all: the default set includes a check that complains about functions in
    // actions, and these payloads carry callbacks.
    middleware: () => new Tuple(),
  });
  // Mounting requests page 1, so each test starts with one unanswered request.
  render(<Words word="run" />, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
});
afterEach(() => jest.useRealTimers());

const pagesAsked = () => asked.map(({ data }) => data!.page);
/**
 * The default is the newest request at the time of the call. Pass `request` to answer an older
 * one.
 */
const answer = (items: string[], request = asked.at(-1)!) => act(() => request.onSuccess!(items));
const fail = () => act(() => asked.at(-1)!.onFail!({ message: 'Máy chủ đang bận' }));
const reachEnd = () => fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
const pull = () => fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh');

// The end is reached during the reload, so the call must be remembered until the reply. Page 2
// repeats `run` and leaves one line, so page 3 follows without another event. `runner` makes two
// lines, which ends the chain.
it('keeps loading pages until new rows push the end out of sight', () => {
  answer(['run']);
  pull();
  reachEnd();
  expect(pagesAsked()).toEqual([1, 1]);
  answer(['run']);
  expect(pagesAsked()).toEqual([1, 1, 2]);
  answer(['run']);
  answer(['runner']);
  expect(pagesAsked()).toEqual([1, 1, 2, 3]);
});

// With only the content measured, 100 <= 0 * 1.5 is false. The layout then makes it 100 <= 700 *
// 1.5, and page 2 is requested.
it('loads the next page if the first one fits on the screen, whichever is measured first', () => {
  answer(['run']);
  const list = screen.UNSAFE_getByType(FlatList);
  fireEvent(list, 'contentSizeChange', 375, 100);
  fireEvent(list, 'layout', { nativeEvent: { layout: { height: 700 } } });
  expect(pagesAsked()).toEqual([1, 2]);
});

// `asked[0]` is the request for `run`, answered after the one for `walk`. It must neither change
// the rows nor reach `onLoaded`.
it('ignores a late reply to an earlier search', () => {
  screen.rerender(<Words word="walk" />);
  answer(['walk']);
  answer(['run'], asked[0]);
  screen.getByText('walk');
  expect(screen.queryByText('run')).toBeNull();
  expect(onLoaded.mock.calls).toEqual([[['walk'], 1]]);
});

it('shows an error toast for a failed pull, but only a retry button for a failed next page', () => {
  answer(['run']);
  reachEnd();
  fail();
  fireEvent.press(screen.getByText(/Thử lại/));
  expect(pagesAsked()).toEqual([1, 2, 2]);
  expect(showError).not.toHaveBeenCalled();

  // The retried page 2 is still unanswered here. The pull takes its place, so `fail` hits the
  // pull.
  pull();
  fail();
  expect(showError).toHaveBeenCalledWith({ title: 'Máy chủ đang bận' });
  screen.getByText('run');
});

// No rows have arrived, so this button comes from the view for an empty list, not from `NextPage`.
it("offers a retry when another screen's request replaces its own", () => {
  act(() => asked[0]!.onReplaced!());
  fireEvent.press(screen.getByLabelText('Thử lại'));
  answer(['run']);
  screen.getByText('run');
});
