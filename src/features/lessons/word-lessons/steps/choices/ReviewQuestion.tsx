import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { CustomJointTextVocal } from '#/components/chips/CustomJointTextVocal';
import type { JointTextHandle } from '#/components/chips/joint-text-handle';
import { Instruction } from '#/components/steps/Instruction';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { LearnStepData } from '../../exercise';
import { PracticeBadge } from '../PracticeBadge';

interface Props {
  /** The handle that fills the gap. */
  ref: Ref<JointTextHandle>;
  data?: LearnStepData;
  hasBadge: boolean;
}

/** A sentence with a gap, and its translation. */
export const ReviewQuestion = ({ ref, data, hasBadge }: Props) => (
  <View style={[styles.question, !hasBadge && styles.apart]}>
    {hasBadge && <PracticeBadge />}
    <Instruction text={data?.description} />
    <CustomJointTextVocal
      ref={ref}
      content={data?.sentence ?? ''}
      right={data?.word ?? ''}
      audio={data?.audio}
      textColor={CommonColors.red3}
    />
    <Text size={16} style={styles.translation}>
      {data?.sentence_vi}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  question: { alignItems: 'center', gap: ratioH(12) },
  apart: { paddingTop: ratioH(36) },
  translation: {
    maxWidth: ratioW(320),
    lineHeight: ratioW(22),
    color: CommonColors.gray4,
    textAlign: 'center',
  },
});
