import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  uri?: string;
  /** In design units, without the rings. */
  size: number;
  /** Their colours, from the inside out. */
  rings?: readonly string[];
}

/** A lesson's round picture. Until it is there, or where it never comes, a sign stands in for it. */
export function LessonPicture({ uri, size, rings = [] }: Props) {
  const picture = (
    <View style={[styles.picture, { width: ratioW(size), height: ratioW(size) }]} aria-hidden>
      <Icon name="message" size={ratioW(size / 2)} color={CommonColors.jade_green8} />
      {/* As text, whatever the server has sent: the picture breaks on a number, and with it the screen. */}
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
    // A mouse would else drag the picture out of the page, and not the page along.
    pointerEvents: 'none',
  },
  ring: { borderRadius: ROUND },
});
