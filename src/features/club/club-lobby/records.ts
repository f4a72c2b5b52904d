import type { ClubRoomUser } from '#/features/club/club-base/records';
import type { PictureProps } from '#/platform/drawing/picture';
import type { Id } from '#/utils/id';

export interface Participant extends Pick<ClubRoomUser, 'club_user_id' | 'username' | 'email'> {
  avatar?: PictureProps['source'];
}

/** A room as the lobby lists it. */
export interface RoomCensusEntry {
  id: Id;
  room?: string;
  /** In words. Absent while nothing is played. */
  activity?: string;
  participants?: Participant[];
  /** It takes nobody else. */
  is_full_participant?: boolean;
  /** Leads to the film that explains the club. */
  is_fake?: boolean;
}
