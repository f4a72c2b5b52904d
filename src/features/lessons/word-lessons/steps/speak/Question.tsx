import { StyleSheet, View } from 'react-native';

import { Instruction } from '#/components/steps/Instruction';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { LearnStepData } from '../../exercise';
import { PracticeBadge } from '../PracticeBadge';

interface Props {
  data?: LearnStepData;
  isPractice?: boolean;
  /** Whether to show the phonetic transcription. It would give the word away before the first try. */
  isShowIpa: boolean;
}

/** About how many characters fit on a line in large type. */
const LINE = 20;

/**
 * The text style for a word or its meaning. A text that would need several lines is smaller, to leave room
 * for the video.
 */
export const typeFor = (text = '') => (text.length > LINE ? styles.long : styles.short);

/** The question of the speak step: the meaning of the word that the learner has to say. */
export const Question = ({ data, isPractice, isShowIpa }: Props) => (
  <View style={styles.question}>
    {isPractice && <PracticeBadge style={styles.badge} />}
    <Instruction text={data?.description} />
    <Text weight="semibold" style={[styles.meaning, typeFor(data?.meaning_vi)]}>
      {data?.meaning_vi}
    </Text>
    {isShowIpa && (
      <Text size={16} style={styles.ipa}>
        {data?.pronunciation}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  question: { alignItems: 'center', gap: ratioH(4) },
  badge: { marginBottom: ratioH(4) },
  meaning: { maxWidth: '80%', color: CommonColors.gray1, textAlign: 'center' },
  short: { fontSize: ratioW(26), lineHeight: ratioW(36) },
  long: { fontSize: ratioW(20), lineHeight: ratioW(28) },
  ipa: { maxWidth: '80%', lineHeight: ratioW(22), color: CommonColors.gray4, textAlign: 'center' },
});
