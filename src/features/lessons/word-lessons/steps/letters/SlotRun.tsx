import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import type { Slot } from './line';

/** The text style of the letters, and of the sentence around them. */
export const LINE_FACE = {
  ...Fonts.BeVietnamProSemiBold,
  fontSize: ratioW(24),
  lineHeight: ratioW(36),
};

/** The width of one letter's slot: an underscore and the gap to the next. */
const SLOT = ratioW(19);
/** The number of slots that fit on a line. Longer words are drawn smaller. */
const MOST_SLOTS = 16;

interface Props {
  slots: readonly Slot[];
  colorOf: (slot: Slot) => string;
}

/**
 * The slots of one word. Its width is reserved from the start, and the letters spread evenly over it, so
 * that the sentence around them doesn't move while the learner types.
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
