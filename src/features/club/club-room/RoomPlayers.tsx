import { StyleSheet, View } from 'react-native';

import { ROLE, type ClubRoomUser } from '#/features/club/club-base/records';
import {
  isPlayer,
  ownEntry,
  partnerOf,
  secondsLeft,
  userAs,
  type Room,
} from '#/features/club/club-game/room';
import { ItemUser } from '#/features/club/club-meeting/ItemUser';
import { ratioW } from '#/theme/scale';

import { CircleCountDown } from './CircleCountDown';

interface Props {
  room: Room;
  onSwitchMic: () => void;
  onPressAvatar: (user: ClubRoomUser) => void;
}

/**
 * The learner and their partner, or the two players whom a spectator watches, with the clock between them.
 */
export function RoomPlayers({ room, onSwitchMic, onPressAvatar }: Props) {
  const { phase } = room;
  const isPlaying = isPlayer(room.role);
  return (
    <View style={styles.row}>
      {isPlaying ? (
        <ItemUser room={room} user={ownEntry(room)} onSwitchMic={onSwitchMic} />
      ) : (
        <ItemUser room={room} user={userAs(room, ROLE.owner1)} onPressAvatar={onPressAvatar} />
      )}
      <View style={styles.time}>
        {phase && !room.isLoading && (
          <CircleCountDown
            key={`${phase.status} ${phase.length}`}
            left={secondsLeft(room, 'phase')}
            length={phase.length}
          />
        )}
      </View>
      <ItemUser
        room={room}
        user={isPlaying ? partnerOf(room) : userAs(room, ROLE.owner2)}
        onPressAvatar={onPressAvatar}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    // Leaves room for a name and a score, which appear later.
    minHeight: ratioW(140),
    flexDirection: 'row',
    justifyContent: 'center',
  },
  /** As high as the players' pictures, so that the clock is level with them. */
  time: { width: ratioW(60), height: ratioW(86), alignItems: 'center', justifyContent: 'center' },
});
