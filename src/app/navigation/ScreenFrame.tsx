import {
  useIsFocused,
  useNavigation,
  useNavigationState,
  useRoute,
  type NavigationState,
} from '@react-navigation/native';
import { use, useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { TapShield } from '#/components/TapShield';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { ScreenThere } from '#/hooks/screen-there';
import { StandsStill } from '#/hooks/timers';

import { BrokenScreen } from './BrokenScreen';

/**
 * Surrounds every screen. A screen can't be pressed while it is closing, covered or just opening, so a
 * double tap on Back closes only one screen. If a screen fails to render, the others keep working. A closing
 * screen is at rest, so that nothing in it can still lead the learner elsewhere.
 */
export function ScreenFrame({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  // A covered screen may still be visible, so the Tab key and screen readers must be kept out of it.
  const reach = useOutOfSight(!isFocused);
  const navigation = useNavigation();
  const { key } = useRoute();
  const holds = ({ routes }: Pick<NavigationState, 'routes'>) =>
    routes.some((route) => route.key === key);
  const isClosing = !useNavigationState(holds);
  const isStill = use(StandsStill);
  const isOuterThere = use(ScreenThere);
  const [isThere] = useState(() => () => isOuterThere() && holds(navigation.getState()!));

  return (
    <View style={{ flex: 1 }} {...reach}>
      <ScreenThere value={isThere}>
        <StandsStill value={isStill || isClosing}>
          <GlobalErrorBoundries fallBackComponent={BrokenScreen}>{children}</GlobalErrorBoundries>
        </StandsStill>
      </ScreenThere>
      <TapShield isInFront={isFocused} />
    </View>
  );
}
