import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Grayscale } from '#/platform/drawing/grayscale';
import { Image, type ImageProps } from '#/platform/drawing/image';
import { absoluteStyle } from '#/theme/sizes';

interface Props extends Omit<ImageProps, 'style'> {
  /** The frame's style. The picture fills the frame. */
  style?: StyleProp<ViewStyle>;
}

/** A picture in shades of grey. @public */
export function GLobalGrayscaledImage({ style, ...props }: Props) {
  return (
    <Grayscale style={[styles.frame, style]}>
      <Image {...props} style={styles.picture} />
    </Grayscale>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  picture: { position: 'absolute', ...absoluteStyle },
});
