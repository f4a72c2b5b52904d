import { Fragment } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type TextStyle,
} from 'react-native';

import { TappableWord } from './TappableWord';
import { useWordTranslation } from './use-word-translation';

interface Props {
  /** `timeout`: milliseconds for which a translation stays. */
  data?: { text?: string; timeout?: number };
  /** `textItem` is laid over every word's style; its `textAlign` "center" centres the lines. */
  styles?: { textItem?: StyleProp<TextStyle> };
}

const linesOf = (text: string) =>
  text
    .replaceAll('\r', '')
    .split('\n')
    .map((line) => line.split(' '));

/** A text whose words tell their translation when they are tapped. */
export function GlobalTranslateText({
  data: { text = '', timeout } = {},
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
  timeout?: number;
  wordStyle: StyleProp<TextStyle>;
}

function TappableText({ text, timeout, wordStyle }: TappableTextProps) {
  const { ask, selected, bubble } = useWordTranslation(timeout);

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
              isSelected={part === selected}
              style={wordStyle}
              onPress={ask}
            />
          ))}
        </Fragment>
      ))}
      {bubble}
    </View>
  );
}

const styles = StyleSheet.create({
  words: { flexDirection: 'row', flexWrap: 'wrap' },
  centred: { justifyContent: 'center' },
  lineBreak: { width: '100%' },
});
