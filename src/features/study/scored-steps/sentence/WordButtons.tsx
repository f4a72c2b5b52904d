import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { ratioW } from '#/theme/scale';

import { spellingOf, type WordRecord } from '../take/word-record';

interface Props {
  words: WordRecord[];
  draw: (word: WordRecord, index: number) => ReactNode;
  onPress?: (word: WordRecord) => void;
}

/** A scored sentence in centred lines. Each word is a button, so that the keyboard can reach it, too. */
export const WordButtons = ({ words, draw, onPress }: Props) => (
  <View style={styles.lines}>
    {words.map((word, index) => (
      <Pressable
        key={index}
        label={spellingOf(word)}
        hint="Xem điểm từng âm"
        style={styles.word}
        onPress={() => onPress?.(word)}
      >
        {draw(word, index)}
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  lines: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  // Half a space on each side, as part of the button. Otherwise a word as short as "I" would be hard to hit.
  word: { paddingHorizontal: ratioW(3) },
});
