import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ConversationSummary } from './requests';
import { skillsOf } from './skills';

interface Props {
  skills: NonNullable<ConversationSummary['skills_detail']>;
  /** Stands under the columns. */
  children: ReactNode;
}

/** A column for each skill that the server has judged. */
export function SkillCard({ skills, children }: Props) {
  const { pronunciation, grammar, vocabulary } = skillsOf(skills);

  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" size={16} weight="semibold" style={styles.title}>
        Chi tiết kỹ năng của bạn
      </Text>
      <View style={styles.columns}>
        {[pronunciation, grammar, vocabulary].map(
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
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: ratioW(12),
    paddingVertical: ratioW(16),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow}`,
  },
  title: { textAlign: 'center' },
  columns: { flexDirection: 'row', justifyContent: 'space-evenly' },
  column: { flexShrink: 1, alignItems: 'center', gap: ratioW(2) },
  label: { color: CommonColors.text8 },
});
