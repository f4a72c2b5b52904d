import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render } from '@testing-library/react-native';
import { useState, type ComponentProps, type ComponentType, type ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { goesOn } from '#/components/windows/goes-on';
import { WindowHost } from '#/components/windows/WindowHost';
import type { RouteName } from '#/constants/route-names';
import { navigationRef } from '#/services/navigation';
import { store } from '#/store/store';

import { JitsiContext } from '../club';

type Club = NonNullable<ComponentProps<typeof JitsiContext>['value']>;

const Stack = createStackNavigator();
const Elsewhere = () => null;
const PHONE = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 24, right: 0, bottom: 0, left: 0 },
};

const USER = { id: 7 };

/** Keeps running while a window is open, as the real one does. */
const Club = goesOn(({ children, ...given }: Partial<Club> & { children: ReactNode }) => {
  const [isShowGuide, setShowGuide] = useState(false);
  const club: Club = {
    userInfoFromApp: { id: 3, name: 'Lan' },
    user: USER,
    whenKnown: (act) => act(USER),
    enter() {},
    leave() {},
    unread: 0,
    countUnread() {},
    isShowGuide,
    setShowGuide,
    ...given,
  };
  return <JitsiContext value={club}>{children}</JitsiContext>;
});

interface Place {
  /** The screens by route name. The first one is in front. `null` stands for an empty screen. */
  screens: Partial<Record<RouteName, ComponentType | null>>;
  club?: Partial<Club>;
  /** What the club renders above its screens. */
  above?: ReactNode;
}

/** Renders screens of the club, between which a test can navigate, with the app's store. */
export const renderInClub = ({ screens, club, above }: Place) =>
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={PHONE}>
        <WindowHost>
          <Club {...club}>
            <NavigationContainer ref={navigationRef}>
              <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
                {Object.entries(screens).map(([name, Screen]) => (
                  <Stack.Screen key={name} name={name} component={Screen ?? Elsewhere} />
                ))}
              </Stack.Navigator>
            </NavigationContainer>
            {above}
          </Club>
        </WindowHost>
      </SafeAreaProvider>
    </Provider>,
  );
