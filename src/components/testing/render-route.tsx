import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { WindowHost } from '#/components/windows/WindowHost';
import { MODAL_NAME, SCREEN_NAME, STACK_NAME, type RouteName } from '#/constants/route-names';
import { navigationRef } from '#/services/navigation';
import { store } from '#/store/store';

const Stack = createStackNavigator();
const Nothing = () => null;
const ROUTES = [
  STACK_NAME.BOTTOM_TAB,
  ...new Set(Object.values({ ...SCREEN_NAME, ...MODAL_NAME })),
];

/** A phone without a notch. */
const EDGES = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/**
 * Renders one screen for a test, above the tabs and in a real navigator. The navigator's other screens are
 * empty. `beneath` lists the screens that are open between the tabs and the tested screen.
 */
export function renderRoute(
  name: RouteName,
  screen: ComponentType,
  params?: object,
  beneath: RouteName[] = [],
) {
  const routes = [STACK_NAME.BOTTOM_TAB, ...beneath].map((route) => ({ name: route }));
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={EDGES}>
        <WindowHost>
          <NavigationContainer
            ref={navigationRef}
            initialState={{ routes: [...routes, { name, params }] }}
          >
            <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
              {ROUTES.map((route) => (
                <Stack.Screen
                  key={route}
                  name={route}
                  component={route === name ? screen : Nothing}
                />
              ))}
            </Stack.Navigator>
          </NavigationContainer>
        </WindowHost>
      </SafeAreaProvider>
    </Provider>,
  );
}

/** The names of the open routes, from the lowest to the one in front. */
export const stack = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

export const frontParams = () => navigationRef.getCurrentRoute()?.params;

/** Lets time pass in small steps, so that replies arrive and timers can start further timers. */
export async function wait(ms = 0) {
  const STEP = 50;
  for (let left = ms; left >= 0; left -= STEP) {
    await act(() => jest.advanceTimersByTimeAsync(Math.min(left, STEP)));
  }
}
