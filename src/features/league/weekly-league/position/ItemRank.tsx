import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import type { LeagueRow } from '../records';
import { Avatar } from './Avatar';
import { BAND_HEIGHT, ROW_HEIGHT } from './layouts';
import { labelOf, nameOf, type Group } from './standing';

const COLOR_OF = { up: CommonColors.green, remain: CommonColors.blue1, down: CommonColors.red1 };
const BAND_TITLE = { up: 'Nhóm thăng hạng', down: 'Nhóm rớt hạng' };

interface Props {
  row: LeagueRow;
  group: Group;
  isOwn: boolean;
  /** How many places the learner has just gained. Shown only in their own row. */
  gained?: number;
  /** The colour of the position and the points in the learner's own row. */
  ownColor?: string;
  onPress: () => void;
}

/** A learner's row in the league. */
export function ItemRank({ row, group, isOwn, gained = 0, ownColor, onPress }: Props) {
  const { user_position, user_score = 0, avatar } = row;
  const own = isOwn && ownColor !== undefined && { color: ownColor };

  return (
    <Pressable
      label={labelOf(row, isOwn)}
      activeOpacity={0.6}
      style={[styles.row, isOwn && styles.ownRow]}
      onPress={onPress}
    >
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        // Browsers ignore `adjustsFontSizeToFit`, so numbers with three digits are smaller from the start.
        size={(user_position ?? 0) > 99 ? 11 : 16}
        weight="bold"
        style={[styles.position, { color: COLOR_OF[group] }, own]}
      >
        {user_position}
      </Text>
      <Avatar uri={avatar} size={ratioW(44)} />
      <View style={styles.learner}>
        <Text
          numberOfLines={2}
          size={15}
          weight="semibold"
          style={[styles.name, isOwn && styles.ownName]}
        >
          {nameOf(row)}
        </Text>
        {isOwn && gained !== 0 && (
          <View style={styles.change}>
            <Arrow group={gained > 0 ? 'up' : 'down'} color={CommonColors.green} size={14} />
            <Text size={13} weight="bold" style={styles.gained}>
              {gained}
            </Text>
          </View>
        )}
      </View>
      <Text size={14} weight="medium" style={[styles.score, own]}>
        {user_score} KN
      </Text>
    </Pressable>
  );
}

/**
 * The title between two groups. For "up", it is below the learners who go up at the end of the week. For
 * "down", it is above those who go down.
 */
export function GroupBand({ group }: { group: 'up' | 'down' }) {
  const color = COLOR_OF[group];
  const rule = <View style={[styles.rule, { backgroundColor: color }]} />;
  const arrow = <Arrow group={group} color={color} size={16} />;

  return (
    <View style={styles.band}>
      {rule}
      {arrow}
      <Text size={14} weight="bold" style={{ color }}>
        {BAND_TITLE[group]}
      </Text>
      {arrow}
      {rule}
    </View>
  );
}

export const Arrow = (props: { group: 'up' | 'down'; color: string; size: number }) => (
  <View style={props.group === 'down' && styles.turned}>
    <Icon name="shift" filled size={ratioW(props.size)} color={props.color} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    marginHorizontal: ratioW(12),
    paddingLeft: ratioW(4),
    paddingRight: ratioW(12),
    borderRadius: ratioW(16),
  },
  ownRow: { backgroundColor: CommonColors.orange5 },
  position: { width: ratioW(30), textAlign: 'right' },
  learner: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  name: { flexShrink: 1, lineHeight: ratioW(22) },
  ownName: { ...Fonts.BeVietnamProBold, color: CommonColors.orange4 },
  change: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(2),
    paddingVertical: ratioW(2),
    paddingHorizontal: ratioW(6),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white,
  },
  gained: { color: CommonColors.green },
  score: { color: CommonColors.text8 },
  band: {
    height: BAND_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    paddingHorizontal: ratioW(24),
  },
  rule: { flex: 1, height: 1, opacity: 0.35 },
  turned: { transform: [{ rotate: '180deg' }] },
});
