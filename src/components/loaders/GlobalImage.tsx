import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Picture, type PictureProps } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { absoluteStyle } from '#/theme/sizes';

import { Shimmer } from './Shimmer';

interface Props extends Omit<PictureProps, 'style'> {
  /** The frame's style. The picture fills the frame. */
  style?: StyleProp<ViewStyle>;
  loadingStyle?: StyleProp<ViewStyle>;
}

/**
 * Whether the source can load at all. Without an address, `onLoadEnd` is never called to remove the
 * placeholder.
 */
const hasAddress = (source: Props['source']) =>
  source && typeof source === 'object' && 'uri' in source
    ? !!source.uri && typeof source.uri === 'string'
    : !!source;

/** A picture that is covered by a placeholder until it has loaded or failed to load. */
export function GlobalImage({ style, loadingStyle, onLoadEnd, ...props }: Props) {
  const [isLoading, setLoading] = useState(true);

  return (
    <View style={[styles.frame, style]}>
      <Picture
        {...props}
        style={styles.layer}
        onLoadEnd={() => {
          setLoading(false);
          onLoadEnd?.();
        }}
      />
      {isLoading && hasAddress(props.source) && (
        <View style={[styles.layer, styles.loading, loadingStyle]}>
          <Shimmer />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  layer: { position: 'absolute', ...absoluteStyle },
  loading: { backgroundColor: CommonColors.white },
});
