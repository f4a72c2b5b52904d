import type { ClubRoomUser } from '#/features/club/club-base/records';
import type { PictureProps } from '#/platform/drawing/picture';
import type { Id } from '#/utils/id';

export interface Participant extends Pick<ClubRoomUser, 'club_user_id' | 'username' | 'email'> {
  avatar?: PictureProps['source'];
}

/** A room in the lobby's list. */
export interface RoomCensusEntry {
  id: Id;
  room?: string;
  /** The activity's title. Absent while nothing is played. */
  activity?: string;
  participants?: Participant[];
  /** Whether the room is full. */
  is_full_participant?: boolean;
  /** Marks the sample room, which opens the film that explains the club. */
  is_fake?: boolean;
}
