import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

const HOW = 'Hoàn thành tất cả các bài học, bài thực hành và điểm kiểm tra để lấy chứng chỉ';

/** A banner that explains how to earn certificates. */
export const Banner = ({ text = HOW }: { text?: string }) => (
  <Gradient colors={[CommonColors.orange7, CommonColors.orange3]} angle={120} style={styles.banner}>
    <View style={styles.triangle} />
    <Image source={Pictures.img_level_certificate} style={styles.picture} contentFit="contain" />
    <Text size={14} weight="semibold" style={styles.text}>
      {text}
    </Text>
  </Gradient>
);

const HEIGHT = ratioW(106);

const styles = StyleSheet.create({
  banner: {
    alignSelf: 'center',
    justifyContent: 'center',
    width: ratioW(343),
    height: HEIGHT,
    marginVertical: ratioW(16),
    borderRadius: ratioW(16),
    overflow: 'hidden',
  },
  triangle: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    borderLeftWidth: ratioW(150),
    borderBottomWidth: HEIGHT,
    borderLeftColor: CommonColors.transparent,
    borderBottomColor: CommonColors.white_02,
  },
  picture: {
    position: 'absolute',
    right: ratioW(12),
    bottom: ratioW(12),
    width: ratioW(92),
    height: ratioW(66),
  },
  text: {
    width: ratioW(212),
    marginLeft: ratioW(16),
    lineHeight: ratioW(22),
    color: CommonColors.white,
  },
});
