import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute, type RouteProp } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';

import { SCREEN_NAME } from '#/constants/route-names';
import { TAB_NAMES, TAB_SCREENS, type TabName } from '#/constants/tab-routes';

import { GlobalBottomTab } from './GlobalBottomTab';
import { ScreenFrame } from './ScreenFrame';
import { getScreen } from './screens';

const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();

const LABELS: Record<TabName, string> = {
  HOME_STACK: 'Learn',
  AI_LUMORA_STACK: 'Quibo',
  GYM_STACK: 'Gym',
  PROFILE_STACK: 'Profile',
};

/** The outline of a situation takes the whole screen; every other one leaves the bar in place. */
const optionsOf = ({ route }: { route: RouteProp<Record<string, object | undefined>> }) => ({
  tabBarLabel: LABELS[route.name as TabName],
  tabBarStyle: {
    display:
      getFocusedRouteNameFromRoute(route) === SCREEN_NAME.SITUATION_OUTLINE
        ? ('none' as const)
        : ('flex' as const),
  },
});

/** Each tab is a stack of its feature's screens. */
const stackOf = (tab: TabName) =>
  function TabStack() {
    return (
      <Stack.Navigator
        screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
        screenOptions={{ headerShown: false, animation: 'default', cardStyle: { flex: 1 } }}
      >
        {TAB_SCREENS[tab].map((name) => (
          <Stack.Screen key={name} name={name} component={getScreen(name)} />
        ))}
      </Stack.Navigator>
    );
  };

const STACKS = TAB_NAMES.map((name) => ({ name, component: stackOf(name) }));

/** The four tabs. */
export function BottomTab() {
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
