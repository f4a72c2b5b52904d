import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { GradientText } from '#/components/graphics/GradientText';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { TestOutline } from '../requests';

const ORANGE = [CommonColors.orange3, CommonColors.orange7];

type Props = NonNullable<TestOutline['content']>[number];

/** One section of a test's rules, with its heading. */
export const Section = ({ icon, name, details = [] }: Props) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <Image source={icon} style={styles.icon} contentFit="contain" aria-hidden />
      <GradientText
        useAngle
        accessibilityRole="header"
        size={16}
        weight="bold"
        colors={ORANGE}
        angle={292.93}
        locations={[0.6, 0.94]}
        style={styles.name}
      >
        {name}
      </GradientText>
    </View>
    {details.map((detail, index) => (
      <View key={index} style={styles.detail}>
        <Gradient colors={ORANGE} angle={288.36} locations={[0.12, 0.97]} style={styles.dot} />
        <Text size={16} style={styles.text}>
          {detail}
        </Text>
      </View>
    ))}
  </View>
);

const LINE = ratioW(24);
const DOT = ratioW(4);

const styles = StyleSheet.create({
  section: { gap: ratioW(8) },
  head: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  icon: { width: ratioW(24), height: ratioW(24) },
  name: { flexShrink: 1, lineHeight: LINE },
  detail: { flexDirection: 'row', gap: ratioW(18), paddingLeft: ratioW(10) },
  dot: { width: DOT, height: DOT, marginTop: (LINE - DOT) / 2, borderRadius: DOT / 2 },
  text: { flex: 1, lineHeight: LINE, color: CommonColors.text11 },
});
