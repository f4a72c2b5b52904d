import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { ReceiveView, type ReceiveViewProps } from './ReceiveView';
import { piecesOf, PLACE } from './sentence';
import { LINE, sentenceText } from './sentence-text';

interface Props extends Pick<ReceiveViewProps, 'word' | 'widthWord' | 'isShowAnswer'> {
  tokens: readonly string[];
  /** Called when the word has been placed. `at` is the index of the token that contains the place. */
  onPlace: (at: number, word: string) => void;
}

/**
 * A sentence with several places for a word, of which the learner chooses one. Lines break only between
 * tokens, so a comma stays with the place before it.
 */
export function QuestionRow({ tokens, onPlace, ...place }: Props) {
  const numberOf = (at: number) =>
    tokens.slice(0, at + 1).filter((token) => token.includes(PLACE)).length;

  return (
    <View style={styles.row}>
      {tokens.map((token, at) => (
        <View key={at} style={styles.token}>
          {piecesOf(token).map(({ text, isUnderlined }, index, pieces) => {
            const isSpace = index === pieces.length - 1 && at < tokens.length - 1;
            return text === PLACE ? (
              <ReceiveView
                key={index}
                {...place}
                isSpace={isSpace}
                label={`Chỗ trống ${numberOf(at)}`}
                setDataAnswer={(word) => onPlace(at, word)}
              />
            ) : (
              <Text key={index} style={styles.text}>
                {isUnderlined ? <Text style={styles.underlined}>{text}</Text> : text}
                {isSpace && ' '}
              </Text>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: ratioW(6),
    paddingHorizontal: ratioW(16),
  },
  token: { flexDirection: 'row', alignItems: 'center', minHeight: LINE, maxWidth: '100%' },
  text: { ...sentenceText, flexShrink: 1 },
  underlined: { textDecorationLine: 'underline' },
});
