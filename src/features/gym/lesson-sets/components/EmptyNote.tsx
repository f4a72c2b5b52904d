import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Images } from '#/assets/images';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

interface Props {
  text: string;
  style?: StyleProp<ViewStyle>;
}

/** Shown instead of a list that has no rows yet. */
export const EmptyNote = ({ text, style }: Props) => (
  <View style={[styles.note, style]}>
    <Image source={Images.img_empty} style={styles.picture} contentFit="contain" />
    <Text size={16} style={styles.text}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  note: { alignItems: 'center', gap: ratioH(16), paddingHorizontal: ratioW(24) },
  picture: { width: ratioW(140), height: ratioW(140) },
  text: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text8 },
});
