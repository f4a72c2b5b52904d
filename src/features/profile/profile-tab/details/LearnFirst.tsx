import { StyleSheet, View } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /** The colours of the link. */
  colors?: readonly string[];
  onPress: () => void;
}

/** Shown in place of a chart that has no data yet, with a link that invites the learner to learn. */
export const LearnFirst = ({ colors = ['#FFB800', '#FFCC00'], onPress }: Props) => (
  <View style={styles.place}>
    <Text size={16} style={styles.reason}>
      {'Bạn cần học để\ncó dữ liệu'}
    </Text>
    <Pressable onPress={onPress}>
      <GradientText
        size={24}
        weight="bold"
        colors={colors}
        locations={[-0.41, 1.53]}
        useAngle
        angle={274}
        style={styles.link}
      >
        Học ngay
      </GradientText>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: ratioW(12) },
  reason: {
    maxWidth: '70%',
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.gray5,
  },
  link: { textDecorationLine: 'underline' },
});
