import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { looping } from '#/platform/drawing/looping';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import { Gradient } from '../graphics/Gradient';

/** The colours of the passing light, from left to right. Both of its edges are transparent. */
const HIGHLIGHT = ['00', '40', '00'].map((alpha) => CommonColors.gray5 + alpha);

const Passing = looping(
  { transform: [{ translateX: '-100%' }] },
  { transform: [{ translateX: '100%' }] },
);

interface Props {
  sweepMs?: number;
  style?: StyleProp<ViewStyle>;
}

/** A grey block with a light passing over it, shown in place of something that is loading. */
export function Shimmer({ sweepMs = 900, style }: Props) {
  return (
    <View style={[styles.block, style]}>
      <Passing ms={sweepMs} style={styles.highlight}>
        <Gradient colors={HIGHLIGHT} style={styles.fill} />
      </Passing>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    flex: 1,
    // Lets browsers respect a `height` or `width` in `style`. On phones, `style` must also set `flex: 0`.
    flexBasis: 'auto',
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.gray6,
    overflow: 'hidden',
  },
  highlight: { position: 'absolute', ...absoluteStyle },
  fill: { flex: 1 },
});
