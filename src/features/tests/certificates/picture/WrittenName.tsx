import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';

const LONGEST = 20;
const FONT_SIZE = 50;

/**
 * The learner's name, in the space that the certificate's picture leaves for it. A name that is too long is
 * rendered at full size and then scaled down, because browsers can't shrink a text to fit.
 */
export function WrittenName({ name }: { name: string }) {
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  const scale = length > room ? room / length : 1;

  return (
    <View style={styles.field} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}>
      <View style={styles.line}>
        <Text
          style={[styles.name, { transform: [{ scale }] }]}
          onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width)}
        >
          {/* NFC turns each letter and its accents into one character, so that cutting the name can't
              drop an accent. The space at the end is for the last letter: the horn of an "ư" stands out, and
              phones would cut it off. */}
          {`${name.normalize('NFC').slice(0, LONGEST)}\u00A0`}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    position: 'absolute',
    top: '35%',
    left: '35%',
    width: '55%',
    height: '11%',
    justifyContent: 'center',
  },
  // Large enough for any name, so that the text gets its natural size and can be measured. Without a height
  // of its own, the line would be as high as the field on phones, which is too low for the text.
  line: { flexDirection: 'row', alignItems: 'center', width: 2000, height: 2 * FONT_SIZE },
  name: {
    ...Fonts.QwigleyRegular,
    fontSize: FONT_SIZE,
    letterSpacing: 3,
    color: CommonColors.blue1,
    transformOrigin: 'left',
  },
});
