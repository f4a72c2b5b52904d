import { Pictures } from './pictures';
import type { RoomCensusEntry } from './records';

/** The sample room. Pressing it opens the film that explains the club. */
export const dataRoomGuide: RoomCensusEntry = {
  id: 'id_room_fake',
  is_fake: true,
  participants: [
    { club_user_id: 166, username: 'Minh Thư', avatar: Pictures.img_club_guest_1 },
    { club_user_id: 146, username: 'Quang Huy', avatar: Pictures.img_club_guest_2 },
    { club_user_id: 164, username: 'Bảo Ngọc' },
  ],
};

/** Whether both players are there already, so that others can only watch. */
export const isWatched = ({ participants = [] }: RoomCensusEntry) => participants.length > 1;

/**
 * Returns the rooms that were found, but keeps the old objects of those that haven't changed, so that only
 * the others render again.
 */
export function keepKnown(known: RoomCensusEntry[], found: RoomCensusEntry[]) {
  const former = new Map(known.map((room) => [JSON.stringify(room), room]));
  return found.map((room) => former.get(JSON.stringify(room)) ?? room);
}
