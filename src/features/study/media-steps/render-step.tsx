import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { renderInHost } from '#/components/testing/render-in-host';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerProps } from '#/platform/playback/media-player-props';
import { updateStatusModalShow } from '#/store/flags';

const Stack = createStackNavigator();

/** For tests: a step on a screen of its own. `hold` is the lesson's question whether to stop. */
export function renderStep(step: ReactElement) {
  const { store } = renderInHost(
    <NavigationContainer>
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

export const players = () =>
  screen.UNSAFE_queryAllByType(MediaPlayer).map(({ props }) => props as MediaPlayerProps);
