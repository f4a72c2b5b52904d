import { NavigationContainer } from '@react-navigation/native';
import {
  createStackNavigator,
  TransitionPresets,
  type StackNavigationOptions,
} from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

import { STACK_NAME, type RouteName } from '#/constants/route-names';
import { usePermissionService } from '#/media/microphone/permission';
import { loadFonts } from '#/platform/drawing/fonts';
import { loadEffects } from '#/platform/playback/sound';
import { getLastRoot, navigationRef } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';

import { openWaitingLink } from '../links';
import { useScreenServices } from '../services';
import { COMMON_ROUTES, MODAL_ROUTES, type CardBehaviour } from './routes';
import { ScreenFrame } from './ScreenFrame';
import { getScreen, loadScreenAhead } from './screens';
import { forFade, OPENING } from './transitions';
import { watchViews } from './watched-views';

const Stack = createStackNavigator();

const CARDS: Record<NonNullable<CardBehaviour['card']>, StackNavigationOptions> = {
  modalFade: TransitionPresets.ModalFadeTransition,
  none: { animation: 'none' },
  fade: { cardStyleInterpolator: forFade },
  platform:
    Platform.OS === 'android'
      ? TransitionPresets.FadeFromRightAndroid
      : TransitionPresets.DefaultTransition,
};

const commonOptions = ({ swipe, card }: CardBehaviour): StackNavigationOptions => ({
  ...(swipe === false && { gestureEnabled: false }),
  ...(card && CARDS[card]),
});

function onReady() {
  watchViews();
  openWaitingLink();
}

/**
 * How long the first screen may render undisturbed, in milliseconds. Then the fonts, the tabs and the sound
 * effects are loaded.
 */
const LATER_MS = 500;

/** The navigator of all screens. It is mounted as soon as the first screen is known. */
export function StackNavigator() {
  useScreenServices();
  usePermissionService();
  const [initialState] = useState(() => ({ routes: [getLastRoot()!] }));

  useEffect(() => {
    const timer = setTimeout(() => {
      loadFonts();
      loadScreenAhead(STACK_NAME.BOTTOM_TAB);
      loadEffects();
    }, LATER_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <NavigationContainer
      ref={navigationRef}
      // The page's title stays the app's name on every route.
      documentTitle={{ enabled: false }}
      initialState={initialState}
      onReady={onReady}
      onStateChange={watchViews}
    >
      <Stack.Navigator
        screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
        screenOptions={{
          headerShown: false,
          gestureEnabled: true,
          gestureDirection: 'horizontal',
          // Browsers only show animations if they are requested here.
          animation: OPENING,
          cardStyle: { backgroundColor: CommonColors.transparent, flex: 1 },
          // On iPhones, a screen that replaces a modal one would otherwise open as a sheet below the status
          // bar, and jump up at the end.
          ...(Platform.OS === 'ios' && { presentation: 'card' }),
        }}
      >
        <Stack.Screen
          name={STACK_NAME.BOTTOM_TAB}
          component={getScreen(STACK_NAME.BOTTOM_TAB)}
          options={{ gestureEnabled: false, ...TransitionPresets.ModalFadeTransition }}
        />
        <Stack.Group>
          {Object.entries(COMMON_ROUTES).map(([name, behaviour]) => (
            <Stack.Screen
              key={name}
              name={name}
              component={getScreen(name as RouteName)}
              options={commonOptions(behaviour)}
            />
          ))}
        </Stack.Group>
        <Stack.Group
          screenOptions={{
            presentation: 'transparentModal',
            // Transparent screens fade without moving.
            animation: 'default',
            gestureEnabled: false,
          }}
        >
          {MODAL_ROUTES.map((name) => (
            <Stack.Screen key={name} name={name} component={getScreen(name)} />
          ))}
        </Stack.Group>
      </Stack.Navigator>
    </NavigationContainer>
  );
}
