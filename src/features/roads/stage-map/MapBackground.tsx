import { StyleSheet, View } from 'react-native';

import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { CommonSize } from '#/theme/sizes';

import { Pictures } from './pictures';

/** The size of the picture. It is as wide as the screen, and keeps its proportions. */
const WIDTH = CommonSize.srcWidth;
const HEIGHT = (WIDTH * 2550) / 563;
/** The height of the strip at the top of the picture. It only shows stars, so it can be repeated. */
const SKY = HEIGHT * 0.09;

/**
 * The background of the map. The picture is at the bottom, and strips of sky fill the rest, however high the
 * map is.
 */
export const MapBackground = ({ height }: { height: number }) => (
  <View style={styles.sky}>
    <Image source={Pictures.bg_maps} style={styles.picture} />
    {Array.from({ length: Math.max(Math.ceil((height - HEIGHT) / SKY), 0) }, (_, index) => (
      // Every second strip is upside down, so that the colours match where two strips meet.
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
