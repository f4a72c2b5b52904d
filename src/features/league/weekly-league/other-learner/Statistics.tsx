import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { LeaderboardProfileReply } from '../records';

const DRAWINGS: Record<string, { icon: IconName; color: string; ground: string }> = {
  STATISTIC_VOCAB: {
    icon: 'book',
    color: CommonColors.jade_green2,
    ground: CommonColors.jade_green6,
  },
  STATISTIC_LEADERBOARD_SCORE: {
    icon: 'star',
    color: CommonColors.yellow8,
    ground: CommonColors.orange5,
  },
  STATISTIC_PRONOUNCE_SCORE: {
    icon: 'mic',
    color: CommonColors.peri8,
    ground: CommonColors.peri3,
  },
  STATISTIC_ON_TOP: { icon: 'crown', color: CommonColors.red1, ground: CommonColors.red9 },
};

/** What the learner has achieved so far. */
export const Statistics = ({ statistics = [] }: Pick<LeaderboardProfileReply, 'statistics'>) => (
  <View style={styles.grid}>
    {statistics.map(({ quantity = 0, description, type = '' }, index) => {
      const drawing = DRAWINGS[type];
      return (
        <View key={index} accessible style={styles.cell}>
          {drawing && (
            <View style={[styles.disc, { backgroundColor: drawing.ground }]}>
              <Icon name={drawing.icon} size={ratioW(20)} color={drawing.color} />
            </View>
          )}
          <View style={styles.figure}>
            <Text size={18} weight="bold" numberOfLines={1}>
              {quantity}
            </Text>
            <Text size={12} numberOfLines={2} style={styles.description}>
              {description}
            </Text>
          </View>
        </View>
      );
    })}
  </View>
);

const GAP = ratioW(12);

const styles = StyleSheet.create({
  // The two cells leave the space between them free, instead of filling the row with a gap. Otherwise
  // rounding could wrap the second cell.
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: GAP,
  },
  cell: {
    width: (ratioW(343) - GAP) / 2,
    height: ratioW(94),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    paddingHorizontal: ratioW(10),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 12px ${CommonColors.shadow4}`,
  },
  disc: {
    width: ratioW(36),
    height: ratioW(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(18),
  },
  figure: { flex: 1 },
  description: { lineHeight: ratioW(17), color: CommonColors.text8 },
});
