import { StyleSheet, View } from 'react-native';

import { AnimationPlayer, type AnimationPlayerProps } from '#/platform/drawing/animation-player';
import { clipped } from '#/platform/drawing/clipped';
import { ratioW } from '#/theme/scale';

interface Props extends Omit<AnimationPlayerProps, 'style'> {
  /**
   * The colour at the top of the drawing. It fills the space above the drawing on taller screens. Leave it
   * out if this scene is on top of another one, so that the lower one stays visible until this one has
   * loaded.
   */
  ground?: string;
  /** How far the drawing extends below the screen, in points. */
  sunk?: number;
}

/**
 * An animation behind a whole screen, drawn for 375 x 812. It is scaled to the width of the screen and
 * aligned with its bottom. Elements that must stay in place on the drawing are positioned from the bottom
 * too, with `ratioW`.
 */
export const Scene = ({ ground, sunk = 0, ...animation }: Props) => (
  <View style={[StyleSheet.absoluteFill, clipped, { backgroundColor: ground }]}>
    <AnimationPlayer style={[styles.drawing, { bottom: -sunk }]} {...animation} />
  </View>
);

const styles = StyleSheet.create({
  drawing: { position: 'absolute', width: ratioW(375), height: ratioW(812) },
});
