import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalError } from '#/components/failures/GlobalError';
import { Shimmer } from '#/components/loaders/Shimmer';
import { ratioW } from '#/theme/scale';

import type { RoomCensusEntry } from './records';
import { ROOM, RoomCard } from './RoomCard';
import { dataRoomGuide } from './census';

interface Props {
  /** Absent until they have been counted. */
  rooms?: RoomCensusEntry[];
  isFailed: boolean;
  onReload: () => void;
  onPress: (room: RoomCensusEntry) => void;
  /** What a newcomer is told about the first one. */
  hint: ReactNode;
}

/** In one piece: a room that closes moves the others, which stay what they are. */
export function RoomGrid({ rooms, isFailed, onReload, onPress, hint }: Props) {
  if (isFailed) return <GlobalError handleReload={onReload} />;
  if (!rooms) return <Waiting />;
  return (
    <View style={styles.rooms}>
      {[dataRoomGuide, ...rooms].map((room) => (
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
