import { Fragment, memo, type ReactNode } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type TextStyle,
} from 'react-native';

import { TappableWord, type TappedWord } from './TappableWord';

interface Props {
  /** The server may send a text of digits as a number. */
  text: string | number;
  /** Extends the style of every word. Its `textAlign` "center" also centres the lines. */
  wordStyle?: StyleProp<TextStyle>;
  /**
   * The word that was tapped last, and the bubble with its translation. If a page has several texts, pass
   * the bubble only to the one that contains the tapped word.
   */
  selected?: string;
  bubble?: ReactNode;
  onTap: (word: TappedWord) => void;
}

const linesOf = (text: string | number) =>
  String(text)
    .replaceAll('\r', '')
    .split('\n')
    .map((line) => line.split(/\s/));

/** Memoised, because a long text may have a thousand words, and a tap changes only a few. */
const Word = memo(TappableWord);

/** A text whose words can be tapped. `useWordTranslation` handles the taps. */
export function TappableWords(props: Props) {
  const { width } = useWindowDimensions();
  // A new width or text moves the words. They are mounted again, because browsers wouldn't report their new
  // places otherwise.
  return <Words key={`${width} ${props.text}`} {...props} />;
}

function Words({ text, wordStyle, selected, bubble, onTap }: Props) {
  const isCentred = StyleSheet.flatten(wordStyle)?.textAlign === 'center';
  return (
    <View style={[styles.words, isCentred && styles.centred]}>
      {linesOf(text).map((line, row) => (
        <Fragment key={row}>
          {row > 0 && <View style={styles.lineBreak} />}
          {line.map((part, column) => (
            <Word
              key={`${column} ${part}`}
              text={part}
              isLast={column === line.length - 1}
              isSelected={part === selected}
              style={wordStyle}
              onPress={onTap}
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
