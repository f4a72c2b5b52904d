import { Image, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../../pictures';

/** The mascot Quibo says why the learner may skip the word. */
export const Remark = () => (
  <View style={styles.row}>
    <Image source={Images.praise_2} style={styles.face} aria-hidden />
    <View style={styles.bubble}>
      <Image source={Pictures.conversation_img} style={styles.outline} aria-hidden />
      <Text size={16} weight="medium" style={styles.text}>
        3 câu đúng liên tiếp luôn! Có vẻ bạn đã biết từ này.
      </Text>
    </View>
  </View>
);

const bubbleSize = { width: ratioW(240), height: ratioW(72) };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  face: { width: ratioW(72), height: ratioW(72) },
  bubble: { ...bubbleSize, justifyContent: 'center' },
  outline: { ...bubbleSize, position: 'absolute' },
  text: {
    width: ratioW(204),
    marginLeft: ratioW(24),
    lineHeight: ratioW(22),
    color: CommonColors.blue1,
  },
});
