import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { LineEnd } from '#/components/LineEnd';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { capitalizeFirstLetter } from '#/utils/texts';

import { textToSpeech, useSpokenText } from './use-spoken-text';

interface Props {
  /** The words and their recordings. A word without a recording gets the server's voice. */
  words: { word?: string; audio?: string }[];
  /** Tells the server which part of the app asks for a voice. */
  source?: string;
  /** Called before a word is said. */
  onPress?: () => void;
}

/** Words that the learner should practise. Tapping a word says it aloud. */
export function SpokenWords({ words, source, onPress }: Props) {
  const { say, spoken, player } = useSpokenText(textToSpeech(source));

  return (
    <View style={styles.words}>
      {words.map(({ word = '', audio }, index) => (
        <Pressable
          key={index}
          activeOpacity={0.7}
          style={[styles.word, word === spoken && styles.spoken]}
          onPress={() => {
            onPress?.();
            say(word, audio);
          }}
        >
          <Icon name="volume" size={ratioW(16)} color={CommonColors.red1} />
          <Text size={15} weight="semibold" style={styles.text}>
            {capitalizeFirstLetter(word)}
          </Text>
        </Pressable>
      ))}
      <LineEnd gap={GAP} />
      {player}
    </View>
  );
}

const GAP = ratioW(8);

const styles = StyleSheet.create({
  words: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: GAP,
    marginTop: -GAP,
  },
  word: {
    marginTop: GAP,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(6),
    maxWidth: '100%',
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(14),
    borderWidth: 1,
    borderRadius: ratioW(20),
    borderColor: CommonColors.red9,
    backgroundColor: CommonColors.red2,
  },
  spoken: { borderColor: CommonColors.red1 },
  text: { flexShrink: 1, color: CommonColors.red1 },
});
