/*
 * Draws a video's picture in a rounded frame, darkens it with a gradient and puts the length on
 * top. The caller decides the frame's size through `style` and the picture's fit through `fit`.
 * Without a thumbnail the frame's own background shows under the gradient, and `watch` hears
 * nothing.
 */
import type { ImageProps } from 'expo-image';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Text } from '#/components/Text';
import type { DubVideoEntry } from '#/features/videos/records';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

export interface ThumbnailProps {
  video: DubVideoEntry;
  /** How dark the picture grows towards its foot: 0 to 1. */
  shade: number;
  /** Hears of the picture. */
  watch?: Pick<ImageProps, 'onLoad' | 'onError'>;
}

/** The picture of a film, with its length in the corner. */
export function VideoThumbnail({
  video: { thumbnail, time },
  shade,
  watch,
  fit,
  style,
}: ThumbnailProps & { fit: 'cover' | 'contain'; style: StyleProp<ViewStyle> }) {
  // Later siblings are drawn over earlier ones, so the order must stay picture, gradient, time. A
  // `shade` of 0.6 makes the gradient's second colour `rgba(0, 0, 0, 0.6)`.
  return (
    <View style={[styles.frame, style]}>
      {!!thumbnail && (
        <GlobalImage
          source={{ uri: thumbnail }}
          alt=""
          contentFit={fit}
          style={styles.layer}
          {...watch}
        />
      )}
      <Gradient
        colors={[CommonColors.transparent, `rgba(0, 0, 0, ${shade})`]}
        angle={180}
        style={styles.layer}
      />
      {!!time && (
        <Text size={12} weight="medium" style={styles.time}>
          {time}
        </Text>
      )}
    </View>
  );
}

/**
 * `overflow` clips the absolutely placed layers to the rounded corners.
 */
const styles = StyleSheet.create({
  frame: { borderRadius: ratioW(8), backgroundColor: CommonColors.bg1, overflow: 'hidden' },
  layer: { position: 'absolute', ...absoluteStyle },
  time: {
    position: 'absolute',
    right: ratioW(8),
    bottom: ratioW(4),
    color: CommonColors.white,
  },
});
