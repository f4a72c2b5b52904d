import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { Skill } from './skills';

/** A box with one skill. Renders nothing if there is no skill to show. */
export const ItemBodyOnboard = ({ skill }: { skill?: Skill }) =>
  skill && (
    <View accessible style={styles.box}>
      <Text size={12} weight="semibold" style={styles.label}>
        {skill.label}
      </Text>
      <Text size={24} weight="bold" style={{ color: skill.color }}>
        {skill.value}
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  box: {
    flex: 1,
    alignItems: 'center',
    gap: ratioW(4),
    paddingVertical: ratioW(12),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.gray3,
  },
  label: { color: CommonColors.text8 },
});
