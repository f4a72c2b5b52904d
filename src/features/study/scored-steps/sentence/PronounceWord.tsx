import { StyleSheet, View } from 'react-native';

import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { Text } from '#/components/Text';
import { SpeedButtons, type SpeedProps } from '#/media/SpeedButtons';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { toScore } from '../take/scoring';
import type { WordRecord } from '../take/word-record';
import { ScoredLetters } from './ScoredLetters';
import { WordButtons } from './WordButtons';

export interface Sentence {
  sentence_en?: string;
  sentence_vi?: string;
  ipa?: string;
}

/** An uploaded take has its words in `result`, a streamed one in `words`. */
interface WordsResult {
  total_score?: number;
  result?: WordRecord[];
  words?: WordRecord[];
}

export interface PronounceWordProps extends SpeedProps {
  words?: Sentence;
  wordsResult?: WordsResult;
  /** Whether the words of the last take, coloured by their scores, replace the plain sentence. */
  showResult?: boolean;
  showPronunciation?: boolean;
  isShowAudio?: boolean;
  openDetailModal?: (word: WordRecord) => void;
}

const PALETTE = {
  weak: '#D83232',
  middle: CommonColors.yellow5,
  good: CommonColors.green4,
  none: CommonColors.shadow3,
};

const SENTENCE = { size: 24, weight: 'bold' } as const;

/** A sentence that the learner has to say, below the score of the last take. */
export function PronounceWord({
  words: { sentence_en, sentence_vi, ipa } = {},
  wordsResult,
  showResult = false,
  showPronunciation = true,
  isShowAudio = false,
  openDetailModal,
  ...speeds
}: PronounceWordProps) {
  const scored = showResult && (wordsResult?.words ?? wordsResult?.result);

  return (
    <View style={styles.column}>
      <GlobalCircularProgress
        size={ratioW(145)}
        strokeWidth={ratioW(5)}
        fill={toScore(wordsResult?.total_score) || undefined}
        containerStyle={styles.ring}
      />
      {isShowAudio && <SpeedButtons {...speeds} />}
      {scored ? (
        <WordButtons
          words={scored}
          onPress={openDetailModal}
          draw={({ letters }, index) => (
            <ScoredLetters
              {...SENTENCE}
              letters={letters}
              palette={PALETTE}
              isCapital={index === 0}
            />
          )}
        />
      ) : (
        !!sentence_en && (
          <Text {...SENTENCE} style={styles.centred}>
            {sentence_en}
          </Text>
        )
      )}
      {showPronunciation && !!ipa && (
        <Text size={16} style={[styles.centred, styles.grey]}>
          {ipa}
        </Text>
      )}
      {!!sentence_vi && (
        <Text size={16} style={styles.centred}>
          {sentence_vi}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: ratioW(6), paddingHorizontal: ratioW(16) },
  // The ring is open at the bottom. This closes the gap that it leaves there.
  ring: { marginBottom: -ratioW(12) },
  centred: { textAlign: 'center' },
  grey: { color: CommonColors.gray4 },
});
