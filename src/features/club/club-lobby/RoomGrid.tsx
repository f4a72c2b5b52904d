import { useDeferredValue, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalError } from '#/components/failures/GlobalError';
import { Shimmer } from '#/components/loaders/Shimmer';
import { ratioW } from '#/theme/scale';

import { dataRoomGuide } from './census';
import type { RoomCensusEntry } from './records';
import { ROOM, RoomCard } from './RoomCard';

interface Props {
  /** Absent until the rooms have loaded. */
  rooms?: RoomCensusEntry[];
  isFailed: boolean;
  onReload: () => void;
  onPress: (room: RoomCensusEntry) => void;
  /** The hint that points a newcomer to the first room. */
  hint: ReactNode;
}

export function RoomGrid({ rooms, isFailed, onReload, ...live }: Props) {
  if (isFailed) return <GlobalError handleReload={onReload} />;
  if (!rooms) return <Waiting />;
  return <LiveRooms rooms={rooms} {...live} />;
}

/** How many rooms render at first. This is more than a screen shows. */
const FIRST = 9;

/**
 * Renders all rooms instead of a virtual list. So cards don't remount when a room before them closes, and
 * nothing has to render while the learner scrolls. The first rooms render before the others, because a long
 * list takes time.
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
