import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { Text } from '#/components/Text';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** Explains how to walk and how to talk to people. Touches pass through it to the map. */
export const TooltipGuide = () => (
  <View style={styles.layer}>
    <View style={styles.guide}>
      <AnimationPlayer source={AnimationRegistry.tooltip_tap} style={styles.hand} />
      <Text size={12} weight="semibold" style={styles.text}>
        Ấn ô trống để di chuyển
      </Text>
      <Text size={12} weight="semibold" style={styles.text}>
        Ấn vào người để nói chuyện
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  // Dark, so that the hand and the words stand out from a map of any colour.
  guide: {
    alignItems: 'center',
    paddingBottom: ratioW(10),
    paddingHorizontal: ratioW(14),
    borderRadius: ratioW(18),
    backgroundColor: CommonColors.back2,
    transform: [{ translateX: ratioW(80) }, { translateY: ratioW(120) }],
  },
  hand: { width: ratioW(70), height: ratioW(70) },
  text: { lineHeight: ratioW(20), color: CommonColors.gray18 },
});
