import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore, Tuple, type Middleware, type PayloadAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';

import { pass } from '#/components/testing/render-in-host';
import { WindowHost } from '#/components/windows/WindowHost';
import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { navigationRef } from '#/services/navigation';
import type { RequestPayload } from '#/store/answer';

const Stack = createStackNavigator();
const Nothing = () => null;

export const LESSON = 'LESSON';

const AROUND = [
  STACK_NAME.BOTTOM_TAB,
  SCREEN_NAME.HOME_WORD_SCREEN,
  SCREEN_NAME.REGISTER_SCREEN,
  SCREEN_NAME.FINISH_LEARNING_SCREEN,
  SCREEN_NAME.FINISH_LEARN_STRUCT,
  SCREEN_NAME.FINISH_LISTEN_SCREEN,
  SCREEN_NAME.CREATE_STAGE_ABTESTING_SCREEN,
  SCREEN_NAME.TRANSITION_IPA_SCREEN,
  SCREEN_NAME.END_IPA_SCREEN,
  SCREEN_NAME.USER_PRACTICE_ADD_EXP_SCREEN,
];

/** After this many milliseconds, any window has finished opening or closing. */
const WINDOW_MS = 1000;

/**
 * For tests: renders the player of a lesson above the tabs, in a real navigation stack. The store's state
 * never changes.
 */
export function renderLesson(Screen: ComponentType, params: object, slices: object = {}) {
  const state = { user: {}, setting: {}, ab: {}, app: {}, micPermission: {}, ...slices };
  const actions: PayloadAction<RequestPayload<unknown> | undefined>[] = [];
  const listen: Middleware = () => (next) => (action) => {
    actions.push(action as (typeof actions)[number]);
    return next(action);
  };

  render(
    <Provider store={configureStore({ reducer: () => state, middleware: () => new Tuple(listen) })}>
      <WindowHost>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
            {AROUND.map((name) => (
              <Stack.Screen key={name} name={name} component={Nothing} />
            ))}
            <Stack.Screen name={LESSON} component={Screen} />
          </Stack.Navigator>
        </NavigationContainer>
      </WindowHost>
    </Provider>,
  );
  act(() => navigationRef.navigate(LESSON, params));

  const sent = ({ type }: { type: string }) =>
    actions.filter((action) => action.type === type).map(({ payload }) => payload);
  return {
    /** The payloads of all dispatched actions of the given type. */
    sent,
    answer: (request: { type: string }, reply: unknown) =>
      act(() => sent(request).at(-1)?.onSuccess?.(reply)),
    fail: (request: { type: string }) => act(() => sent(request).at(-1)?.onFail?.({})),
  };
}

export const stack = () => navigationRef.getRootState()?.routes.map(({ name }) => name);
export const paramsInFront = () => navigationRef.getRootState()?.routes.at(-1)?.params;

/** The position and the length that the progress line reports, such as "2/5". */
export function line() {
  const { props } = screen.getByLabelText('Tiến trình bài học', { includeHiddenElements: true });
  return `${props['aria-valuenow']}/${props['aria-valuemax']}`;
}

export function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  pass(WINDOW_MS);
}
