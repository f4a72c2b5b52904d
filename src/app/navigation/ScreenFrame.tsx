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
 * Around every screen. One that is closing or covered takes no press, and neither does one that has
 * just come: a double tap on Back leaves one screen, not two. One that breaks takes no other along.
 * Nothing goes on in a closing one: going back was the learner's last word.
 */
export function ScreenFrame({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  // It may still be seen behind the one above it, where the Tab key would find it.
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
