import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';

import { useBackPress, useBlockBack } from './back-press';

const handlers: (() => boolean)[] = [];
const pressBack = () => handlers.at(-1)?.() ?? false;

jest.mock('#/platform/input/back-button', () => ({
  onBackPress(handler: () => boolean) {
    handlers.push(handler);
    return () => handlers.splice(handlers.indexOf(handler), 1);
  },
}));

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<Record<string, undefined>>();
const leave = jest.fn();

function Lesson() {
  useBlockBack();
  return null;
}
function Result() {
  useBackPress(leave);
  return null;
}
const Plain = () => null;

it('handles the Back button only while its screen is in front', () => {
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Lesson" component={Lesson} />
        <Stack.Screen name="Plain" component={Plain} />
        <Stack.Screen name="Result" component={Result} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(pressBack()).toBe(true);

  act(() => navigation.navigate('Plain'));
  expect(pressBack()).toBe(false);

  act(() => navigation.navigate('Result'));
  expect(leave).not.toHaveBeenCalled();
  expect(pressBack()).toBe(true);
  expect(leave).toHaveBeenCalledTimes(1);

  act(() => navigation.reset({ routes: [{ name: 'Lesson' }] }));
  expect(pressBack()).toBe(true);
  expect(leave).toHaveBeenCalledTimes(1);
});
