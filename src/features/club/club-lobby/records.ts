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
  /** The activity's title. Absent until the players have chosen an activity. */
  activity?: string;
  participants?: Participant[];
  /** Whether nobody else can enter, not even to watch. */
  is_full_participant?: boolean;
  /** Marks the sample room, which opens the film that explains the club. */
  is_fake?: boolean;
}
