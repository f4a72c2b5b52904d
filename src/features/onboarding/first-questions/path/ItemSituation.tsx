import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

const AnimatedText = Animated.createAnimatedComponent(Text);

interface Props {
  text?: string;
  /** Milliseconds until the row's animation starts. */
  wait: number;
}

/**
 * A part of the learning path. Its text is bold while the part seems to be prepared. Then it is ticked off.
 */
export const ItemSituation = ({ text, wait }: Props) => (
  <View style={styles.row}>
    <View style={styles.place}>
      <Animated.View style={[styles.mark, working, popping, { animationDelay: wait }]}>
        <Icon name="check" size={ratioW(14)} color={CommonColors.white} strokeWidth={3} />
      </Animated.View>
    </View>
    <AnimatedText size={16} style={[styles.text, working, speaking, { animationDelay: wait }]}>
      {text}
    </AnimatedText>
  </View>
);

// The animations are CSS animations, so no code has to run while the rows wait for each other.
const working = { animationDuration: 2300, animationFillMode: 'forwards' } as const;

const speaking = {
  animationName: {
    from: Fonts.BeVietnamProSemiBold,
    '22%': { color: CommonColors.blue1 },
    '92%': Fonts.BeVietnamProSemiBold,
    '92.1%': Fonts.BeVietnamProRegular,
    to: { ...Fonts.BeVietnamProRegular, color: CommonColors.blue1 },
  },
} as const;

const popping = {
  animationName: {
    '92%': { transform: [{ scaleY: 0 }] },
    '96%': { transform: [{ scaleY: 1.15 }] },
    to: { transform: [{ scaleY: 1 }] },
  },
} as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: ratioW(12) },
  place: {
    width: ratioW(24),
    height: ratioW(24),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white1,
  },
  mark: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.jade_green1,
    transform: [{ scaleY: 0 }],
  },
  text: { flex: 1, lineHeight: ratioW(24), color: CommonColors.white4 },
});
