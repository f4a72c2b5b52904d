import { useDeferredValue, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalError } from '#/components/failures/GlobalError';
import { Shimmer } from '#/components/loaders/Shimmer';
import { ratioW } from '#/theme/scale';

import { dataRoomGuide } from './census';
import type { RoomCensusEntry } from './records';
import { ROOM, RoomCard } from './RoomCard';

interface Props {
  /** Absent until they have been counted. */
  rooms?: RoomCensusEntry[];
  isFailed: boolean;
  onReload: () => void;
  onPress: (room: RoomCensusEntry) => void;
  /** What a newcomer is told about the first one. */
  hint: ReactNode;
}

export function RoomGrid({ rooms, isFailed, onReload, ...live }: Props) {
  if (isFailed) return <GlobalError handleReload={onReload} />;
  if (!rooms) return <Waiting />;
  return <LiveRooms rooms={rooms} {...live} />;
}

/** More than a window shows. */
const FIRST = 9;

/**
 * In one piece: a room that closes moves the others, which stay what they are, and nothing is drawn
 * under the scrolling finger. So that many rooms keep nobody waiting, the first ones come ahead.
 */
function LiveRooms({ rooms, onPress, hint }: Required<Pick<Props, 'rooms' | 'onPress' | 'hint'>>) {
  const drawn = useDeferredValue(rooms, rooms.slice(0, FIRST));
  return (
    <View style={styles.rooms}>
      {[dataRoomGuide, ...drawn].map((room) => (
        <RoomCard key={room.id} room={room} onPress={onPress} />
      ))}
      {hint}
    </View>
  );
}

const Waiting = () => (
  <View accessibilityRole="progressbar" accessibilityLabel="Đang tải" style={styles.rooms}>
    {[1, 2, 3, 4].map((place) => (
      <Shimmer key={place} style={styles.waiting} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  rooms: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: ratioW(12),
    paddingHorizontal: ratioW(12),
  },
  waiting: { ...ROOM, flex: 0 },
});
