import { createBottomTabNavigator, type BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';

import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { TAB_NAMES, TAB_SCREENS, type TabName } from '#/constants/tab-routes';
import { getTabBarStyle, HIDDEN_BAR, SHOWN_BAR } from '#/features/club/club-base/tab-bar';
import { PictureInFlight } from '#/features/talks/ai-tutor/shared-picture/PictureInFlight';
import { undrawn } from '#/platform/drawing/undrawn';

import { GlobalBottomTab } from './GlobalBottomTab';
import { ScreenFrame } from './ScreenFrame';
import { getScreen } from './screens';
import { forFade, OPENING } from './transitions';

const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();

const LABELS: Record<TabName, string> = {
  HOME_STACK: 'Learn',
  AI_LUMORA_STACK: 'Quibo',
  GYM_STACK: 'Gym',
  PROFILE_STACK: 'Profile',
};

type TabProps = BottomTabScreenProps<ParamListBase>;

/** Hides the tab bar on a situation's outline, the screen before its talk. */
const tutorBarStyle = (route: TabProps['route']) =>
  getFocusedRouteNameFromRoute(route) === SCREEN_NAME.SITUATION_OUTLINE ? HIDDEN_BAR : SHOWN_BAR;

function optionsOf({ route, navigation }: TabProps) {
  const { routes, index } = navigation.getState();
  return {
    tabBarLabel: LABELS[route.name as TabName],
    tabBarStyle:
      route.name === STACK_NAME.AI_LUMORA_STACK ? tutorBarStyle(route) : getTabBarStyle(route),
    sceneStyle: routes[index]?.key === route.key ? undefined : undrawn,
  };
}

const quickSpring = {
  animation: 'spring',
  config: {
    stiffness: 1000,
    damping: 500,
    mass: 3,
    overshootClamping: true,
    restDisplacementThreshold: 0.01,
    restSpeedThreshold: 0.01,
  },
} as const;

/** How a situation's outline opens: it fades in, while the situation's picture moves there from the list. */
const OUTLINE: StackNavigationOptions = {
  cardStyleInterpolator: forFade,
  transitionSpec: { open: quickSpring, close: quickSpring },
};

/** Makes the component of a tab: a stack of the tab's screens. */
const stackOf = (tab: TabName) =>
  function TabStack() {
    return (
      <>
        <Stack.Navigator
          screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
          screenOptions={{ headerShown: false, animation: OPENING, cardStyle: { flex: 1 } }}
        >
          {TAB_SCREENS[tab].map((name) => (
            <Stack.Screen
              key={name}
              name={name}
              component={getScreen(name)}
              options={name === SCREEN_NAME.SITUATION_OUTLINE ? OUTLINE : undefined}
            />
          ))}
        </Stack.Navigator>
        {tab === STACK_NAME.AI_LUMORA_STACK && <PictureInFlight />}
      </>
    );
  };

const STACKS = TAB_NAMES.map((name) => ({ name, component: stackOf(name) }));

export default function BottomTab() {
  return (
    <Tabs.Navigator
      screenOptions={{ headerShown: false }}
      tabBar={(props) => <GlobalBottomTab {...props} />}
    >
      {STACKS.map(({ name, component }) => (
        <Tabs.Screen key={name} name={name} component={component} options={optionsOf} />
      ))}
    </Tabs.Navigator>
  );
}
