import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  uri?: string;
  /** The picture's width and height without the rings, in design units. */
  size: number;
  /** The colours of the rings around the picture, from the inside out. */
  rings?: readonly string[];
}

/** A lesson's round picture. While it loads, or if it can't be loaded, an icon is shown instead. */
export function LessonPicture({ uri, size, rings = [] }: Props) {
  const picture = (
    <View style={[styles.picture, { width: ratioW(size), height: ratioW(size) }]} aria-hidden>
      <Icon name="message" size={ratioW(size / 2)} color={CommonColors.jade_green8} />
      {/* The server may send something other than a text, and a number would crash the screen. */}
      {!!uri && (
        <Image source={{ uri: String(uri) }} style={StyleSheet.absoluteFill} transition={150} />
      )}
    </View>
  );
  return rings.reduce(
    (inside, backgroundColor, index) => (
      <View style={[styles.ring, { backgroundColor, padding: ratioW(3 + 4 * index) }]}>
        {inside}
      </View>
    ),
    picture,
  );
}

const ROUND = 999;

const styles = StyleSheet.create({
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ROUND,
    overflow: 'hidden',
    backgroundColor: CommonColors.theme3,
    // Dragging with the mouse must scroll the page, not pull the picture out of it.
    pointerEvents: 'none',
  },
  ring: { borderRadius: ROUND },
});
