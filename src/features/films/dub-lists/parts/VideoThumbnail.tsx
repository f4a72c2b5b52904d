import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Text } from '#/components/Text';
import { CardPicture } from '#/features/films/videos/CardPicture';
import type { DubVideoEntry } from '#/features/films/videos/records';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

export interface ThumbnailProps {
  video: DubVideoEntry;
  /** How dark the picture is at its lower edge, from 0 to 1. */
  shade: number;
  /** The name under which monitoring measures how long the picture takes to load. */
  watchedAs?: string;
}

/** The picture of a film, with its length in the corner. */
export function VideoThumbnail({
  video: { thumbnail, time },
  shade,
  watchedAs,
  fit,
  style,
}: ThumbnailProps & { fit: 'cover' | 'contain'; style: StyleProp<ViewStyle> }) {
  return (
    <CardPicture uri={thumbnail} fit={fit} watchedAs={watchedAs} style={[styles.frame, style]}>
      <Gradient
        colors={[CommonColors.transparent, `rgba(0, 0, 0, ${shade})`]}
        angle={180}
        style={styles.shade}
      />
      {!!time && (
        <Text size={12} weight="medium" style={styles.time}>
          {time}
        </Text>
      )}
    </CardPicture>
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: ratioW(8) },
  shade: { position: 'absolute', ...absoluteStyle },
  time: {
    position: 'absolute',
    right: ratioW(8),
    bottom: ratioW(4),
    color: CommonColors.white,
  },
});
