import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { Skill } from './skills';

/** The learner's skills, in rows. Skills that the server hasn't judged are left out. */
export const SkillRows = ({ rows }: { rows: (Skill | undefined)[][] }) => (
  <>
    <Text accessibilityRole="header" size={16} weight="semibold" style={styles.title}>
      Chi tiết kỹ năng của bạn
    </Text>
    {rows.map((row, index) => (
      <View key={index} style={styles.columns}>
        {row.map(
          (skill) =>
            skill && (
              <View key={skill.label} accessible style={styles.column}>
                <Text size={28} weight="bold" style={{ color: skill.color }}>
                  {skill.value}
                </Text>
                <Text size={12} weight="semibold" style={styles.label}>
                  {skill.label}
                </Text>
              </View>
            ),
        )}
      </View>
    ))}
  </>
);

const styles = StyleSheet.create({
  title: { textAlign: 'center' },
  columns: { flexDirection: 'row', justifyContent: 'space-evenly' },
  column: { flexShrink: 1, alignItems: 'center', gap: ratioW(2) },
  label: { color: CommonColors.text8 },
});
