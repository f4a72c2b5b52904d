import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { PopupUpdateRef } from '#/components/overlay-refs';
import { pass, renderInHost } from '#/components/testing/render-in-host';
import { Text } from '#/components/Text';
import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { navigationRef } from '#/services/navigation';

import PopupUpdate from './components/PopupUpdate';

const Stack = createStackNavigator();
const SIGN_OUT = { type: 'SIGN_OUT' };
/**
 * Starts signed in with the token "a"; `SIGN_OUT` empties it, and that change is what the popup
 * reacts to.
 */
const user = (state = { access_token: 'a' }, { type }: { type: string }) =>
  type === SIGN_OUT.type ? { access_token: '' } : state;
let host: ReturnType<typeof renderInHost>;
const openURL = jest.spyOn(Linking, 'openURL');

const Start = () => <Text>Start</Text>;
/**
 * Prints the nested `screen` parameter, so a test can tell which tab was asked for.
 */
const Tabs = ({ route }: { route: { params?: { params?: { screen?: string } } } }) => (
  <Text>Tabs: {route.params?.params?.screen}</Text>
);
const Notifications = () => <Text>Notifications</Text>;

beforeEach(() => {
  jest.useFakeTimers();
  // Resetting drops the calls counted in the previous test, and the resolved value keeps the real
  // `Linking` from being reached.
  openURL.mockReset().mockResolvedValue(true);
  host = renderInHost(
    <>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Start" component={Start} />
          <Stack.Screen name={STACK_NAME.BOTTOM_TAB} component={Tabs as never} />
          <Stack.Screen name={SCREEN_NAME.NOTIFICATION_HOME_SCREEN} component={Notifications} />
        </Stack.Navigator>
      </NavigationContainer>
      <PopupUpdate />
    </>,
    { user },
  );
});
afterEach(() => jest.useRealTimers());

const title = 'News';
const banner = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

// The rows cover an alias for a tab, a tab's own screen name, a screen of the outer stack, and an
// unknown name, which leaves the learner on the first screen.
it.each([
  ['tab_gym', `Tabs: ${SCREEN_NAME.HOME_SCREEN}`],
  [SCREEN_NAME.GYM_SCREEN, `Tabs: ${SCREEN_NAME.GYM_SCREEN}`],
  [SCREEN_NAME.NOTIFICATION_HOME_SCREEN, 'Notifications'],
  ['SCREEN_OF_A_LATER_VERSION', 'Start'],
])('closes when the banner to %s is pressed, and leads to "%s"', (router_button_tab, seen) => {
  act(() => PopupUpdateRef.current?.onShow({ id: 1, title, router_button_tab }));
  pass(1000);
  banner('Xem ngay');
  pass(400);
  // Checked part of the way through closing: the destination must not show until the popup has
  // gone.
  expect(screen.queryByText(seen)).toBeNull();
  pass(1000);
  expect(screen.queryByText(title)).toBeNull();
  expect(screen.getByText(seen)).toBeTruthy();
});

// Two presses in a row open an `https:` or `market:` address once, and the other two schemes not
// at all.
it.each([
  ['https://example.com/app', 1],
  ['market://details?id=app', 1],
  ['http://example.com/app', 0],
  ['javascript:alert(1)', 0],
])('stays open when the banner is pressed twice, and opens %s %i times', (post_url, times) => {
  act(() => PopupUpdateRef.current?.onShow({ id: 1, title, post_url }, false, 'UPDATE'));
  pass(1000);
  expect(screen.queryByText('Để sau')).toBeNull();
  banner('Cập nhật');
  banner('Cập nhật');
  pass(1000);
  expect(openURL).toHaveBeenCalledTimes(times);
  expect(screen.getByText(title)).toBeTruthy();
});

it('calls the function in `callBackLaterRef` when the learner puts a campaign off', () => {
  const later = jest.fn();
  act(() => PopupUpdateRef.current?.onShow({ id: 1, title }));
  // Set after `onShow` on purpose: the popup looks the function up at the moment of the press.
  if (PopupUpdateRef.current) PopupUpdateRef.current.callBackLaterRef.current = later;
  pass(500);
  fireEvent.press(screen.getByText('Để sau'));
  expect(later).toHaveBeenCalledTimes(1);
});

it.each([
  [true, false],
  [false, true],
])('closes after a sign-out only if it can be put off (%s)', (isShowLater, stays) => {
  // Both rows use the kind `UPDATE`, so the different outcome comes from `isShowLater` alone.
  act(() => PopupUpdateRef.current?.onShow({ id: 1, title }, isShowLater, 'UPDATE'));
  pass(1000);
  act(() => void host.store.dispatch(SIGN_OUT));
  pass(1000);
  expect(screen.queryByText(title) !== null).toBe(stays);
});
