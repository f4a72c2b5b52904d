import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { paletteLetters } from '#/components/steps/scored-letters';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import type { ScoredWord, SpeechCheckResult } from '#/media/speech/types';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { CircularProgress } from './CircularProgress';
import { LETTER_COLORS } from './letter-colors';
import { Meanings } from './Meanings';
import type { DictionaryWord } from './records';
import { percentOf, progressAfter, READY } from './verdict';

export interface WordsProps {
  words: { data: DictionaryWord };
  /**
   * The score of the latest take. Missing before the first take, and from the start of a new one until its
   * score arrives.
   */
  wordsResult?: SpeechCheckResult;
  /** Whether all groups of meanings show, or only the first. */
  isShow: boolean;
  setShow: (isShown: boolean) => void;
  /** Called with true once the word has been said well enough. */
  setShowNextButton?: (isShown: true) => void;
}

/** A word with its meanings and, once the learner has said it, its score. */
export function Words({
  words: { data },
  wordsResult,
  isShow,
  setShow,
  setShowNextButton,
}: WordsProps) {
  const progress = useRef(0);
  const count = useEffectEvent((result: SpeechCheckResult) => {
    progress.current = progressAfter(progress.current, percentOf(result));
    if (progress.current === READY) setShowNextButton?.(true);
  });
  useEffect(() => {
    if (wordsResult) count(wordsResult);
  }, [wordsResult]);

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.card}>
      <View style={styles.line}>
        <View style={styles.texts}>
          {wordsResult?.result?.length ? (
            <ScoredTitle data={data} take={wordsResult} words={wordsResult.result} />
          ) : (
            <Text size={24} weight="bold">
              {data.word}
            </Text>
          )}
          <Text size={16} style={styles.sound}>
            {data.pronunciation || data.word_vi}
          </Text>
        </View>
        <CircularProgress progress={wordsResult && percentOf(wordsResult)} />
      </View>
      {!!data.info?.length && <Meanings groups={data.info} isShow={isShow} setShow={setShow} />}
    </ScrollView>
  );
}

interface ScoredTitleProps {
  data: DictionaryWord;
  take: SpeechCheckResult;
  words: ScoredWord[];
}

/** The title after a take. Each letter has the colour of its score. A press on a word opens these scores. */
function ScoredTitle({ data, take, words }: ScoredTitleProps) {
  const { id, word, meaning_vi, pronunciation, audio, guide_ipa: guideIpa } = data;
  const pronunciations = { id, word, meaning_vi, pronunciation, audio, guideIpa };
  return (
    <View style={styles.title}>
      {words.map((scored, index) => (
        <Pressable
          key={index}
          hint="Xem từng âm"
          onPress={() =>
            navigate(SCREEN_NAME.DETAIL_WORD_SCREEN, {
              data: { data: scored, audio_url: take.audio_url, pronunciations },
            })
          }
        >
          <Text size={24} weight="bold">
            {paletteLetters([scored], LETTER_COLORS).map(({ text, color }, run) => (
              <Text key={run} style={[styles.scored, { color }]}>
                {text}
              </Text>
            ))}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Leaves space for the footer, which floats over the card.
  card: { alignItems: 'center', paddingBottom: ratioH(120) + ratioW(80) },
  line: {
    width: CommonSize.srcWidth,
    // Leaves space for the ring with the score, which appears after a take.
    minHeight: ratioW(104),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: ratioW(8),
    paddingHorizontal: ratioW(16),
    paddingVertical: ratioW(16),
  },
  texts: { flexShrink: 1 },
  title: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: ratioW(7),
    maxWidth: ratioW(286),
  },
  scored: { textDecorationLine: 'underline' },
  sound: { color: CommonColors.gray4 },
});
