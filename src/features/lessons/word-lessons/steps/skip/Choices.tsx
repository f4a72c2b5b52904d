import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { useOutOfSight } from '#/hooks/out-of-sight';
import { ratioW } from '#/theme/scale';

import { CHOICE_SIZE, ChoiceButton } from './ChoiceButton';

export type Choice = 'accept' | 'decline';

const GAP = ratioW(32);
const TO_MIDDLE = -(CHOICE_SIZE + GAP) / 2;
const SLIDE_MS = 700;

interface Props {
  chosen?: Choice;
  onAccept: () => void;
  onDecline: () => void;
}

/**
 * The buttons for no and yes, side by side. After a yes, the no button disappears, and the yes button moves
 * to the middle.
 */
export function Choices({ chosen, onAccept, onDecline }: Props) {
  const isAccepted = chosen === 'accept';
  const offset = useSharedValue(0);
  useEffect(() => {
    if (isAccepted) offset.set(withTiming(TO_MIDDLE, { duration: SLIDE_MS }));
  }, [isAccepted, offset]);
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  const reach = useOutOfSight(isAccepted);

  return (
    <View style={styles.row}>
      <View {...reach} style={isAccepted && styles.invisible}>
        <ChoiceButton choice="decline" isDisabled={!!chosen} onPress={onDecline} />
      </View>
      <Animated.View style={sliding}>
        <ChoiceButton choice="accept" isDisabled={!!chosen} onPress={onAccept} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: GAP },
  invisible: { opacity: 0 },
});
