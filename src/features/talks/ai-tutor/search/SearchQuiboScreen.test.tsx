import { configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { Provider } from 'react-redux';

import { showError } from '#/components/toasts/toast-facade';
import type { AIReply } from '#/features/talks/voice-chat/ai-request';
import type { RequestPayload } from '#/store/answer';

import {
  requestGetListSearchQuibo,
  type SituationSearch,
  type SituationSearchPage,
} from './requests';
import SearchQuiboScreen from './SearchQuiboScreen';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));
jest.mock('#/hooks/back-press');
jest.mock('#/services/navigation');
jest.mock('#/services/tracking');
jest.mock('#/components/toasts/toast-facade');

type Reply = AIReply<SituationSearchPage>;
let asked: RequestPayload<SituationSearch, Reply>[];

beforeEach(() => {
  jest.useFakeTimers();
  asked = [];
  const store = configureStore({
    reducer: (state: null = null, action: UnknownAction) => {
      if (requestGetListSearchQuibo.match(action)) asked.push(action.payload);
      return state;
    },
    middleware: () => new Tuple(),
  });
  render(
    <Provider store={store}>
      <SearchQuiboScreen />
    </Provider>,
  );
});
afterEach(() => jest.useRealTimers());

const reply = (body: Partial<Reply>) =>
  act(() => asked.at(-1)!.onSuccess!({ status: 200, ...body } as Reply));
const find = (title: string) =>
  reply({
    data: {
      groups: [{ id: 3, name: 'Ra phố' }],
      topics: [{ id: title, title }],
      total_page: 2,
    },
  });

it('repeats a search that has failed, and never mixes the results of two searches', () => {
  find('Gọi cà phê');
  fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
  find('Gọi trà');
  fireEvent.press(screen.getByText('Ra phố'));
  reply({ status: 201, message: 'Máy chủ đang bận' });
  expect(showError).toHaveBeenCalledWith({ title: 'Máy chủ đang bận' });
  screen.getByText('Gọi trà');

  fireEvent.press(screen.getByText(/Thử lại/));
  find('Hỏi đường');
  expect(screen.queryByText('Gọi trà')).toBeNull();
  expect(asked.map(({ data }) => data)).toEqual([
    {},
    { page: 2 },
    { group_id: 3 },
    { group_id: 3 },
  ]);
});

it('says that nothing was found if the reply has no topics', () => {
  reply({ data: undefined });
  screen.getByText('Không có tình huống');
});

it('keeps the chosen category visible if the reply lists no categories, so that the choice can be undone', () => {
  find('Gọi cà phê');
  fireEvent.press(screen.getByText('Ra phố'));
  reply({ data: { topics: [] } });
  fireEvent.press(screen.getByText('Ra phố'));
  expect(asked.map(({ data }) => data)).toEqual([{}, { group_id: 3 }, {}]);
});
