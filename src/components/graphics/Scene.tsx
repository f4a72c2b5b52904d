import { StyleSheet, View } from 'react-native';

import { AnimationPlayer, type AnimationPlayerProps } from '#/platform/drawing/animation-player';
import { clipped } from '#/platform/drawing/clipped';
import { ratioW } from '#/theme/scale';

interface Props extends Omit<AnimationPlayerProps, 'style'> {
  /**
   * The colour at the top of the drawing, which goes on above it on taller screens. One that lies over
   * another scene has none, so that the other shows until it is there.
   */
  ground?: string;
  /** Points by which it reaches below the screen. */
  sunk?: number;
}

/**
 * An animation of 375 x 812 behind a whole screen. It is as wide as that and stands on its lower edge,
 * so what lies on it is placed from there, by `ratioW`.
 */
export const Scene = ({ ground, sunk = 0, ...animation }: Props) => (
  <View style={[StyleSheet.absoluteFill, clipped, { backgroundColor: ground }]}>
    <AnimationPlayer style={[styles.drawing, { bottom: -sunk }]} {...animation} />
  </View>
);

const styles = StyleSheet.create({
  drawing: { position: 'absolute', width: ratioW(375), height: ratioW(812) },
});
