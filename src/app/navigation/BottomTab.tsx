import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStackNavigator } from '@react-navigation/stack';

import { TAB_NAMES, TAB_SCREENS, type TabName } from '#/constants/tab-routes';

import { getScreen } from './screens';

const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();

const LABELS: Record<TabName, string> = {
  HOME_STACK: 'Learn',
  AI_LUMORA_STACK: 'Quibo',
  GYM_STACK: 'Gym',
  PROFILE_STACK: 'Profile',
};

/** Each tab is a stack of its feature's screens. */
const stackOf = (tab: TabName) =>
  function TabStack() {
    return (
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'default' }}>
        {TAB_SCREENS[tab].map((name) => (
          <Stack.Screen key={name} name={name} component={getScreen(name)} />
        ))}
      </Stack.Navigator>
    );
  };

const STACKS = TAB_NAMES.map((name) => ({ name, component: stackOf(name) }));

export function BottomTab() {
  return (
    <Tabs.Navigator screenOptions={{ headerShown: false }}>
      {STACKS.map(({ name, component }) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={component}
          options={{ tabBarLabel: LABELS[name] }}
        />
      ))}
    </Tabs.Navigator>
  );
}
