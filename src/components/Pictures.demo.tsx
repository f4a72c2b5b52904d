import { Image, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Text } from './Text';

export default function PicturesDemo() {
  return (
    <View style={styles.grid}>
      {Object.entries(Images).map(([name, source]) => (
        <View key={name} style={styles.cell}>
          <Image source={source} style={styles.picture} resizeMode="contain" />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(8) },
  cell: { width: ratioW(108), alignItems: 'center', gap: ratioW(4) },
  // Dark enough for white lettering, light enough for dark shapes.
  picture: {
    width: ratioW(108),
    height: ratioW(108),
    borderRadius: ratioW(8),
    backgroundColor: CommonColors.gray11,
  },
  name: { fontSize: ratioW(10), textAlign: 'center' },
});
