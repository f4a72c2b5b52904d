import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Avatar } from '../position/Avatar';
import { nameOf } from '../position/standing';
import type { LeaderboardProfileReply } from '../records';

/** The colours for each road. */
const CHIPS: Record<string, { backgroundColor: string; color: string }> = {
  GIAO_TIEP: { backgroundColor: CommonColors.orange5, color: CommonColors.orange4 },
  TU_VUNG: { backgroundColor: CommonColors.green10, color: CommonColors.jade_green5 },
};

function beginning(time: string) {
  const date = new Date(time);
  return `Bắt đầu học từ tháng ${date.getMonth() + 1} năm ${date.getFullYear()}`;
}

/** The learner's name and picture, when they started to learn, and the roads that they are on. */
export function LearnerCard({ profile }: { profile: LeaderboardProfileReply }) {
  const { partner_name, partner_avatar, start_learning_time, classifies = [] } = profile;

  return (
    <View style={styles.row}>
      <View style={styles.frame}>
        <Avatar uri={partner_avatar} size={ratioW(88)} />
      </View>
      <View style={styles.about}>
        <Text accessibilityRole="header" numberOfLines={2} size={20} weight="bold">
          {nameOf({ user_name: partner_name })}
        </Text>
        {!!start_learning_time && (
          <Text size={13} style={styles.since}>
            {beginning(start_learning_time)}
          </Text>
        )}
        {classifies.map(({ name, type = '' }, road) => {
          const chip = CHIPS[type];
          return (
            chip && (
              <Text key={road} size={12} weight="semibold" style={[styles.chip, chip]}>
                {name}
              </Text>
            )
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(16) },
  frame: {
    padding: ratioW(4),
    borderRadius: ratioW(48),
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 12px ${CommonColors.shadow}`,
  },
  about: { flex: 1, alignItems: 'flex-start', gap: ratioW(6) },
  since: { lineHeight: ratioW(20), color: CommonColors.text8 },
  chip: {
    paddingVertical: ratioW(4),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(14),
    overflow: 'hidden',
  },
});
