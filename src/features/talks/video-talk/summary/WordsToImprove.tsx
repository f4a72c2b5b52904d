import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { capitalizeFirstLetter } from '#/utils/texts';

import { card } from './card';
import type { ProduceVideoSummary } from './requests';

interface Props {
  words: NonNullable<ProduceVideoSummary['bad_pronounce_words']>;
  /** The word that is playing. */
  spoken?: string;
  say: (word: string) => void;
}

/** Words that the learner should practise. Pressing one plays it. */
export function WordsToImprove({ words, spoken, say }: Props) {
  return (
    <View style={card.card}>
      <Text size={15} weight="bold">
        Các từ cần cải thiện phát âm
      </Text>
      <View style={styles.words}>
        {words.map(({ word = '' }, index) => (
          <Pressable
            key={index}
            activeOpacity={0.7}
            style={[styles.word, word === spoken && styles.spoken]}
            onPress={() => say(word)}
          >
            <Text size={15} weight="semibold" style={styles.text}>
              {capitalizeFirstLetter(word)}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(8) },
  word: {
    maxWidth: '100%',
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.jade_green1,
  },
  spoken: { backgroundColor: CommonColors.jade_green5 },
  text: { color: CommonColors.white },
});
