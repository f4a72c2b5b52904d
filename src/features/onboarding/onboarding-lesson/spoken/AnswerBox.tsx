import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { capitalizeFirstLetter } from '#/utils/texts';

import type { Miss } from './spoken-answer';

const MISSES: Record<Miss, string> = {
  unheard: 'Mình chưa nghe được, bạn thử lại nhé',
  unclear: 'Mình chưa hiểu ý bạn, bạn thử nói cách khác nhé',
};

interface Props {
  words: string;
  /** Why the last take has given no answer. */
  miss?: Miss;
  children?: ReactNode;
}

/** A box with the words that were recognised in the learner's answer. If there were none, it says why. */
export const AnswerBox = ({ words, miss, children }: Props) => (
  <View style={styles.box}>
    <ScrollView contentContainerStyle={styles.content}>
      <Text
        accessibilityLiveRegion="polite"
        size={18}
        weight="medium"
        style={[styles.words, miss && styles.hint]}
      >
        {miss ? MISSES[miss] : capitalizeFirstLetter(words)}
      </Text>
    </ScrollView>
    {children}
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: ratioH(120),
    maxHeight: ratioH(300),
    borderRadius: ratioW(16),
    borderWidth: 1,
    borderColor: CommonColors.borderInput,
    backgroundColor: CommonColors.gray3,
  },
  content: { flexGrow: 1, padding: ratioW(16) },
  words: { lineHeight: ratioW(28), color: CommonColors.text1 },
  hint: { fontSize: ratioW(16), color: CommonColors.text8 },
});
