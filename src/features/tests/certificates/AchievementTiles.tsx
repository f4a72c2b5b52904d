import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { achievementsOf, type CompletionCertificate } from './certificate';

const COLORS = [CommonColors.orange, '#53B1FD', CommonColors.jade_green];

/** Tiles that show the learner's achievements as numbers. */
export const AchievementTiles = ({ certificate }: { certificate: CompletionCertificate }) =>
  achievementsOf(certificate).map(({ label, value }, index) => (
    <View key={label} style={styles.tile}>
      <View style={[styles.box, { backgroundColor: COLORS[index] }]}>
        <Text size={18} weight="bold" style={styles.value}>
          {value}
        </Text>
      </View>
      <Text size={10} style={styles.label}>
        {label}
      </Text>
    </View>
  ));

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: ratioW(2) },
  box: {
    width: ratioW(64),
    height: ratioW(40),
    borderRadius: ratioW(12),
    alignItems: 'center',
    justifyContent: 'center',
  },
  value: { lineHeight: ratioW(26), color: CommonColors.white },
  label: { lineHeight: ratioW(16) },
});
