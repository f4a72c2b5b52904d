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

/** This far to the right it lies behind the record button. */
const AWAY = ratioW(110);
/** From here on it is clear of the record button, and fades in. */
const CLEAR = AWAY - 50;
/** Swings a little beyond its place. */
const SPRING = { duration: 450, dampingRatio: 0.7 };

interface Props {
  isShown: boolean;
  isDisabled?: boolean;
  onPress: () => void;
}

/** The button for the model recording, which comes out from behind the record button. */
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
