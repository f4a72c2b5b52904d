import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { capitalizeFirstLetter } from '#/utils/texts';

interface Props {
  words: string;
  /** The learner has spoken in vain. */
  isUnheard: boolean;
  children?: ReactNode;
}

/** What was understood of the learner's answer. */
export const AnswerBox = ({ words, isUnheard, children }: Props) => (
  <View style={styles.box}>
    <ScrollView contentContainerStyle={styles.content}>
      <Text
        accessibilityLiveRegion="polite"
        size={18}
        weight="medium"
        style={[styles.words, isUnheard && styles.hint]}
      >
        {isUnheard ? 'Mình chưa nghe được, bạn thử lại nhé' : capitalizeFirstLetter(words)}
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
