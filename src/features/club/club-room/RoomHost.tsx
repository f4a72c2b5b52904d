import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { ratioW } from '#/theme/scale';

import { Pictures } from './pictures';

/** Keeps those who wait company, on the nearer hill, as large as there is room. */
export function RoomHost() {
  const isStill = useReducedMotion();
  return (
    <Animated.View aria-hidden style={[styles.host, !isStill && breathing]}>
      <Image source={Pictures.img_room_host} contentFit="contain" style={styles.picture} />
    </Animated.View>
  );
}

const breathing = {
  animationName: {
    '0%': { transform: [{ scaleX: 1 }, { scaleY: 1 }] },
    '50%': { transform: [{ scaleX: 0.985 }, { scaleY: 1.03 }] },
    '100%': { transform: [{ scaleX: 1 }, { scaleY: 1 }] },
  },
  animationDuration: 2600,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
} as const;

const styles = StyleSheet.create({
  host: { height: ratioW(160), flexShrink: 1, marginTop: 'auto', transformOrigin: 'bottom' },
  picture: { flex: 1 },
});
