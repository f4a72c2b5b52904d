import { ROLE, type Role, type RoomInfo } from '#/features/club/club-base/records';
import type { Id } from '#/utils/id';

import { ownEntry, userAs, WAITS, type Room } from './room';

/** What has to be done outside of the room's state. */
export type Errand =
  /** A message to the room. */
  | { type: 'send'; to: string; body?: object }
  | { type: 'sound'; sound: 'right' | 'next_exam_test' }
  | { type: 'saveResult'; result: { club_learn_data_id: Id; role: Role; turn_play: Id } }
  | { type: 'saveSummary'; summary: { turn_play?: Id; activity?: string; partner_id: Id[] } }
  /** Asks how the game stands. */
  | { type: 'loadCards' }
  /** The learner hasn't chosen an activity in time. */
  | { type: 'chooseAny' }
  | { type: 'openLine' }
  | { type: 'closeLine' };

/** The turn of one event: the room, which it changes, and what it has others do. */
export interface Turn {
  room: Room;
  order: (errand: Errand) => void;
}

export function startWait({ ends, now }: Room, wait: keyof typeof WAITS) {
  ends[wait] = now + WAITS[wait];
}

/** Takes over what the room tells of itself, and of the learner in it. */
export function takeRecord(room: Room, info: RoomInfo) {
  room.info = { ...info, room: room.info.room };
  room.role = ownEntry(room)?.role ?? ROLE.notSet;
}

export function openChoice(room: Room, hasCancel: boolean) {
  room.choice = { hasCancel };
  startWait(room, 'choice');
}

export function closeChoice(room: Room) {
  room.choice = undefined;
  delete room.ends.choice;
  delete room.ends.opening;
  delete room.ends.reopening;
}

export function notify(room: Room, notice: Room['notice']) {
  room.notice = notice;
  startWait(room, 'notice');
}

export function closeScore(room: Room) {
  room.isScoreOpen = false;
  room.heartsGiven = 0;
}

/** Nothing is left of the last game but what it has earned. */
export function forgetGame(room: Room) {
  room.isReady = false;
  room.asked = undefined;
  room.phase = undefined;
  delete room.ends.phase;
  room.speakingMinutes = undefined;
  room.cards = undefined;
  room.reveal = undefined;
  delete room.ends.reveal;
  room.isInvited = false;
  closeScore(room);
  for (const user of room.info.users ?? []) user.score = 0;
}

/** A spectator has nothing more to see. */
export function endStay({ room, order }: Turn, text: string) {
  room.ended = text;
  room.meeting = undefined;
  order({ type: 'closeLine' });
}

/** The players are no longer the same: whoever stays begins anew. */
export function breakUp(turn: Turn, info: RoomInfo) {
  const { room } = turn;
  takeRecord(room, info);
  forgetGame(room);
  room.meeting = undefined;
  if (room.role === ROLE.owner1 && !info.activity) {
    notify(room, { content: 'Bạn vui lòng chọn lại hoạt động và chờ bạn chơi khác tham gia nhé.' });
    startWait(room, 'reopening');
  } else if (room.role !== ROLE.owner1 && room.role !== ROLE.owner2) {
    endStay(turn, 'Người trong phòng đã thoát');
  }
}

export const hasBothPlayers = (room: Pick<Room, 'info'>) =>
  !!userAs(room, ROLE.owner1) && !!userAs(room, ROLE.owner2);
