import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ratioW } from '#/theme/scale';

import { ItemChooseArrange } from './ItemChooseArrange';
import { placedChips } from './placed-chips';

interface Props {
  /** In the order of the chips. A word that is there twice can be placed twice. */
  words: readonly string[];
  /** What is in each blank of the sentence; an empty entry is an empty blank. */
  placed: readonly string[];
  /** A chip was pressed: its word goes into the first empty blank. */
  onFill: (word: string) => void;
  /** For a bank among small texts. */
  isSmall?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Stands behind the chips. */
  children?: ReactNode;
}

/** The words to fill a `GlobalJoinWord` with. */
export function ChipBank({ words, placed, onFill, isSmall = false, style, children }: Props) {
  /** The latest first. */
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
