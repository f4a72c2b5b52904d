import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Provider } from 'react-redux';

import { pass } from '#/components/testing/render-in-host';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';
import type { RequestPayload } from '#/store/answer';
import { flagSlices, onUpdateLoadingQuiboGPT } from '#/store/flags';

import { flyBack, flyIn } from '../shared-picture/flight';
import { useOutlineFlight } from '../shared-picture/use-outline-flight';
import type { AITopicItem } from '../situations';
import { latestTopic } from '../ways/latest-topic';
import HomeAIScreen from './HomeAIScreen';
import { getQuiboWorldAction, requestListTopicAI, type AITopicListReply } from './requests';

jest.mock('#/services/navigation', () => ({ navigate: jest.fn() }));
jest.mock('#/components/windows/popup-facade');
jest.mock('../outline/load', () => ({ loadOutline: async () => ({}) }));
jest.mock('../shared-picture/flight', () => ({
  ...jest.requireActual('../shared-picture/flight'),
  flyIn: jest.fn(),
  flyBack: jest.fn(),
}));

const Stack = createStackNavigator();
const container = createNavigationContainerRef<Record<string, object | undefined>>();

/** Long enough for the transition between the two screens to end. */
const TRANSITION_MS = 1000;
function openTopic() {
  fireEvent.press(screen.getByLabelText('Gọi cà phê, Mới'));
  pass(TRANSITION_MS);
}
function goBack(params?: object) {
  act(() => container.dispatch(CommonActions.navigate('HOME_AI_SCREEN', params, { pop: true })));
  pass(TRANSITION_MS);
}

function Outline() {
  useEffect(() => {
    latestTopic.id = 7;
  }, []);
  useOutlineFlight(7);
  return null;
}

let asked: RequestPayload<{ page: number }, AITopicListReply>[];
let askedForWorlds: Parameters<typeof getQuiboWorldAction>[0][];
const pagesAsked = () => asked.map(({ data }) => data!.page);
const answer = (topics: AITopicItem[], request = asked.at(-1)!) =>
  act(() => request.onSuccess!({ groups: [{ id: 1, name: 'Ăn uống' }], topics, total_page: 1 }));

function open() {
  asked = [];
  askedForWorlds = [];
  const { loading } = flagSlices;
  const store = configureStore({
    reducer: (state = { loading: undefined }, action: UnknownAction) => {
      if (requestListTopicAI.match(action)) asked.push(action.payload);
      if (getQuiboWorldAction.match(action)) askedForWorlds.push(action.payload);
      return { loading: loading(state.loading, action) };
    },
    middleware: () => new Tuple(),
  });
  render(
    <Provider store={store}>
      <NavigationContainer ref={container}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="HOME_AI_SCREEN" component={HomeAIScreen} />
          <Stack.Screen name="SITUATION_OUTLINE" component={Outline} />
          <Stack.Screen name="CREATE_SITUATION_SCREEN" component={Outline} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return store;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // Dispatches without `act`, because `fireEvent.press` already runs inside it.
  jest
    .mocked(navigate)
    .mockImplementation((name: string) => container.dispatch(CommonActions.navigate(name)));
  GlobalVariable.accessToken = undefined;
});
afterEach(() => jest.useRealTimers());

const cafe = { id: 7, group_id: 1, title: 'Gọi cà phê', tag: 'NEW' };

it("updates a topic's tag when the learner comes back", () => {
  open();
  answer([cafe]);
  openTopic();
  goBack();
  answer([{ ...cafe, id: 8, tag: 'LEARNED' }]);
  openTopic();
  goBack();
  answer([{ ...cafe, tag: 'LEARNED' }]);
  screen.getByLabelText('Gọi cà phê, ĐÃ HỌC');
  expect(pagesAsked()).toEqual([1, 1, 1]);
});

it("moves a topic's picture into its outline and back, but not back after a talk", () => {
  open();
  answer([cafe]);
  openTopic();
  expect(flyIn).toHaveBeenCalledTimes(1);
  goBack({ isShowShareElementAnimated: false });
  expect(flyBack).not.toHaveBeenCalled();

  openTopic();
  expect(flyIn).toHaveBeenCalledTimes(2);
  goBack();
  expect(flyBack).toHaveBeenCalledTimes(1);
});

it('reloads when its tab is pressed', () => {
  const store = open();
  answer([cafe]);
  act(() => void store.dispatch(onUpdateLoadingQuiboGPT({ data: { isLoadingQuiboGPT: true } })));
  expect(pagesAsked()).toEqual([1, 1]);
  expect(store.getState().loading.isLoadingQuiboGPT).toBe(false);
  screen.getByText('Gọi cà phê');
});

it('also reloads the worlds when its tab is pressed, but only if they failed to load', () => {
  const store = open();
  const reload = () =>
    act(() => void store.dispatch(onUpdateLoadingQuiboGPT({ data: { isLoadingQuiboGPT: true } })));
  act(() => askedForWorlds[0]!.onFail!({}));
  act(() => asked[0]!.onFail!({}));
  expect(askedForWorlds).toHaveLength(1);
  reload();
  answer([cafe]);
  act(() => askedForWorlds[1]!.onSuccess!({ status: 200, data: { title: 'Thế giới' }, url: '' }));
  screen.getByText('Thế giới');
  reload();
  answer([cafe]);
  expect(askedForWorlds).toHaveLength(2);
});

it('asks a guest to sign up instead of opening the form for a new situation', () => {
  open();
  fireEvent.press(screen.getByText('Tạo tình huống'));
  expect(handleShowPopupRegister).toHaveBeenCalled();
  expect(navigate).not.toHaveBeenCalled();
  GlobalVariable.accessToken = 'token';
  fireEvent.press(screen.getByText('Tạo tình huống'));
  expect(navigate).toHaveBeenCalledWith('CREATE_SITUATION_SCREEN');
});
