import { useRef } from 'react';
import {
  Platform,
  StyleSheet,
  type LayoutRectangle,
  type StyleProp,
  type TextStyle,
} from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { Text } from '../Text';

export interface TappedWord {
  text: string;
  /** The word's place inside the view that contains all words. */
  place: LayoutRectangle;
}

interface Props {
  text: string;
  /** Whether the word is the last one of its line, without a space after it. */
  isLast: boolean;
  isSelected: boolean;
  style: StyleProp<TextStyle>;
  onPress: (word: TappedWord) => void;
}

/** A word in a wrapping row. A tap on it asks for its translation. */
export function TappableWord({ text, isLast, isSelected, style, onPress }: Props) {
  const place = useRef<LayoutRectangle>({ x: 0, y: 0, width: 0, height: 0 });
  return (
    <Text
      style={[styles.word, style, isSelected && styles.selected]}
      onLayout={({ nativeEvent }) => {
        place.current = nativeEvent.layout;
      }}
      onPress={() => onPress({ text, place: place.current })}
    >
      {isLast ? text : `${text} `}
    </Text>
  );
}

const styles = StyleSheet.create({
  word: {
    ...Fonts.BeVietnamProRegular,
    fontSize: 16,
    lineHeight: ratioW(30),
    color: CommonColors.shadowText,
    // Android can only draw solid underlines, which would be too heavy under every word.
    ...(Platform.OS !== 'android' && {
      textDecorationLine: 'underline',
      textDecorationStyle: 'dotted',
      textDecorationColor: '#D9D9D9',
    }),
  },
  selected: { color: CommonColors.jade_green, textDecorationColor: CommonColors.jade_green },
});
