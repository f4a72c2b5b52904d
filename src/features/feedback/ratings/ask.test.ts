/*
 * Checks that `ask` counts as an open question until its alert closes, with or without an answer,
 * and that it opens nothing in the background. `Alert.alert` is mocked, so the test closes the
 * alert by calling the captured handlers.
 */
import { Alert, AppState, type AlertButton } from 'react-native';

import { isAsked } from '#/platform/input/system-question';

import { ask } from './ask';

const alert = jest.spyOn(Alert, 'alert').mockImplementation();
const onPress = jest.fn();

beforeEach(() => jest.clearAllMocks());

it.each([
  ['an answer', (buttons: AlertButton[]) => buttons[0]!.onPress!(), 1],
  ['another alert on Android', (_: AlertButton[], close: () => void) => close(), 0],
])('keeps the app paused until %s closes the alert', async (_, end, answers) => {
  ask('Title', '', [{ text: 'Yes', onPress }]);
  expect(isAsked()).toBe(true);
  const [, , buttons, options] = alert.mock.lastCall!;
  end(buttons!, options!.onDismiss!);
  // Gives the promise callbacks a turn, as they run after the current code.
  await Promise.resolve();
  expect(isAsked()).toBe(false);
  expect(onPress).toHaveBeenCalledTimes(answers);
});

it("doesn't ask while the app is in the background", () => {
  AppState.currentState = 'background';
  ask('Title', '', [{ text: 'Yes', onPress }]);
  expect(alert).not.toHaveBeenCalled();
  expect(isAsked()).toBe(false);
});
