import { StyleSheet, View } from 'react-native';

import { GlobalTranslateText } from '#/components/markup/GlobalTranslateText';
import { Instruction } from '#/components/steps/Instruction';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import type { LearnStepData } from '../../exercise';
import { QuestionPlaceholder } from '../QuestionPlaceholder';

interface Props {
  data?: LearnStepData;
  isLoading?: boolean;
}

/**
 * A word or phrase in the middle of the free space. The learner can press each word to see its translation.
 */
export const WordQuestion = ({ data, isLoading }: Props) => (
  <View style={styles.room}>
    {isLoading ? (
      <QuestionPlaceholder />
    ) : (
      <>
        <Instruction text={data?.description} />
        <View style={styles.words}>
          <GlobalTranslateText
            data={{ text: data?.word ?? '' }}
            styles={{ textItem: styles.word }}
          />
        </View>
        {!!data?.word_type && (
          <Text size={16} style={styles.wordType}>
            {data.word_type}
          </Text>
        )}
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  room: { flexGrow: 1, justifyContent: 'center', gap: ratioW(8), paddingTop: ratioW(16) },
  words: { paddingHorizontal: ratioW(24) },
  word: {
    ...Fonts.BeVietnamProSemiBold,
    fontSize: ratioW(24),
    lineHeight: ratioW(30),
    color: CommonColors.gray1,
    textAlign: 'center',
  },
  wordType: { color: CommonColors.gray4, textAlign: 'center' },
});
