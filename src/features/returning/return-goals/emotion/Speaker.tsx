import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Gradient } from '#/components/graphics/Gradient';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /** The speaker's picture. Default: Quibo. */
  avatar?: string;
  children: ReactNode;
}

/** The picture of a speaker on the left, and beside it what they say. */
export const Speaker = ({ avatar, children }: Props) => (
  <View style={styles.speaker}>
    <Gradient colors={[CommonColors.white_02, CommonColors.white]} style={styles.circle}>
      <Image source={avatar || Images.avatar_default} style={styles.avatar} />
    </Gradient>
    <View accessibilityLiveRegion="polite" style={styles.words}>
      {children}
    </View>
  </View>
);

const CIRCLE = ratioW(216);

const styles = StyleSheet.create({
  speaker: { minHeight: ratioW(336), flexDirection: 'row', alignItems: 'center' },
  // The left part of the circle is outside the screen.
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: -ratioW(44),
    borderRadius: CIRCLE / 2,
  },
  avatar: {
    width: ratioW(96),
    height: ratioW(96),
    borderRadius: ratioW(48),
    backgroundColor: CommonColors.peri3,
  },
  words: { flex: 1, gap: ratioW(8), paddingLeft: ratioW(12), paddingRight: ratioW(20) },
});
