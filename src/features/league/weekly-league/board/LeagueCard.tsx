import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import type { LeaderboardReply } from '../records';
import { daysUntil } from './board';

/** The learner's league, and its place among all leagues. */
export function LeagueCard({ header = {} }: { header?: LeaderboardReply['header'] }) {
  const { rank_name, expired_time, rank_badges = [], current_rank_index = -1 } = header;

  return (
    <View style={styles.card}>
      <View style={styles.league}>
        <Image
          source={rank_badges[current_rank_index] ?? Pictures.rank_current}
          contentFit="contain"
          style={styles.badge}
          aria-hidden
        />
        <View style={styles.about}>
          {!!rank_name && (
            <Text accessibilityRole="header" numberOfLines={2} size={18} weight="bold">
              {rank_name}
            </Text>
          )}
          <Text size={14} numberOfLines={2} style={styles.note}>
            {expired_time
              ? `Kết thúc sau ${daysUntil(expired_time)} ngày`
              : 'Tham gia giải đấu để sở hữu bộ sưu tập huy hiệu'}
          </Text>
        </View>
      </View>
      {rank_badges.length > 0 && (
        <View aria-hidden style={styles.ladder}>
          {rank_badges.map((badge, league) => (
            <View
              key={league}
              style={[styles.step, league === current_rank_index && styles.current]}
            >
              <Image
                source={league <= current_rank_index ? badge : Pictures.un_rank}
                contentFit="contain"
                style={styles.stepBadge}
              />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const MARGIN = ratioW(16);
const HEIGHT = ratioW(176);
/** The height of the card with its margin. */
export const CARD_HEIGHT = HEIGHT + MARGIN;

const styles = StyleSheet.create({
  card: {
    height: HEIGHT,
    marginBottom: MARGIN,
    marginHorizontal: MARGIN,
    paddingVertical: ratioW(8),
    paddingHorizontal: MARGIN,
    justifyContent: 'space-evenly',
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  league: { flexDirection: 'row', alignItems: 'center', gap: ratioW(16) },
  badge: { width: ratioW(80), height: ratioW(80) },
  about: { flex: 1, gap: ratioW(4) },
  note: { lineHeight: ratioW(20), color: CommonColors.text8 },
  ladder: { flexDirection: 'row', justifyContent: 'space-between' },
  step: { flexShrink: 1, padding: ratioW(4), borderRadius: ratioW(16) },
  current: { backgroundColor: CommonColors.orange5 },
  stepBadge: { width: ratioW(48), maxWidth: '100%', height: ratioW(48) },
});
