import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalLookup } from '#/components/steps/GlobalLookup';
import { Instruction } from '#/components/steps/Instruction';
import { Text } from '#/components/Text';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { PronounceWord, type PronounceWordProps } from '../sentence/PronounceWord';
import { WordButtons } from '../sentence/WordButtons';
import type { WordRecord } from '../take/word-record';

interface Props {
  /**
   * The score and the sentence. They take up their space from the start, but are invisible until there is a
   * result, because the sentence gives the answer away.
   */
  scoreCard: Pick<PronounceWordProps, 'words' | 'wordsResult' | 'showPronunciation'>;
  description?: string;
  /** The prompt: a meaning, or a sentence with a marked phrase. */
  children: ReactNode;
  /** Shown once there is a result. */
  transcription?: string;
  /** The words of the last take, if they may be shown. */
  heard?: WordRecord[];
  isRecording: boolean;
  onPressWord: (word: WordRecord) => void;
}

/** Asks for a word or a phrase, and shows the result of the last take. */
export function PromptPage({
  scoreCard,
  description,
  children,
  transcription,
  heard,
  isRecording,
  onPressWord,
}: Props) {
  const isScored = !!scoreCard.wordsResult;
  const outOfSight = useOutOfSight(!isScored);

  return (
    <View style={styles.page}>
      <View {...outOfSight} style={!isScored && styles.invisible}>
        <PronounceWord {...scoreCard} />
      </View>
      {!!description && <Instruction text={description} />}
      {children}
      {isScored && (
        <Text size={16} style={styles.transcription}>
          {transcription || ' '}
        </Text>
      )}
      {heard && (
        <WordButtons
          words={heard}
          onPress={isRecording ? undefined : onPressWord}
          draw={(word) => (
            <GlobalLookup
              size={28}
              weight="bold"
              letters={[word]}
              isDisable={isRecording}
              isFullWidth={false}
            />
          )}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    gap: ratioH(12),
    paddingVertical: ratioH(16),
    paddingHorizontal: ratioW(16),
  },
  invisible: { opacity: 0 },
  transcription: { color: CommonColors.gray4, textAlign: 'center' },
});
