import { subscribeSocket } from '../connection/connections';
import { ROOM_TOPICS, type RoomInfo, type RoomTopic } from '../records';

interface Missed {
  topic: RoomTopic;
  message: Partial<RoomInfo>;
}

const missed: Missed[] = [];
let endings: (() => void)[] = [];

/** Forgets what the room has sent so far. */
export const forgetMissed = () => void missed.splice(0);

/**
 * Returns what the room has sent since the learner entered, and stops collecting it. The room's screen calls
 * this once it listens itself.
 */
export function catchUp() {
  endings.forEach((end) => end());
  endings = [];
  return missed.splice(0);
}

/** Collects what a room sends while the learner enters and its screen opens. */
export function listenAhead(room: string) {
  catchUp();
  endings = ROOM_TOPICS.map((topic) =>
    subscribeSocket<RoomInfo>(`/ovtopic-stream/${room}/${topic}`, (message, isGarbled) => {
      if (!isGarbled) missed.push({ topic, message });
    }),
  );
}
