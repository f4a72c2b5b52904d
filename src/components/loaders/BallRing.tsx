import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

const BALLS = 8;
const ROUND_MS = 1000;

/** A ring of small balls that pulse one after the other. */
export function BallRing({ size, color }: { size: number; color: string }) {
  const round = useSharedValue(0);

  useEffect(() => {
    round.set(withRepeat(withTiming(1, { duration: ROUND_MS, easing: Easing.linear }), -1));
    return () => cancelAnimation(round);
  }, [round]);

  return (
    <View style={{ width: size, height: size }}>
      {Array.from({ length: BALLS }, (_, index) => (
        <Ball key={index} index={index} round={round} size={size} color={color} />
      ))}
    </View>
  );
}

interface BallProps {
  index: number;
  round: SharedValue<number>;
  size: number;
  color: string;
}

function Ball({ index, round, size, color }: BallProps) {
  const turn = index / BALLS;
  const ball = size * 0.2;
  const radius = (size - ball) / 2;

  const pulsing = useAnimatedStyle(() => {
    /** 1 while the pulse is here, then fading until it comes round again. */
    const nearness = 1 - ((round.value - turn + 1) % 1);
    return { opacity: 0.25 + 0.75 * nearness, transform: [{ scale: 0.55 + 0.45 * nearness }] };
  });

  return (
    <Animated.View
      style={[
        styles.ball,
        {
          width: ball,
          height: ball,
          borderRadius: ball / 2,
          backgroundColor: color,
          left: radius * (1 + Math.sin(turn * 2 * Math.PI)),
          top: radius * (1 - Math.cos(turn * 2 * Math.PI)),
        },
        pulsing,
      ]}
    />
  );
}

const styles = StyleSheet.create({ ball: { position: 'absolute' } });
