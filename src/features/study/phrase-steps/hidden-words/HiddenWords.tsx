import type { ComponentType } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { LineEnd } from '#/components/LineEnd';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { Mark } from './sentence';

const NOT_SAID = '#F94D4C';

export interface SentenceProps {
  listText: readonly string[];
  /** For each word, whether it is hidden. */
  listMask: readonly boolean[];
  /** For each word, whether it was said in the last attempt. While there are marks, no word is hidden. */
  marks?: readonly Mark[];
  showHint?: boolean;
  styleText?: StyleProp<TextStyle>;
}

export interface FillerProps {
  word: string;
  style: StyleProp<TextStyle>;
}

interface Props extends SentenceProps {
  /** The positions of the words that end a line. */
  specialWordsObject?: Record<number, boolean>;
  /** Drawn invisibly in each blank, to give the blank its width. */
  Filler: ComponentType<FillerProps>;
  /** The space on each side of a blank. */
  blankMargin?: number;
}

function colorOf(isSaid: Mark) {
  if (isSaid === undefined) return CommonColors.text6;
  return isSaid ? CommonColors.jade_green2 : NOT_SAID;
}

/** A sentence with blanks. After an attempt it shows all words: green if they were said, red if not. */
export function HiddenWords({
  listText,
  listMask,
  marks,
  showHint = false,
  specialWordsObject = {},
  styleText,
  Filler,
  blankMargin = 0,
}: Props) {
  const lines: { word: string; position: number }[][] = [];
  listText.forEach((word, position) => {
    if (position === 0 || specialWordsObject[position - 1]) lines.push([]);
    lines.at(-1)?.push({ word, position });
  });
  const style = [styles.word, styleText];

  return lines.map((words, line) => (
    <View key={line} style={styles.line}>
      {words.map(({ word, position }) =>
        listMask[position] && !marks && !showHint ? (
          <View
            key={position}
            accessible
            role="img"
            aria-label="Chỗ trống"
            style={[styles.inLine, { marginHorizontal: blankMargin }]}
          >
            <View aria-hidden style={styles.unseen}>
              <Filler word={word} style={style} />
            </View>
            <View style={styles.underline} />
          </View>
        ) : (
          <Text
            key={position}
            weight="bold"
            style={[style, styles.inLine, { color: colorOf(marks?.[position]) }]}
          >
            {word}
          </Text>
        ),
      )}
      <LineEnd gap={GAP} />
    </View>
  ));
}

const GAP = ratioW(5);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: GAP,
    marginTop: -GAP,
  },
  inLine: { marginTop: GAP },
  unseen: { opacity: 0 },
  underline: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: ratioW(3),
    height: ratioW(2),
    backgroundColor: CommonColors.text6,
  },
  word: { fontSize: ratioW(16), lineHeight: ratioW(23) },
});
