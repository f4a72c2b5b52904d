import type { ClubRoomUser, Role, RoomInfo, RoomTopic } from '#/features/club/club-base/records';

import type { RoomMessage } from '../messages';
import { play, type RoomEvent } from '../play';
import { enterGame } from '../room';
import type { Errand } from '../turn';

export const user = (id: number, role: Role, more?: Partial<ClubRoomUser>): ClubRoomUser => ({
  club_user_id: id,
  role,
  username: `Nguyễn Văn ${id}`,
  ...more,
});

/** Simulates a user's stay in a room, with its own clock. */
export function stayOf(me: number, roomInfo: RoomInfo) {
  const userInfo = roomInfo.users!.find(({ club_user_id }) => club_user_id === me)!;
  let now = 1_000_000;
  let room = enterGame({ jitsiToken: '', roomInfo, userInfo }, now);
  let errands: Errand[] = [];

  function tell(event: RoomEvent) {
    const next = play(room, event, now);
    room = next.room;
    errands.push(...next.errands);
  }
  tell({ type: 'time' });

  return {
    get room() {
      return room;
    },
    tell,
    hear: (topic: RoomTopic, message: RoomMessage) => tell({ type: 'heard', topic, message }),

    /** Lets time pass, and handles all events that are due in it. */
    wait(milliseconds: number) {
      const end = now + milliseconds;
      while (room.due && room.now + room.due.after <= end) {
        now = room.now + room.due.after;
        tell(room.due.event);
      }
      now = end;
    },

    /** Returns the errands since the last call. Messages to the room are returned as text. */
    done() {
      const done = errands.map((errand) =>
        errand.type === 'send'
          ? [errand.to, errand.body && JSON.stringify(errand.body)].filter(Boolean).join(' ')
          : errand,
      );
      errands = [];
      return done;
    },
  };
}
