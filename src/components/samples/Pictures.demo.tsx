import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Text } from '../Text';

declare const require: {
  context(
    folder: string,
    isDeep: boolean,
    filter: RegExp,
  ): { (path: string): ImageSourcePropType; keys(): string[] };
};

/** All pictures of the app, including those that no screen shows yet. */
const drawn = require.context('../../assets/images', true, /\.png$/);

export default function PicturesDemo() {
  return (
    <View style={styles.grid}>
      {drawn.keys().map((path) => (
        <View key={path} style={styles.cell}>
          <Image source={drawn(path)} style={styles.picture} resizeMode="contain" />
          <Text size={10} style={styles.name}>
            {path.replace(/^\.\/|\.png$/g, '')}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(8) },
  cell: { width: ratioW(108), alignItems: 'center', gap: ratioW(4) },
  // The background is dark enough for white lettering, and light enough for dark shapes.
  picture: {
    width: ratioW(108),
    height: ratioW(108),
    borderRadius: ratioW(8),
    backgroundColor: CommonColors.gray11,
  },
  name: { textAlign: 'center' },
});
