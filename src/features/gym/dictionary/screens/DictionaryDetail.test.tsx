import { configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { loginRef, popupCompleteMissionRef } from '#/components/overlay-refs';
import { pass } from '#/components/testing/render-in-host';
import { showError } from '#/components/toasts/toast-facade';

import type { DictionaryEntry } from '../records';
import { requestHistory, searchText, translateText } from '../requests';
import { dictionaryReducer, updateTextSearch } from '../slice';
import DictionaryDetail from './DictionaryDetail';

let mockParams: object | undefined;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useRoute: () => ({ params: mockParams }),
}));
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));
jest.mock('#/services/navigation');
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/features/gym/word-card/FooterButton', () => ({ FooterButton: () => null }));
jest.mock('#/features/gym/word-card/YoutubeComponent', () => ({ YoutubeComponent: () => null }));

const run = { id: 7, word: 'run' };
const Run = { id: -1, word: 'Run', word_vi: 'chạy' };

let asked: UnknownAction[];
let isOnMission = false;
const all = <P,>(creator: {
  match: (action: UnknownAction) => action is { payload: P } & UnknownAction;
}) => asked.filter(creator.match).map(({ payload }) => payload);
const searches = () => all(searchText);
const details = () => all(translateText);

function open(word?: DictionaryEntry) {
  asked = [];
  mockParams = word && { word };
  const store = configureStore({
    reducer: {
      dic: dictionaryReducer,
      externalMissionLearnfeed: () => ({ isExternalMissionWordLookupLearnfeed: isOnMission }),
      note: (state: null = null, action: UnknownAction) => {
        asked.push(action);
        return state;
      },
    },
    middleware: () => new Tuple(),
  });
  const view = render(
    <Provider store={store}>
      <DictionaryDetail />
    </Provider>,
  );
  return { ...view, store };
}

const field = () => screen.getByLabelText('Nhập từ để tra cứu');
function submit(text: string, list_vocabulary?: DictionaryEntry[]) {
  fireEvent.changeText(field(), text);
  fireEvent(field(), 'submitEditing');
  if (list_vocabulary) act(() => searches().at(-1)!.onSuccess!({ list_vocabulary }));
}
const answerDetail = (word: object) => act(() => details().at(-1)!.onSuccess!(word));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  isOnMission = false;
});
afterEach(() => jest.useRealTimers());

it('fetches a word again if it is picked after a failure, and shows a word without details at once', () => {
  const { store } = open(run);
  act(() => details()[0]!.onFail!({}));
  screen.getByText(/Bạn ấn thử lại nha/);

  fireEvent(field(), 'focus');
  act(() => all(requestHistory)[0]!.onSuccess!({ history_words: [run] }));
  fireEvent.press(screen.getByText('run'));
  expect(details().map(({ data }) => data!.id)).toEqual([7, 7]);
  answerDetail({ ...run, pronunciation: '/rʌn/' });
  screen.getByText('/rʌn/');

  fireEvent(field(), 'focus');
  fireEvent.changeText(field(), 'Run');
  act(
    () => void store.dispatch(updateTextSearch({ word: 'Run', page: 1, list_vocabulary: [Run] })),
  );
  fireEvent.press(screen.getByText('Run'));
  screen.getByText('chạy');
  expect(screen.queryByText('/rʌn/')).toBeNull();
  expect(details()).toHaveLength(2);
});

it('shows the first result of a submitted search, and keeps the old word if there is none', () => {
  open(run);
  answerDetail({ ...run, pronunciation: '/rʌn/' });
  submit('xyz', []);
  screen.getByText('/rʌn/');

  submit('Run', [Run]);
  screen.getByText('chạy');
  expect(field().props.value).toBe('Run');

  submit('runs', [run]);
  expect(details()).toHaveLength(2);
  expect(field().props.value).toBe('');
});

it('shows an error only if a submitted search fails, and a popup if a search is refused', () => {
  const onShow = jest.fn();
  const detach = loginRef({ onShow });
  open(run);
  fireEvent.changeText(field(), 'walk');
  act(() => searches().at(-1)!.onFail!({ message: 'Máy chủ đang bận' }));
  expect(showError).not.toHaveBeenCalled();
  submit('walk');
  act(() => searches().at(-1)!.onFail!({ message: 'Máy chủ đang bận' }));
  expect(showError).toHaveBeenCalledWith({ title: 'Máy chủ đang bận' });
  submit('walks');
  act(() => searches().at(-1)!.onFail!({ status: 4299, message: 'Hết lượt' }));
  expect(onShow.mock.calls).toEqual([['Hết lượt']]);
  expect(showError).toHaveBeenCalledTimes(1);
  detach();
});

it('praises the completed mission a second after it shows the word, unless the learner has left', () => {
  const onShow = jest.fn();
  const detach = popupCompleteMissionRef({ onShow });
  isOnMission = true;
  open(Run).unmount();
  pass(2000);
  expect(onShow).not.toHaveBeenCalled();
  open(Run);
  pass(900);
  expect(onShow).not.toHaveBeenCalled();
  pass(100);
  expect(onShow).toHaveBeenCalledWith({ missionName: 'Tra từ', typeName: 'TRA_TU' });
  detach();
});

it('can be opened without a word', () => {
  open();
  screen.getByText('Bạn muốn tra từ nào?');
  submit('runs', [run]);
  expect(details()).toHaveLength(1);
});
