import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { Instruction } from '#/components/steps/Instruction';
import { Text } from '#/components/Text';
import { ratioH, ratioW } from '#/theme/scale';

/** The space above a question that has no picture. */
export const HEAD_ROOM = ratioH(48);

interface QuestionProps {
  description?: string;
  question?: string;
  questionStyle?: StyleProp<TextStyle>;
}

/** The instruction of a drill, and its question. */
export const Question = ({ description, question, questionStyle }: QuestionProps) => (
  <View style={styles.block}>
    {!!description && <Instruction text={description} style={styles.instruction} />}
    <Text size={24} weight="semibold" style={[styles.question, questionStyle]}>
      {question}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  block: { pointerEvents: 'none' },
  instruction: { fontSize: ratioW(12) },
  question: {
    marginTop: ratioH(12),
    paddingHorizontal: ratioW(16),
    lineHeight: ratioW(37),
    textAlign: 'center',
  },
});
