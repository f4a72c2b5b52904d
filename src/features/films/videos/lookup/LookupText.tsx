import { useState, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { parseMarkup } from '#/components/markup/parse-markup';
import { Pressable } from '#/components/Pressable';
import { scoreColor } from '#/components/score/score-band';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import type { WordScore } from '../records';
import { LookupTip } from './LookupTip';
import { ModalLookupText } from './ModalLookupText';
import { lookedUp, scoreOf, stressOf, wordsOf } from './words';

interface Props {
  /** The sentence. It may contain tags, such as `<underline>`. */
  children?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** The style of every word. */
  singleTextStyle?: StyleProp<TextStyle>;
  textBgColor?: ColorValue;
  /** The stressed words, which are shown in capitals. */
  wordStress?: readonly string[];
  wordStressStyle?: StyleProp<TextStyle>;
  /** The words' scores, which set their colours. */
  resultData?: readonly WordScore[];
  alignTextCenter?: boolean;
  /** Whether looking up words is turned off. */
  disabled?: boolean;
  /** Whether to show a tip that explains what a tap does. */
  showTooltip?: boolean;
  onCloseTooltip?: () => void;
  /** Called with a message when the dictionary doesn't know a word. */
  onError?: (message: string) => void;
  /** Called with true when the sheet with a meaning opens, and with false when the learner closes it. */
  changePause?: (isPaused: boolean) => void;
}

/** The colours of scores in film lessons and dubs. */
export const SCORE_COLORS = {
  weak: 'rgba(231, 59, 48, 0.8)',
  middle: 'rgba(255, 175, 20, 0.8)',
  good: 'rgba(0, 132, 70, 0.8)',
  none: CommonColors.text1,
};

/** The background of the word whose meaning is shown. */
const SELECTED = 'rgba(0,0,0,0.2)';

/** A sentence whose words can be looked up. */
export function LookupText({
  children,
  containerStyle,
  singleTextStyle,
  textBgColor,
  wordStress = [],
  wordStressStyle,
  resultData = [],
  alignTextCenter = false,
  disabled = false,
  showTooltip = false,
  onCloseTooltip,
  onError,
  changePause,
}: Props) {
  /**
   * The word that the learner has tapped. It is kept until the sheet with its meaning has disappeared from
   * the screen.
   */
  const [asked, setAsked] = useState<string>();
  /** The word that is highlighted, because the dictionary has found it. */
  const [selected, setSelected] = useState<string>();

  function ask(word: string) {
    if (showTooltip) onCloseTooltip?.();
    setAsked(lookedUp(word));
    changePause?.(true);
  }
  function close() {
    setSelected(undefined);
    changePause?.(false);
  }

  const styleOf = (word: string, isStressed: boolean): StyleProp<TextStyle> => {
    const score = scoreOf(word, resultData);
    const isSelected = lookedUp(word) === selected;
    return [
      styles.word,
      { backgroundColor: isSelected ? SELECTED : textBgColor },
      singleTextStyle,
      score !== undefined && { color: scoreColor(score, SCORE_COLORS) },
      isStressed && wordStressStyle,
    ];
  };

  return (
    <View style={containerStyle}>
      <View style={[styles.words, alignTextCenter && styles.centred]}>
        {wordsOf(children).map((word, place) => {
          const stressed = stressOf(word, wordStress);
          return (
            <Word
              key={place}
              style={singleTextStyle}
              onPress={disabled ? undefined : () => ask(word)}
            >
              <Text style={styleOf(word, !!stressed)}>
                {parseMarkup(stressed ?? word).map(({ text, tag }, piece) =>
                  tag === undefined ? (
                    text
                  ) : (
                    <Text key={piece} style={[styles.tagged, tag.startsWith('b') && styles.black]}>
                      {text}
                    </Text>
                  ),
                )}
              </Text>
            </Word>
          );
        })}
      </View>
      {showTooltip && <LookupTip onClose={() => onCloseTooltip?.()} />}
      {asked !== undefined && (
        <ModalLookupText
          word={asked}
          onFound={() => setSelected(asked)}
          onMissing={onError}
          onClose={close}
          onHidden={() => setAsked(undefined)}
        />
      )}
    </View>
  );
}

interface WordProps {
  style: StyleProp<TextStyle>;
  onPress?: () => void;
  children: ReactNode;
}

/** A word and the space after it. The space has the word's font size, but not its background. */
const Word = ({ style, onPress, children }: WordProps) =>
  onPress ? (
    <Pressable hint="Tra nghĩa" activeOpacity={0.6} style={styles.place} onPress={onPress}>
      <Text style={[styles.word, style]}>{children} </Text>
    </Pressable>
  ) : (
    <Text style={[styles.word, style, styles.place]}>{children} </Text>
  );

const styles = StyleSheet.create({
  words: { flexDirection: 'row', flexWrap: 'wrap' },
  centred: { justifyContent: 'center' },
  place: { marginBottom: ratioW(2) },
  word: { ...Fonts.BeVietnamProRegular, fontSize: ratioW(16), borderRadius: ratioW(4) },
  tagged: { ...Fonts.BeVietnamProBold, textDecorationLine: 'underline', textAlign: 'center' },
  black: { color: CommonColors.black },
});
