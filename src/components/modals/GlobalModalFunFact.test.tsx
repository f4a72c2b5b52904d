import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { pressBack } from '../testing/fake-back-button';
import { pass, renderInHost } from '../testing/render-in-host';
import { GlobalModalFunFact, type GlobalModalFunFactHandle } from './GlobalModalFunFact';

jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual('../testing/fake-back-button'),
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<Record<string, undefined>>();
const card = createRef<GlobalModalFunFactHandle>();
const handleStop = jest.fn();

const Lesson = () => <GlobalModalFunFact ref={card} handleStop={handleStop} />;
const Home = () => null;

function open() {
  handleStop.mockClear();
  const { store } = renderInHost(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Lesson" component={Lesson} />
        <Stack.Screen name="Home" component={Home} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => card.current?.handleShow('Do you know?', ''));
  pass(1000);
  const isPaused = () => store.getState().app.isModalShow;
  expect(isPaused()).toBe(true);
  return isPaused;
}

it("continues the lesson once, and only after a press on the card's button", () => {
  const isPaused = open();
  expect(pressBack()).toBe(true);
  pass(1000);
  expect(screen.getByText('Do you know?')).toBeOnTheScreen();

  const button = screen.getByRole('button', { name: 'Tiếp tục' });
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  expect(isPaused()).toBe(false);
  expect(handleStop).not.toHaveBeenCalled();
  pass(1000);
  expect(handleStop).toHaveBeenCalledTimes(1);
});

it('lets players and the Back button work again when its lesson closes', () => {
  const isPaused = open();
  act(() => navigation.reset({ routes: [{ name: 'Home' }] }));
  pass(1000);
  expect(isPaused()).toBe(false);
  expect(pressBack()).toBe(false);
  expect(handleStop).not.toHaveBeenCalled();
});
