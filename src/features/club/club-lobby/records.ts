import type { ClubRoomUser } from '#/features/club/club-base/records';
import type { Id } from '#/utils/id';

/** A room as the lobby lists it. */
export interface RoomCensusEntry {
  id: Id;
  room?: string;
  /** In words. Absent while nothing is played. */
  activity?: string;
  participants?: Pick<ClubRoomUser, 'club_user_id' | 'username' | 'email' | 'avatar'>[];
  /** It takes nobody else. */
  is_full_participant?: boolean;
  /** Leads to the film that explains the club. */
  is_fake?: boolean;
}
