/*
 * Shows a phrase in a bordered card with a replay button, followed by its pronunciation and
 * meaning where there are any. It keeps no take of its own: the parent passes in the latest one,
 * and its coloured words then replace the plain text.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalVolume } from '#/components/steps/GlobalVolume';
import { MakeColorText } from '#/components/steps/MakeColorText';
import { Text } from '#/components/Text';
import type { SpeechCheckResult } from '#/media/speech/types';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { useMeaning } from './use-meaning';

interface Props {
  text: string;
  /**
   * An empty string counts as missing, so it leaves no blank line.
   */
  ipa?: string;
  /** The Vietnamese meaning. By default, a translation is fetched. */
  meaning?: string;
  /** The latest take. Its coloured letters replace the text. */
  take?: SpeechCheckResult;
  /**
   * Disables the replay button and changes nothing else.
   */
  isMute: boolean;
  onReplay: () => void;
}

/** The phrase to say, its pronunciation and its meaning. Long phrases scroll. */
export function PhraseCard({ text, ipa, meaning: given, take, isMute, onReplay }: Props) {
  // Called on each render, even if a meaning is given, because hooks can't be conditional.
  const meaning = useMeaning(text, given);
  // `result` wins over `words` if a take has both. If the list is missing or empty, the plain text
  // is shown, so the card never loses its phrase.
  const words = take?.result ?? take?.words;

  return (
    <View style={styles.place}>
      <ScrollView bounces={false} style={styles.card} contentContainerStyle={styles.texts}>
        <View style={styles.phrase}>
          <GlobalVolume isDisabled={isMute} containerStyle={styles.replay} onPress={onReplay} />
          {words?.length ? (
            <MakeColorText size={20} weight="bold" words={words} style={styles.spelling} />
          ) : (
            <Text size={20} weight="bold" style={styles.spelling}>
              {text}
            </Text>
          )}
        </View>
        {!!ipa && (
          <Text size={16} style={styles.aside}>
            {ipa}
          </Text>
        )}
        {!!meaning && (
          <Text size={16} style={styles.aside}>
            {meaning}
          </Text>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * With `flexGrow: 0` the card is as tall as its texts. `place` takes the free height and so limits
 * the card, which scrolls beyond that.
 */
const styles = StyleSheet.create({
  // Leaves space for the verdict, which floats below the card.
  place: {
    flex: 1,
    alignSelf: 'stretch',
    paddingHorizontal: ratioW(16),
    paddingBottom: ratioW(40),
  },
  card: {
    flexGrow: 0,
    borderWidth: 1,
    borderColor: CommonColors.border,
    borderRadius: ratioW(16),
  },
  texts: { gap: ratioW(12), padding: ratioW(16) },
  phrase: { flexDirection: 'row', gap: ratioW(12) },
  replay: { width: ratioW(36), height: ratioW(36) },
  spelling: { flex: 1, lineHeight: ratioW(30), paddingTop: ratioW(3) },
  aside: { lineHeight: ratioW(24), color: CommonColors.text8 },
});
