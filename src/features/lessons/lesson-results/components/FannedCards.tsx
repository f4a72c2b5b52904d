import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { Image } from '#/platform/drawing/image';
import { ratioW } from '#/theme/scale';

interface Clock {
  time: SharedValue<number>;
  /** The values of `time` between which the outer cards move apart. */
  from: number;
  to: number;
}

interface Props extends Clock {
  left: ImageSourcePropType;
  center: ImageSourcePropType;
  right: ImageSourcePropType;
}

/** A stack of three cards. The outer two fan out to the sides. */
export const FannedCards = ({ left, center, right, ...clock }: Props) => (
  <View aria-hidden>
    <SideCard {...clock} picture={left} tilts={[15, -8]} way={-ratioW(90)} />
    <SideCard {...clock} picture={right} tilts={[-15, 8]} way={ratioW(80)} />
    <Image source={center} style={styles.card} />
  </View>
);

interface SideProps extends Clock {
  picture: ImageSourcePropType;
  /** The card's rotation in degrees, in the stack and when fanned out. */
  tilts: [number, number];
  /** How far the card moves to the right, in points. If negative, it moves to the left. */
  way: number;
}

function SideCard({ time, from, to, picture, tilts, way }: SideProps) {
  const parting = useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolate(time.value, [from, to], [0, way], 'clamp') },
      { rotate: `${interpolate(time.value, [from, to], tilts, 'clamp')}deg` },
    ],
  }));
  return (
    <Animated.View style={[styles.side, parting]}>
      <Image source={picture} style={styles.card} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  side: { position: 'absolute' },
  card: { width: ratioW(116), height: ratioW(148) },
});
