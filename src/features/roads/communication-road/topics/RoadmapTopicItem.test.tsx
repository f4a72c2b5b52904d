import { useIsFocused } from '@react-navigation/native';
import { combineReducers, configureStore, Tuple, type Middleware } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Provider } from 'react-redux';

import { pass } from '#/components/testing/render-in-host';
import { handOverSlices, updateSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import type { TopicLesson } from '#/features/course/learn-feed/topics';

import { SituationHomeContext } from '../context';
import { requestTopicDetail } from '../requests';
import type { TopicRow } from '../rows';
import { RoadmapTopicItem, type TopicItemHandle } from './RoadmapTopicItem';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useIsFocused: jest.fn(),
}));

const FOLDING = 300;
const cafe: TopicRow = { id: 3, indexItem: 1, name: 'Gọi cà phê', progress: [true, false] };
const lessons: TopicLesson[] = [
  { lesson_id: 301, lesson_number: 7, description: 'Học câu mới', name_en: 'A latte, please' },
  { lesson_id: 302, lesson_number: 12, name_en: 'No sugar', name_vi: 'Không đường nhé' },
];

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(useIsFocused).mockReturnValue(true);
});
afterEach(() => jest.useRealTimers());

function show(topic: Partial<TopicRow> = {}) {
  const asked: ReturnType<typeof requestTopicDetail>['payload'][] = [];
  const listen: Middleware = () => (next) => (action) => {
    if (requestTopicDetail.match(action)) asked.push(action.payload);
    return next(action);
  };
  const store = configureStore({
    reducer: combineReducers(handOverSlices),
    middleware: () => new Tuple(listen),
  });
  const handle = createRef<TopicItemHandle>();
  const scrollToItem = jest.fn();
  const handleUpdateVisible = jest.fn();
  const draw = (item: TopicRow, customActiveSearch = false) => (
    <Provider store={store}>
      <SituationHomeContext value={{ lesson_suggest_data: { lesson_id: 302 } }}>
        <RoadmapTopicItem
          ref={handle}
          item={item}
          modalUpComingRef={{ current: { handleUpdateVisible } }}
          flatListRef={{ current: { scrollToItem } }}
          onActiveItem={() => {}}
          isDisableAllWithOnboard={false}
          customActiveSearch={customActiveSearch}
        />
      </SituationHomeContext>
    </Provider>
  );
  const item = { ...cafe, ...topic };
  const { rerender } = render(draw(item));
  return {
    asked,
    store,
    handle,
    scrollToItem,
    handleUpdateVisible,
    press() {
      fireEvent.press(screen.getByRole('button', { name: /Gọi cà phê/ }));
      pass(FOLDING);
    },
    pick() {
      act(() => void store.dispatch(updateSearchStatus({ data: { idSearch: '0.5_3' } })));
      rerender(draw(item, true));
      pass(1000);
    },
    become: (other: TopicRow) => rerender(draw(other)),
  };
}

const flags = (done: number, total: number) => Array.from({ length: total }, (_, i) => i < done);

it.each([
  [0, 12, '12 Bài học'],
  [3, 12, '03/12'],
  [12, 12, '12/12'],
])('summarizes %i of %i lessons done as "%s"', (done, total, text) => {
  show({ progress: flags(done, total) });
  screen.getByText(text);
});

it('loads its lessons whenever it opens, and shows the cached ones in the meantime', () => {
  const { asked, press } = show();
  expect(asked).toEqual([]);
  press();
  expect(asked).toEqual([expect.objectContaining({ data: { topic_id: 3 } })]);
  screen.getByLabelText('Đang tải bài học');
  act(() => asked[0]!.onSuccess!({ lessons }));
  screen.getByText('07');
  screen.getByText('12');
  // The suggested lesson is shown as a `StartLearning` card.
  screen.getByRole('button', { name: 'Bắt đầu học' });
  screen.getByText('Không đường nhé');

  press();
  expect(screen.queryByText('A latte, please')).toBeNull();
  press();
  screen.getByText('A latte, please');
  expect(asked).toHaveLength(2);
  act(() => asked[1]!.onFail!({}));
  screen.getByText('A latte, please');
});

it('offers to load again if the lessons could not be loaded', () => {
  const { asked, press } = show();
  press();
  act(() => asked[0]!.onFail!({}));
  fireEvent.press(screen.getByRole('button', { name: /Tải lại/ }));
  screen.getByLabelText('Đang tải bài học');
  act(() => asked[1]!.onFail!({}));
  press();
  press();
  act(() => asked[2]!.onSuccess!({ lessons }));
  screen.getByText('A latte, please');
});

it('refreshes its lessons when the learner comes back from one', () => {
  const { asked, press, become } = show();
  press();
  act(() => asked[0]!.onSuccess!({ lessons }));
  for (const isFocused of [false, true]) {
    jest.mocked(useIsFocused).mockReturnValue(isFocused);
    become({ ...cafe });
  }
  expect(asked).toHaveLength(2);
});

it('drops its lessons when another topic takes its place', () => {
  const { asked, press, become } = show();
  press();
  act(() => asked[0]!.onSuccess!({ lessons }));
  become({ id: 4, indexItem: 1, name: 'Gọi cà phê mang đi' });
  expect(screen.queryByText('A latte, please')).toBeNull();
  press();
  expect(asked[1]!.data).toEqual({ topic_id: 4 });
  expect(screen.queryByText('A latte, please')).toBeNull();
});

it('says that an upcoming topic is not ready, and keeps it closed even when it is picked in the search', () => {
  const { asked, press, pick, handle, store, handleUpdateVisible } = show({ status: 'UPCOMING' });
  press();
  expect(handleUpdateVisible).toHaveBeenCalledWith(true);
  act(() => handle.current?.handleActiveItem());
  pick();
  expect(asked).toEqual([]);
  expect(store.getState().search).toEqual({ idSearch: null });
});

it('opens when it is picked in the search, and clears the search', () => {
  const { asked, pick, store } = show();
  pick();
  expect(asked).toHaveLength(1);
  expect(store.getState().search.idSearch).toBeNull();
});

it('brings the suggested lesson into view', () => {
  const { asked, handle, scrollToItem } = show();
  // The road scrolls in this callback, so the panel must be rendered by then.
  const onOpened = jest.fn(() => void screen.getByLabelText('Đang tải bài học'));
  act(() => handle.current?.handleActiveItem(onOpened));
  act(() => handle.current?.handleActiveItem(onOpened));
  expect(onOpened).toHaveBeenCalledTimes(1);
  act(() => asked[0]!.onSuccess!({ lessons }));
  for (const [id, y] of [
    ['A latte, please', 24],
    ['No sugar', 124],
  ] as const) {
    fireEvent(screen.getByText(id), 'layout', { nativeEvent: { layout: { y, height: 90 } } });
  }
  expect(scrollToItem).toHaveBeenCalledTimes(1);
});
