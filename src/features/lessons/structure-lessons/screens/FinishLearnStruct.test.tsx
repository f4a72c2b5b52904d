import { configureStore } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { pass } from '#/components/testing/render-in-host';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';

import type { LearnedStructure } from '../step';
import FinishLearnStruct from './FinishLearnStruct';

let mockData: LearnedStructure[] | undefined;
const mockGoHome = jest.fn();

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ params: { data: mockData, turnPlay: 7, level_id: 3 } }),
  useIsFocused: () => true,
  useFocusEffect: () => {},
}));
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0 }),
}));
jest.mock('#/services/navigation');
jest.mock('#/features/course/learn-feed/learn-home', () => ({ useLearnHome: () => mockGoHome }));

function open(data: LearnedStructure[] | undefined, switchesOn: string[] = []) {
  mockData = data;
  const level = Object.fromEntries(switchesOn.map((name) => [`${name}_ab_type`, 'B']));
  const store = configureStore({
    reducer: { ...flagSlices, level: () => level },
    // Requests carry callbacks, which aren't serializable.
    middleware: (usual) => usual({ serializableCheck: false }),
  });
  render(
    <Provider store={store}>
      <FinishLearnStruct />
    </Provider>,
  );
  return store;
}

const goOn = () => screen.queryByRole('button', { name: 'Tiếp tục' });

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it('shows the title, then the cards one by one, then the button', () => {
  const store = open([
    { word_vi: 'Muốn', word_highlight: '_(b)S_ + _(g)V_' },
    { word_highlight: '_N_' },
  ]);
  expect(store.getState().render.isRenderLearnFeed).toBe(true);
  pass(1400);
  expect(screen.getByText('Bạn đã thu nạp thêm được 2 cấu trúc mới')).toBeOnTheScreen();
  expect(screen.getByText('1. Muốn')).toBeOnTheScreen();
  expect(screen.queryByText('2.')).toBeNull();
  pass(349);
  expect(screen.getByText('2.')).toBeOnTheScreen();
  expect(screen.getAllByTestId('chip-connector')).toHaveLength(1);
  expect(goOn()).toBeNull();
  pass(1);
  expect(goOn()).toBeEnabled();
});

it.each([
  ['a learner', [], 'points'],
  ['a learner', ['learning_energy'], 'home'],
  ['a learner', ['learning_by_choice'], 'home'],
  ['a learner', ['retention', 'learning_energy'], 'return flow'],
  ['a guest', [], 'home'],
  ['a guest', ['retention'], 'return flow'],
])('leads %s in the experiments %j to "%s", and only once', (who, switchesOn, way) => {
  GlobalVariable.accessToken = who === 'a guest' ? undefined : 'token';
  open(undefined, switchesOn);
  pass(1150);
  fireEvent.press(goOn()!);
  fireEvent.press(goOn()!);

  const points = { id: 7, typeLearn: 'HOC_TU', lessonId: 3, handleNext: mockGoHome };
  expect(jest.mocked(navigate).mock.calls).toEqual(
    way === 'points' ? [['USER_RANKING_ADD_EXP_SCREEN', points]] : [],
  );
  expect(mockGoHome).toHaveBeenCalledTimes(way === 'home' ? 1 : 0);
  // Only the return flow sends a request first. The button shows its loading state meanwhile.
  expect(screen.queryByRole('button', { busy: true }) !== null).toBe(way === 'return flow');
});
