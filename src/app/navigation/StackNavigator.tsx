import { NavigationContainer } from '@react-navigation/native';
import {
  createStackNavigator,
  TransitionPresets,
  type StackNavigationOptions,
} from '@react-navigation/stack';

import { SCREEN_NAME, STACK_NAME, type RouteName } from '#/constants/route-names';
import { usePermissionService } from '#/media/microphone/permission';
import { navigationRef } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';

import { useScreenServices } from '../services';
import SplashScreen from '../splash/SplashScreen';
import { BottomTab } from './BottomTab';
import { forFade } from './fade';
import { COMMON_ROUTES, MODAL_ROUTES, type CardBehaviour } from './routes';
import { ScreenFrame } from './ScreenFrame';
import { getScreen } from './screens';
import { watchViews } from './watched-views';

const Stack = createStackNavigator();

const CARDS: Record<NonNullable<CardBehaviour['card']>, StackNavigationOptions> = {
  modalFade: TransitionPresets.ModalFadeTransition,
  none: { animation: 'none' },
  fade: { cardStyleInterpolator: forFade },
  platform: TransitionPresets.DefaultTransition,
};

const commonOptions = ({ swipe, card }: CardBehaviour): StackNavigationOptions => ({
  ...(swipe === false && { gestureEnabled: false }),
  ...(card && CARDS[card]),
});

export function StackNavigator() {
  useScreenServices();
  usePermissionService();

  return (
    <NavigationContainer
      ref={navigationRef}
      // The page keeps the app's name, whatever route shows.
      documentTitle={{ enabled: false }}
      onReady={watchViews}
      onStateChange={watchViews}
    >
      <Stack.Navigator
        initialRouteName={SCREEN_NAME.SPLASH_SCREEN}
        screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
        screenOptions={{
          headerShown: false,
          gestureEnabled: true,
          gestureDirection: 'horizontal',
          // Browsers animate as well, which the toolkit leaves out unless it is told to.
          animation: 'default',
          cardStyle: { backgroundColor: CommonColors.transparent, flex: 1 },
        }}
      >
        <Stack.Screen name={SCREEN_NAME.SPLASH_SCREEN} component={SplashScreen} />
        <Stack.Screen
          name={STACK_NAME.BOTTOM_TAB}
          component={BottomTab}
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
        <Stack.Group screenOptions={{ presentation: 'transparentModal', gestureEnabled: false }}>
          {MODAL_ROUTES.map((name) => (
            <Stack.Screen key={name} name={name} component={getScreen(name)} />
          ))}
        </Stack.Group>
      </Stack.Navigator>
    </NavigationContainer>
  );
}
