import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { ratioW } from '#/theme/scale';

import { WEATHER } from './demo-pictures';
import { GLobalGrayscaledImage } from './GLobalGrayscaledImage';

export default function GLobalGrayscaledImageDemo() {
  return (
    <View style={styles.row}>
      <GLobalGrayscaledImage source={{ uri: WEATHER.sunny }} style={styles.picture} />
      <GLobalGrayscaledImage source={Images.img_crown as number} style={styles.picture} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(12) },
  picture: { width: ratioW(158), height: ratioW(107), borderRadius: ratioW(16) },
});
