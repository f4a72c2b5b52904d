import { Fragment, useEffect, useRef, useState } from 'react';
import {
  Platform,
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutRectangle,
  type StyleProp,
  type TextStyle,
} from 'react-native';

import { ggTranslate } from '#/store/app-requests/actions';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { Text } from '../Text';
import { TranslationBubble } from './TranslationBubble';

interface Props {
  /** `timeout`: milliseconds for which a translation stays. */
  data?: { text?: string; timeout?: number };
  /** `textItem` is laid over every word's style; its `textAlign` "center" centres the lines. */
  styles?: { textItem?: StyleProp<TextStyle> };
}

interface Word {
  text: string;
  place: LayoutRectangle;
}

const linesOf = (text: string) =>
  text
    .replaceAll('\r', '')
    .split('\n')
    .map((line) => line.split(' '));

/** What the translation service is asked for. */
const bare = (word: string) => word.replace(/[^\w\s]/g, '');

/** A text whose words tell their translation when they are tapped. */
export function GlobalTranslateText({
  data: { text = '', timeout = 3500 } = {},
  styles: { textItem } = {},
}: Props) {
  const { width } = useWindowDimensions();
  // Both move the words, whose places only new ones report.
  return (
    <TappableText key={`${width} ${text}`} text={text} timeout={timeout} wordStyle={textItem} />
  );
}

interface TappableTextProps {
  text: string;
  timeout: number;
  wordStyle: StyleProp<TextStyle>;
}

function TappableText({ text, timeout, wordStyle }: TappableTextProps) {
  const [word, setWord] = useState<Word>();
  const [isShown, setShown] = useState(false);
  const [translation, setTranslation] = useState('');
  const [translate, isLoading] = useRequest(ggTranslate);

  useEffect(() => {
    if (!isShown) return undefined;
    const timer = setTimeout(setShown, timeout, false);
    return () => clearTimeout(timer);
  }, [isShown, timeout]);

  function ask(next: Word) {
    setWord(next);
    setShown(true);
    setTranslation('');
    translate({
      data: { word: bare(next.text) },
      onSuccess: ({ sentences }) => setTranslation(sentences?.[0]?.trans ?? ''),
      // Some refusals bring a text to show.
      onFail: (failure) => setTranslation((failure as { result?: string }).result ?? ''),
    });
  }

  const isCentred = StyleSheet.flatten(wordStyle)?.textAlign === 'center';
  return (
    <View style={[styles.words, isCentred && styles.centred]}>
      {linesOf(text).map((line, row) => (
        <Fragment key={row}>
          {row > 0 && <View style={styles.lineBreak} />}
          {line.map((part, column) => (
            <TappableWord
              key={`${column} ${part}`}
              text={part}
              isLast={column === line.length - 1}
              isSelected={isShown && part === word?.text}
              style={wordStyle}
              onPress={ask}
            />
          ))}
        </Fragment>
      ))}
      {isShown && word && (
        <TranslationBubble word={word.place} text={translation} isLoading={isLoading} />
      )}
    </View>
  );
}

interface TappableWordProps {
  text: string;
  isLast: boolean;
  isSelected: boolean;
  style: StyleProp<TextStyle>;
  onPress: (word: Word) => void;
}

function TappableWord({ text, isLast, isSelected, style, onPress }: TappableWordProps) {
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
  words: { flexDirection: 'row', flexWrap: 'wrap' },
  centred: { justifyContent: 'center' },
  lineBreak: { width: '100%' },
  word: {
    ...Fonts.BeVietnamProRegular,
    fontSize: 16,
    lineHeight: ratioW(30),
    color: CommonColors.shadowText,
    // A double tap is a tap, and marks nothing.
    userSelect: 'none',
    // Android knows solid lines only, which would be too heavy under every word.
    ...(Platform.OS !== 'android' && {
      textDecorationLine: 'underline',
      textDecorationStyle: 'dotted',
      textDecorationColor: '#D9D9D9',
    }),
  },
  selected: { color: CommonColors.jade_green, textDecorationColor: CommonColors.jade_green },
});
