import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { absoluteStyle } from '#/theme/sizes';

import type { AnswerLines } from './Lines';
import type { BankLayout } from './make-bank';
import { answerRows } from './moves';
import { GLIDE } from './SortableWord';

interface Props {
  layout: BankLayout;
  onResize: () => void;
  renderLines: (lines: AnswerLines) => ReactNode;
  /** What stays in the bank: the empty slots and the remove key. */
  slots: ReactNode;
  /** The words. */
  children: ReactNode;
}

/** The answer area with the bank below it. If the answer needs another row, the bank moves down. */
export function WordField({ layout, onResize, renderLines, slots, children }: Props) {
  const { numLines, bank } = layout;
  const { answerLines, wordHeight, wordGap, lineGap, wordBankOffsetY } = bank;
  const lineHeight = wordHeight + lineGap;
  const [rows, setRows] = useState(answerLines);

  useAnimatedReaction(
    () => answerRows(bank),
    (now, before) => {
      // On the first call, `before` is missing, and the screen shows `answerLines` rows. An answer that was
      // kept after a resize may already need more.
      if (now !== (before ?? answerLines)) scheduleOnRN(setRows, now);
    },
  );
  const lowered = useAnimatedStyle(() => ({
    transform: [{ translateY: withTiming((answerRows(bank) - answerLines) * lineHeight, GLIDE) }],
  }));

  return (
    <View
      onLayout={({ nativeEvent }) => {
        const { width } = nativeEvent.layout;
        // A difference of less than a point comes from rounding, and a hidden screen has no width.
        if (width > 0 && Math.abs(width - bank.containerWidth) >= 1) onResize();
      }}
    >
      {renderLines({ numLines: rows, containerHeight: rows * lineHeight, lineHeight })}
      <View style={{ height: numLines * (wordHeight + 2 * wordGap) + 2 * wordBankOffsetY }} />
      {children}
      <Animated.View style={[styles.slots, lowered]}>{slots}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  slots: { position: 'absolute', ...absoluteStyle, pointerEvents: 'box-none' },
});
