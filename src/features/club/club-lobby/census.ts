import { Pictures } from './pictures';
import type { RoomCensusEntry } from './records';

/** Whoever taps this one sees the film that explains the club. */
export const dataRoomGuide: RoomCensusEntry = {
  id: 'id_room_fake',
  is_fake: true,
  participants: [
    { club_user_id: 166, username: 'Minh Thư', avatar: Pictures.img_club_guest_1 },
    { club_user_id: 146, username: 'Quang Huy', avatar: Pictures.img_club_guest_2 },
    { club_user_id: 164, username: 'Bảo Ngọc' },
  ],
};

/** Two are playing, or are about to: others look on. */
export const isWatched = ({ participants = [] }: RoomCensusEntry) => participants.length > 1;

/** What has come, with the former entry wherever nothing differs: only other rooms are drawn anew. */
export function keepKnown(known: RoomCensusEntry[], found: RoomCensusEntry[]) {
  const former = new Map(known.map((room) => [JSON.stringify(room), room]));
  return found.map((room) => former.get(JSON.stringify(room)) ?? room);
}
