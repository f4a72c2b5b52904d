import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ratioW } from '#/theme/scale';

import { ItemChooseArrange } from './ItemChooseArrange';
import { placedChips } from './placed-chips';

interface Props {
  /** The word of each chip. A word that occurs twice can be placed twice. */
  words: readonly string[];
  /** The word in each blank of the sentence. An empty string means an empty blank. */
  placed: readonly string[];
  /** Called with the word of a pressed chip. The caller puts it into the first empty blank. */
  onFill: (word: string) => void;
  /** Makes the chips smaller, for screens with small texts. */
  isSmall?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Shown after the chips. */
  children?: ReactNode;
}

/** The words with which the learner fills the blanks of a sentence. */
export function ChipBank({ words, placed, onFill, isSmall = false, style, children }: Props) {
  /** The chips that have been pressed, the latest first. */
  const [pressed, setPressed] = useState<readonly number[]>([]);
  const used = placedChips(words, placed, pressed);
  const isFull = placed.every(Boolean);

  return (
    <View style={[styles.bank, style]}>
      {words.map((word, chip) => (
        <ItemChooseArrange
          key={chip}
          content={word}
          disable={isFull || used.has(chip)}
          isHideWhenDisable={used.has(chip)}
          containerStyle={isSmall && styles.smallChip}
          textStyle={isSmall && styles.smallText}
          onPress={() => {
            setPressed([chip, ...pressed]);
            onFill(word);
          }}
        />
      ))}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bank: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: ratioW(12) },
  smallChip: { height: ratioW(40), borderRadius: ratioW(12) },
  smallText: { fontSize: ratioW(14) },
});
