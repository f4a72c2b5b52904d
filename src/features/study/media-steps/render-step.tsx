import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, screen } from '@testing-library/react-native';
import { use, type ReactElement } from 'react';

import { renderInHost } from '#/components/testing/render-in-host';
import { StandsStill } from '#/hooks/timers';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerProps } from '#/platform/playback/media-player-props';
import { updateStatusModalShow } from '#/store/flags';

const Stack = createStackNavigator();

let isStill = false;
function Probe() {
  isStill = use(StandsStill);
  return null;
}

/**
 * Renders a step on a screen, for tests. `hold(true)` puts the step at rest, as a window above it would.
 * `hold(false)` lets it resume.
 */
export function renderStep(step: ReactElement) {
  const { store } = renderInHost(
    <NavigationContainer>
      <Probe />
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="LESSON">{() => step}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return {
    hold: (isModalShow: boolean) =>
      act(() => void store.dispatch(updateStatusModalShow({ data: { isModalShow } }))),
  };
}

/** The props of all media players. `paused` is also true while they are at rest. */
export const players = () =>
  screen.UNSAFE_queryAllByType(MediaPlayer).map(({ props }) => {
    const { paused, ...rest } = props as MediaPlayerProps;
    return { ...rest, paused: paused || isStill };
  });
