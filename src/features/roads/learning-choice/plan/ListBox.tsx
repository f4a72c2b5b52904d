import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

interface Props {
  isOrange?: boolean;
  children: ReactNode;
}

/** A card that the mascot holds out between two arms. */
export function ListBox({ isOrange = false, children }: Props) {
  const arm = isOrange ? Pictures.img_left_arm_orange : Pictures.img_left_arm;
  return (
    <View style={styles.box}>
      <View style={styles.card}>{children}</View>
      <Image source={arm} style={[styles.arm, styles.left]} />
      <Image source={arm} style={[styles.arm, styles.right]} />
    </View>
  );
}

/** How far the arms reach below the card, in points. */
export const ARMS = ratioW(56);

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch', paddingHorizontal: ratioW(24) },
  card: {
    padding: ratioW(16),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(4)}px ${ratioW(16)}px ${CommonColors.shadow}`,
  },
  arm: { position: 'absolute', bottom: -ARMS, width: ratioW(120), height: ratioW(88) },
  left: { left: -ratioW(60) },
  right: { right: -ratioW(60), transform: [{ scaleX: -1 }] },
});
