import { StyleSheet, View } from 'react-native';

import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ScoredLetters } from '../sentence/ScoredLetters';
import { spellingOf, type WordRecord } from '../take/word-record';
import { transcriptionOf } from './word-sounds';

const PALETTE = {
  weak: 'rgb(238,123,84)',
  middle: 'rgb(248,206,101)',
  good: 'rgb(91,180,98)',
  none: CommonColors.shadow3,
};

const RING = ratioW(120);

/**
 * The number of letters that fit beside the ring at full size. A longer word shrinks, so that it doesn't
 * break.
 */
const LETTERS = 9;

/** A word with its sounds coloured by their scores, its transcription and its total score. */
export const WordHeader = ({ word }: { word: WordRecord }) => (
  <View style={styles.header}>
    <View style={styles.word}>
      <ScoredLetters
        accessibilityRole="header"
        size={32 * Math.min(1, LETTERS / spellingOf(word).length)}
        weight="bold"
        letters={word.letters}
        palette={PALETTE}
      />
      <Text size={16} style={styles.grey}>
        {transcriptionOf(word)}
      </Text>
    </View>
    {word.score ? (
      <GlobalCircularProgress
        size={RING}
        strokeWidth={ratioW(4)}
        fill={Math.abs(word.score) * 100}
      />
    ) : (
      <View style={styles.noScore}>
        <Text size={14} weight="bold" style={styles.grey}>
          - -
        </Text>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  header: { minHeight: RING, flexDirection: 'row', alignItems: 'center' },
  word: { flex: 1, gap: ratioW(4) },
  grey: { color: CommonColors.gray4 },
  noScore: {
    width: ratioW(44),
    height: ratioW(44),
    borderRadius: ratioW(22),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.gray7,
  },
});
