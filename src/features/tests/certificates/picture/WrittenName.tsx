import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';

const LONGEST = 20;

/**
 * The name in the field that certificates leave for it. It is written at full size and shrunk as a
 * whole where it is too long: browsers don't fit texts by themselves.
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
          {/* Put together first, so that no letter loses its accent. */}
          {name.normalize('NFC').slice(0, LONGEST)}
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
  // Has room for any name, and gives the text the length that it needs.
  line: { flexDirection: 'row', width: 2000 },
  name: {
    ...Fonts.QwigleyRegular,
    fontSize: 50,
    letterSpacing: 3,
    color: CommonColors.blue1,
    transformOrigin: 'left',
  },
});
