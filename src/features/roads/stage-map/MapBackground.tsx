import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { CommonSize } from '#/theme/sizes';

import { Pictures } from './pictures';

/** The picture stands on the map's foot, at its own proportions. */
const WIDTH = CommonSize.srcWidth;
const HEIGHT = (WIDTH * 2550) / 563;
/** Its top holds nothing but stars: so much of it can be repeated. */
const SKY = HEIGHT * 0.09;

/** A sky as high as the map, however many stages lie beneath it. */
export const MapBackground = ({ height }: { height: number }) => (
  <View style={styles.sky}>
    <Image source={Pictures.bg_maps} style={styles.picture} />
    {Array.from({ length: Math.max(Math.ceil((height - HEIGHT) / SKY), 0) }, (_, index) => (
      // Every second one is upside down, so that each meets the next in the same colour.
      <View key={index} style={[styles.strip, index % 2 === 0 && styles.turned]}>
        <Image source={Pictures.bg_maps} style={styles.picture} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  sky: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'column-reverse',
    overflow: 'hidden',
    backgroundColor: CommonColors.blue1,
  },
  picture: { flexShrink: 0, width: WIDTH, height: HEIGHT },
  strip: { flexShrink: 0, height: SKY, overflow: 'hidden' },
  turned: { transform: [{ scaleY: -1 }] },
});
