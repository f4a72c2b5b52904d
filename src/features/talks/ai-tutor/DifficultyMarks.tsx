import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { AITopicItem } from './situations';

type Props = Pick<AITopicItem, 'difficult_point' | 'max_difficult_point'> & {
  /** The size of each flame, in design units. */
  size: number;
  /** The colour of unlit flames. The default suits dark backgrounds. */
  emptyColor?: string;
};

/** Shows how hard a situation is, as a row of flames. */
export const DifficultyMarks = ({
  difficult_point: point = 0,
  max_difficult_point: max = 5,
  size,
  emptyColor = EMPTY,
}: Props) => (
  <View style={styles.row} aria-hidden>
    {Array.from({ length: max }, (_, index) => (
      <Icon
        key={index}
        filled
        name="flame"
        size={ratioW(size)}
        color={index < point ? CommonColors.orange1 : emptyColor}
      />
    ))}
  </View>
);

const EMPTY = 'rgba(255, 255, 255, 0.28)';

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: ratioW(1) } });
