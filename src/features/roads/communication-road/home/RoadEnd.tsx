import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

/** The end of the road. It says that more topics will follow. */
export const RoadEnd = () => (
  <View style={styles.end}>
    <Image source={Pictures.img_road_end} style={styles.picture} contentFit="contain" />
    <Text style={styles.text}>Chúng mình luôn cập nhật thêm những tình huống giao tiếp mới!</Text>
  </View>
);

const styles = StyleSheet.create({
  end: { alignItems: 'center', paddingTop: ratioW(16), paddingBottom: ratioW(32), gap: ratioW(12) },
  picture: { width: ratioW(170), height: ratioW(104) },
  text: {
    maxWidth: ratioW(218),
    fontSize: 14,
    lineHeight: 20,
    color: CommonColors.text1,
    opacity: 0.5,
    textAlign: 'center',
  },
});
