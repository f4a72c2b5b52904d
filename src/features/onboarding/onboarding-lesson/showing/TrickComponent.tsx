import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { HighlightText } from '#/components/markup/HighlightText';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from './pictures';

interface Props {
  /** The description may contain markup. */
  data: { title?: string; description?: string };
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A tip in a box. */
export const TrickComponent = ({ data, containerStyle, textStyle }: Props) => (
  <View style={[styles.box, containerStyle]}>
    <Text size={24} weight="bold" style={styles.title}>
      {data.title}
    </Text>
    <HighlightText size={16} style={[styles.description, textStyle]}>
      {data.description}
    </HighlightText>
    <Image source={Pictures.img_tip} style={styles.lamp} />
  </View>
);

const ORANGE = '#FAA515';

const styles = StyleSheet.create({
  box: {
    padding: ratioW(20),
    borderRadius: ratioW(24),
    overflow: 'hidden',
    backgroundColor: CommonColors.orange5,
  },
  title: { marginBottom: ratioW(8), lineHeight: ratioW(32), color: ORANGE },
  description: { width: '80%', lineHeight: ratioW(24), color: CommonColors.text1 },
  lamp: {
    position: 'absolute',
    right: ratioW(4),
    bottom: ratioW(4),
    width: ratioW(72),
    height: ratioW(72),
  },
});
