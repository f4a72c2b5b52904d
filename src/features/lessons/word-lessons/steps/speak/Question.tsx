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
  /** The transcription would give the word away, so it waits for the first try. */
  isShowIpa: boolean;
}

/** About so many characters of the large type fill a line. */
const LINE = 20;

/** What would take several lines in large type is set smaller, to leave room for the clip. */
export const typeFor = (text = '') => (text.length > LINE ? styles.long : styles.short);

/** What the speak step asks for. */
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
