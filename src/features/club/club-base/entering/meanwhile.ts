import { subscribeSocket } from '../connection/connections';
import { ROOM_TOPICS, type RoomInfo, type RoomTopic } from '../records';

interface Missed {
  topic: RoomTopic;
  message: Partial<RoomInfo>;
}

const missed: Missed[] = [];
let endings: (() => void)[] = [];

/** What an entered room has said since, for the screen that listens from now on. */
export function catchUp() {
  endings.forEach((end) => end());
  endings = [];
  return missed.splice(0);
}

/** Listens to a room whose screen is still opening. */
export function listenAhead(room: string) {
  catchUp();
  endings = ROOM_TOPICS.map((topic) =>
    subscribeSocket<RoomInfo>(`/ovtopic-stream/${room}/${topic}`, (message, isGarbled) => {
      if (!isGarbled) missed.push({ topic, message });
    }),
  );
}
