import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { isWatched } from './census';
import type { Participant, RoomCensusEntry } from './records';

interface Props {
  room: RoomCensusEntry;
  onPress: (room: RoomCensusEntry) => void;
}

/**
 * Memoized, because the rooms reload every few seconds, and only those that have changed should render
 * again.
 */
export const RoomCard = memo(function RoomCard({ room, onPress }: Props) {
  const { id, activity, participants = [], is_fake } = room;
  const name = is_fake ? 'mẫu' : id;
  const action = isWatched(room) ? 'Vào xem' : 'Tham gia';

  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text size={14} weight="bold" numberOfLines={1} style={styles.name}>
          {`PHÒNG ${name}`.toUpperCase()}
        </Text>
        <Text size={11} weight="medium" numberOfLines={2} style={styles.activity}>
          {activity}
        </Text>
      </View>
      <View style={styles.seats}>
        <Seat person={participants[0]} />
        <Seat person={participants[1]} />
      </View>
      <GlobalButton
        text={action}
        label={`${action} phòng ${name}`}
        disabled={isWatched(room) && !activity && !is_fake}
        bgDisable={CommonColors.white2}
        disabledColor={CommonColors.gray4}
        containerStyle={[styles.button, isWatched(room) && styles.watch]}
        textStyle={isWatched(room) ? styles.watchLabel : styles.joinLabel}
        onPress={() => onPress(room)}
      />
    </View>
  );
});

const Seat = ({ person }: { person?: Participant }) => (
  <View style={styles.seat}>
    {person ? (
      <ClubAvatar uri={person.avatar} size={48} />
    ) : (
      <Icon name="user" size={ratioW(24)} color={CommonColors.gray9} />
    )}
  </View>
);

export const ROOM = {
  width: ratioW(169),
  height: ratioW(159),
  borderRadius: ratioW(24),
} as const;

const SEAT = ratioW(52);

const styles = StyleSheet.create({
  card: {
    ...ROOM,
    justifyContent: 'space-between',
    padding: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(4)}px ${ratioW(12)}px ${CommonColors.shadow4}`,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: ratioW(4),
  },
  name: { flexShrink: 0 },
  activity: {
    flexShrink: 1,
    lineHeight: ratioW(13),
    textAlign: 'right',
    color: CommonColors.jade_green5,
  },
  seats: { flexDirection: 'row', paddingLeft: ratioW(8) },
  seat: {
    width: SEAT,
    height: SEAT,
    marginLeft: ratioW(-8),
    borderWidth: ratioW(2),
    borderColor: CommonColors.white,
    borderRadius: SEAT / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white1,
  },
  button: {
    width: '100%',
    height: ratioW(40),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.jade_green3,
  },
  watch: { backgroundColor: CommonColors.purple3 },
  joinLabel: { color: CommonColors.jade_green },
  watchLabel: { color: CommonColors.purple },
});
