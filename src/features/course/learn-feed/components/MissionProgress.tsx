import { StyleSheet, View } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import type { LevelMission } from '#/features/account/way-in/levels';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Progress } from './Progress';

/** How much of a mission is done, as a bar and in numbers. */
export const MissionProgress = ({
  mission: { current_quantity = 0, total_quantity = 0 },
}: {
  mission: LevelMission;
}) => (
  <View style={styles.row}>
    <Progress
      progress={total_quantity > 0 ? (current_quantity / total_quantity) * 100 : 0}
      height={7}
      widthProgress={ratioW(80)}
    />
    <GradientText
      colors={[CommonColors.orange, CommonColors.orange, CommonColors.orange3]}
      size={14}
      weight="light"
    >
      {`${current_quantity}/${total_quantity}`}
    </GradientText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(15) },
});
