import { StyleSheet } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { breathing } from '#/components/mascot/breathing';
import { Image } from '#/platform/drawing/image';
import { ratioW } from '#/theme/scale';

import { Pictures } from './pictures';

/** A picture of the club's host. It shrinks if there is little space. */
export function RoomHost() {
  const isStill = useReducedMotion();
  return (
    <Animated.View aria-hidden style={[styles.host, !isStill && breathing]}>
      <Image source={Pictures.img_room_host} contentFit="contain" style={styles.picture} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  host: { height: ratioW(160), flexShrink: 1, marginTop: 'auto' },
  picture: { flex: 1 },
});
