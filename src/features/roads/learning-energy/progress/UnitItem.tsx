/*
 * Draws one task of a plan: its title and description, then a progress bar with the count beside
 * it. `PlanProgress` stacks these rows and passes in the gradient of the plan's look.
 */
import { StyleSheet, View } from 'react-native';

import { LinearProgress } from '#/components/progress/LinearProgress';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { LearningEnergyTask } from '../records';

interface Props {
  task: LearningEnergyTask;
  /** The colours of the progress bar. */
  gradient: readonly string[];
  /**
   * Each row but the first draws a line along its top, so lines appear only between tasks.
   */
  isFirst: boolean;
}

export function UnitItem({ task, gradient, isFirst }: Props) {
  // Missing quantities count as 0. Two of three gives 66.7 percent for the bar and "2/3" as text.
  // If both are missing, the division 0 / 0 gives NaN, for which the bar is expected to report 0.
  const { title, description, completed_quantity = 0, total_quantity = 0 } = task;
  return (
    <View style={[styles.task, !isFirst && styles.later]}>
      <Text size={16} weight="bold" style={styles.title}>
        {title}
      </Text>
      <Text size={14} weight="semibold" style={styles.description}>
        {description}
      </Text>
      <View style={styles.row}>
        <LinearProgress
          progress={(completed_quantity / total_quantity) * 100}
          isGradient
          gradientColors={gradient}
          unfilledColor={CommonColors.white01}
          width={ratioW(260)}
          height={12}
          borderRadius={5}
          animationConfig={{ duration: 500, delay: 0 }}
        />
        <Text size={14} weight="semibold" style={styles.description}>
          {`${completed_quantity}/${total_quantity}`}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  task: { paddingVertical: ratioH(16), gap: ratioH(6) },
  later: { borderTopWidth: 1, borderTopColor: CommonColors.text4 },
  title: { color: CommonColors.text6 },
  description: { color: CommonColors.gray4 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
