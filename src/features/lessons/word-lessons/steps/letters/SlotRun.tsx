import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import type { Slot } from './line';

/** Of the letters, and of the sentence around them. */
export const LINE_FACE = {
  ...Fonts.BeVietnamProSemiBold,
  fontSize: ratioW(24),
  lineHeight: ratioW(36),
};

/** Room for one letter: an underscore and the gap to the next. */
const SLOT = ratioW(19);
/** So many fit a line. A longer word is drawn smaller. */
const MOST_SLOTS = 16;

interface Props {
  slots: readonly Slot[];
  colorOf: (slot: Slot) => string;
}

/**
 * The slots of one word. Its letters spread evenly over a room that is kept for them, so the
 * sentence around them stands still while the learner types.
 */
export function SlotRun({ slots, colorOf }: Props) {
  const scale = Math.min(1, MOST_SLOTS / slots.length);
  const fontSize = LINE_FACE.fontSize * scale;
  return (
    <View style={[styles.run, { minWidth: slots.length * SLOT * scale }]}>
      {slots.map((slot, at) => (
        <Text key={at} testID="letter-slot" style={[LINE_FACE, { fontSize, color: colorOf(slot) }]}>
          {slot.letter}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ run: { flexDirection: 'row', justifyContent: 'space-around' } });
