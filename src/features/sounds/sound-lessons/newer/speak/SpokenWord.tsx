/*
 * Shows a word with its speaker button, and below them the transcription and the meaning. Both
 * kinds of speaking step use it: they own the playing state and the scored letters, and this
 * component passes them on to the button and to `TextLookup`.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '#/components/Text';
import type { ScoredWord } from '#/media/speech/types';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { TextLookup } from '../../widgets/TextLookup';
import { ButtonVolumn } from './ButtonVolumn';

interface Props {
  /**
   * Names only the fields used here, so that the content of either step fits. Each is optional,
   * and a missing transcription or meaning leaves its line empty.
   */
  word: { word_en?: string; word_vi?: string; ipa?: string; check_ipa?: string };
  letters?: readonly ScoredWord[];
  /**
   * Set by the single-word step and left out by the two-word step.
   */
  isZeroRed?: boolean;
  isPlaying: boolean;
  isDisabled: boolean;
  onHear: () => void;
  /**
   * Comes after the component's own style, so it wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
}

/** A word to say, with a button that plays it, its transcription and its meaning. */
export const SpokenWord = ({
  word,
  letters,
  isZeroRed,
  isPlaying,
  isDisabled,
  onHear,
  style,
}: Props) => (
  <View style={[styles.word, style]}>
    <View style={styles.row}>
      <ButtonVolumn isPlaying={isPlaying} disabled={isDisabled} onPress={onHear} />
      <TextLookup
        word={word.word_en}
        check_ipa={word.check_ipa}
        letters={letters}
        isZeroRed={isZeroRed}
        isFullWidth={false}
        titleStyle={styles.text}
      />
    </View>
    <Text size={14} style={styles.ipa}>
      {word.ipa}
    </Text>
    <Text size={16} style={styles.meaning}>
      {word.word_vi}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  word: { alignSelf: 'stretch', alignItems: 'center', gap: ratioW(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8), maxWidth: '80%' },
  text: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(24), color: '#263238' },
  ipa: { color: '#90A4AE', textAlign: 'center' },
  meaning: { color: '#455A64', textAlign: 'center' },
});
