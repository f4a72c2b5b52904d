import { configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { pass } from '#/components/testing/render-in-host';
import type { Failure } from '#/services/http/types';
import { navigate, openLearnHome } from '#/services/navigation';
import type { RequestPayload } from '#/store/answer';

import RegisterSuccess from './RegisterSuccess';

const description = 'Chào mừng <JadeGreen>An</JadeGreen>!';
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ params: { customData: { description } } }),
  useFocusEffect: () => {},
}));
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));
jest.mock('#/services/navigation', () => ({ navigate: jest.fn(), openLearnHome: jest.fn() }));

/** The server's reply to each type of request action. If the reply is undefined, the request fails. */
type Answers = Record<string, object | undefined>;

function open(answers: Answers, failure: Failure) {
  const store = configureStore({
    reducer: (state: null = null, { type, payload }: UnknownAction & { payload?: unknown }) => {
      if (!(type in answers)) return state;
      const { onSuccess, onFail } = payload as RequestPayload;
      const answer = answers[type];
      setTimeout(() => act(() => (answer ? onSuccess?.(answer) : onFail?.(failure))), 100);
      return state;
    },
    middleware: () => new Tuple(),
  });
  render(
    <Provider store={store}>
      <RegisterSuccess />
    </Provider>,
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it('shows its parts one after another', () => {
  open({}, {});
  const parts = ['Đăng ký thành công!', 'Chào mừng An!', 'Vào học ngay'];
  const countSeen = () => parts.filter((text) => screen.queryByText(text)).length;
  const seen = Array.from({ length: 5 }, () => {
    pass(330);
    return countSeen();
  });
  expect(seen).toEqual([0, 1, 2, 2, 3]);
  expect(screen.getByText('An')).toHaveStyle({ color: '#24D0A3' });
});

const level = (is_completed_on_board: boolean, communicate_onboard_ab_type?: string) => ({
  is_completed_on_board,
  communicate_onboard_ab_type,
});
const lesson = { onboard_topic: { current_lesson: { lesson_id: 7 } } };

const waysOn: [string, Answers, string[], Failure?][] = [
  [
    'the newer onboarding if it is unfinished and the learner is in its group',
    { GET_LEVEL: level(false, 'B') },
    ['QUESTION_START_SCREEN'],
  ],
  [
    'the legacy onboarding if it is unfinished and the learner is in no group',
    { GET_LEVEL: level(false) },
    ['NAME_INPUT'],
  ],
  [
    "the Learn home if the learner's group has no first lesson",
    { GET_LEVEL: level(true, 'A') },
    ['BOTTOM_TAB'],
  ],
  [
    "the first lesson, above the Learn home, if the learner's group has one",
    { GET_LEVEL: level(true, 'B'), REQUEST_SITUATION: lesson },
    ['BOTTOM_TAB', 'COMMUNICATE_STUDY_SCREEN'],
  ],
  [
    'the Learn home if there is no first lesson',
    { GET_LEVEL: level(true), REQUEST_SITUATION: { onboard_topic: {} } },
    ['BOTTOM_TAB'],
  ],
  [
    'the Learn home if the first lesson fails to load',
    { GET_LEVEL: level(true), REQUEST_SITUATION: undefined },
    ['BOTTOM_TAB'],
  ],
  ['the Learn home if the level fails to load', { GET_LEVEL: undefined }, ['BOTTOM_TAB']],
  [
    'no other screen if the learner has been signed out',
    { GET_LEVEL: undefined },
    [],
    { status: 448 },
  ],
];

test.each(waysOn)('leads to %s', (_name, answers, routes, failure = {}) => {
  open(answers, failure);
  for (let part = 0; part < 3; part += 1) pass(1000);
  const button = screen.getByRole('button', { name: 'Vào học ngay' });
  fireEvent.press(button);
  fireEvent.press(button);
  pass(50);
  expect(button).toBeBusy();
  pass(1000);
  expect(button).not.toBeBusy();
  const opened = [
    ...jest.mocked(openLearnHome).mock.calls.map(() => 'BOTTOM_TAB'),
    ...jest.mocked(navigate).mock.calls.map(([route]) => route),
  ];
  expect(opened).toEqual(routes);
});
