import { Alert, AppState, type AlertButton } from 'react-native';

import { isAsked } from '#/platform/input/system-question';

import { ask } from './ask';

const alert = jest.spyOn(Alert, 'alert').mockImplementation();
const onPress = jest.fn();

beforeEach(() => jest.clearAllMocks());

it.each([
  ['an answer', (buttons: AlertButton[]) => buttons[0]!.onPress!(), 1],
  ['Android, for another alert,', (_: AlertButton[], close: () => void) => close(), 0],
])('keeps the app still until %s closes it', async (_, end, answers) => {
  ask('Title', '', [{ text: 'Yes', onPress }]);
  expect(isAsked()).toBe(true);
  const [, , buttons, options] = alert.mock.lastCall!;
  end(buttons!, options!.onDismiss!);
  await Promise.resolve();
  expect(isAsked()).toBe(false);
  expect(onPress).toHaveBeenCalledTimes(answers);
});

it('asks nobody who has left the app', () => {
  AppState.currentState = 'background';
  ask('Title', '', [{ text: 'Yes', onPress }]);
  expect(alert).not.toHaveBeenCalled();
  expect(isAsked()).toBe(false);
});
