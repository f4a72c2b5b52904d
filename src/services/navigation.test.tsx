import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';

import { STACK_NAME, type RouteName } from '#/constants/route-names';
import { TAB_NAMES, TAB_SCREENS } from '#/constants/tab-routes';

import { markFront, markVisit } from './in-front';
import {
  closeAboveTabs,
  getCurrentRoute,
  getPreviousRoute,
  goBack,
  navigate,
  navigationRef,
  setRoot,
} from './navigation';

const Root = createStackNavigator();
const Tabs = createBottomTabNavigator();
const Inner = createStackNavigator();
const Nothing = () => null;

const stacks = TAB_NAMES.map((name) => {
  const TabStack = () => (
    <Inner.Navigator>
      {TAB_SCREENS[name].map((screen) => (
        <Inner.Screen key={screen} name={screen} component={Nothing} />
      ))}
    </Inner.Navigator>
  );
  return { name, component: TabStack };
});

const BottomTab = () => (
  <Tabs.Navigator>
    {stacks.map((stack) => (
      <Tabs.Screen key={stack.name} {...stack} />
    ))}
  </Tabs.Navigator>
);

/**
 * Opens the routes one after another, and returns the route that is visible after each. "back" goes one step
 * back.
 */
const visit = (...steps: (RouteName | 'back')[]) =>
  steps.map((step) => {
    act(() => (step === 'back' ? goBack() : (navigate as (name: RouteName) => void)(step)));
    return getCurrentRoute();
  });

beforeEach(() => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Root.Navigator>
        <Root.Screen name={STACK_NAME.BOTTOM_TAB} component={BottomTab} />
        <Root.Screen name="SETTING_SCREEN" component={Nothing} />
        <Root.Screen name="WEBVIEW_SCREEN" component={Nothing} />
      </Root.Navigator>
    </NavigationContainer>,
  );
});

it('returns to a screen that is already open, instead of opening it a second time', () => {
  visit('SETTING_SCREEN', 'WEBVIEW_SCREEN');
  expect(getPreviousRoute()).toBe('SETTING_SCREEN');
  expect(visit('SETTING_SCREEN', 'back')).toEqual(['SETTING_SCREEN', 'HOME_SCREEN']);
  expect(getPreviousRoute()).toBeNull();
});

it("opens a screen of another tab on top of that tab's first screen", () => {
  expect(visit('SETTING_SCREEN', 'DICTIONARY_SCREEN', 'back')).toEqual([
    'SETTING_SCREEN',
    'DICTIONARY_SCREEN',
    'GYM_SCREEN',
  ]);
  visit('DICTIONARY_SCREEN', 'DICTIONARY_DETAIL_SCREEN');
  expect(visit('DICTIONARY_SCREEN', 'back')).toEqual(['DICTIONARY_SCREEN', 'GYM_SCREEN']);
});

it("keeps a tab's screens open while the learner is elsewhere", () => {
  visit('SITUATION_OUTLINE');
  expect(visit('HOME_SCREEN', 'SETTING_SCREEN', 'AI_LUMORA_STACK', 'back')).toEqual([
    'HOME_SCREEN',
    'SETTING_SCREEN',
    'SITUATION_OUTLINE',
    'HOME_AI_SCREEN',
  ]);
});

it('leaves only the tabs open when the learner goes home, even if the app started with another screen', () => {
  const goHome = () => act(closeAboveTabs);
  visit('DICTIONARY_SCREEN', 'SETTING_SCREEN', 'WEBVIEW_SCREEN');
  goHome();
  expect(getCurrentRoute()).toBe('DICTIONARY_SCREEN');

  for (const openTabs of [goHome, () => visit('HOME_SCREEN')]) {
    act(() => setRoot('SETTING_SCREEN'));
    visit('WEBVIEW_SCREEN');
    openTabs();
    expect(visit('back')).toEqual(['HOME_SCREEN']);
  }
});

it('opens a tab on the given screen', () => {
  visit('SETTING_SCREEN');
  act(() => navigate('GYM_STACK', { screen: 'DICTIONARY_SCREEN' }));
  expect(getCurrentRoute()).toBe('DICTIONARY_SCREEN');
});

it('knows whether the learner is on the same screen, and whether they have left it meanwhile', () => {
  const [isStillHere, isSameVisit] = [markFront(), markVisit()];
  const now = () => [isStillHere(), isSameVisit()];
  expect(now()).toEqual([true, true]);
  visit('SETTING_SCREEN');
  expect(now()).toEqual([false, false]);
  visit('back');
  expect(now()).toEqual([true, false]);
});
