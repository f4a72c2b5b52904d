import { StyleSheet, View } from 'react-native';

import { AnswerRow } from '#/components/answers/AnswerRow';
import { ratioW } from '#/theme/scale';

import type { SatisfactionPage } from '../records';

interface Props {
  jobs: SatisfactionPage['data'];
  onAnswer: (job: string) => void;
}

export const SelectionComponent = ({ jobs = [], onAnswer }: Props) => (
  <View style={styles.list}>
    {jobs.map(({ answer, submit_answer = '' }, index) => (
      <AnswerRow key={index} text={answer} onPress={() => onAnswer(submit_answer)} />
    ))}
  </View>
);

const styles = StyleSheet.create({ list: { gap: ratioW(12) } });
