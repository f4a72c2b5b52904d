import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';

import { GlobalVolume } from '#/components/steps/GlobalVolume';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { ratioW } from '#/theme/scale';

/** The offset to the right at which the button is hidden behind the record button. */
const AWAY = ratioW(110);
/** The offset at which the button has come out from behind the record button, and begins to fade in. */
const CLEAR = AWAY - 50;
/** A spring that overshoots a little. */
const SPRING = { duration: 450, dampingRatio: 0.7 };

interface Props {
  isShown: boolean;
  isDisabled?: boolean;
  onPress: () => void;
}

/** The button that plays the model recording. It slides out from behind the record button. */
export function SlidingSpeaker({ isShown, isDisabled, onPress }: Props) {
  const offset = useSharedValue(AWAY);
  useEffect(() => offset.set(withSpring(isShown ? 0 : AWAY, SPRING)), [isShown, offset]);

  const sliding = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [CLEAR / 2, CLEAR], [1, 0], 'clamp'),
    transform: [{ translateX: offset.get() }],
  }));
  const reach = useOutOfSight(!isShown);

  return (
    <Animated.View {...reach} style={[styles.place, sliding]}>
      <GlobalVolume isDisabled={isDisabled} onPress={onPress} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', left: ratioW(44) } });
