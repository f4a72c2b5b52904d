import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { CertificateImage } from '../picture/CertificateImage';
import { Process } from '../Process';
import type { LevelCertificate } from '../requests';

interface Props {
  level: LevelCertificate;
  /** Shows the conditions for the level's certificate. Absent when the server has sent none. */
  handleClickItem?: () => void;
}

/** One level: its name, the learner's progress in it, and its certificate. */
export function LevelEntry({ level, handleClickItem }: Props) {
  const { level_title, level_description, progress = 0, rank_current } = level;
  const { certificate: uri, user_name: name, is_disabled } = level;

  return (
    <View style={styles.entry}>
      <Pressable disabled={!handleClickItem} style={styles.head} onPress={handleClickItem}>
        {rank_current && (
          <Text size={16} weight="semibold">
            Cấp hiện tại
          </Text>
        )}
        <Text size={36} weight="bold" style={styles.title}>
          {level_title}{' '}
          <Text size={16} weight="regular">
            {level_description}
          </Text>
        </Text>
        <View style={styles.progress}>
          <View style={styles.track}>
            <Process data={{ progress }} />
          </View>
          <Text size={14} weight="medium" style={styles.percent}>
            {progress}%
          </Text>
        </View>
      </Pressable>
      <CertificateImage data={{ uri, name, is_disabled }} onPress={handleClickItem} />
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { paddingVertical: ratioW(20), paddingHorizontal: ratioW(16) },
  head: { paddingBottom: ratioW(16) },
  title: { lineHeight: ratioW(48) },
  progress: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  track: { flex: 1 },
  percent: { color: CommonColors.text8 },
});
