import {
  ROLE,
  type ClubRoomUser,
  type Role,
  type RoomInfo,
} from '#/features/club/club-base/records';
import type { Id } from '#/utils/id';

import { BEFORE_GAME, isPlayer, ownEntry, partnerOf, userAs, WAITS, type Room } from './room';

/** A side effect of an event, which `openGame` carries out. */
export type Errand =
  /** Sends a message to the room. */
  | { type: 'send'; to: string; body?: object }
  | { type: 'sound'; sound: 'right' | 'next_exam_test' }
  | { type: 'saveResult'; result: { club_learn_data_id: Id; role: Role; turn_play: Id } }
  | { type: 'saveSummary'; summary: { turn_play?: Id; activity?: string; partner_id: Id[] } }
  /** Loads the game's current cards. */
  | { type: 'loadCards' }
  /** Chooses an activity at random, because the learner hasn't chosen one in time. */
  | { type: 'chooseAny' }
  | { type: 'openLine' }
  | { type: 'closeLine' };

/**
 * What the handler of an event gets: the room's state, which it changes, and `order`, which adds an errand.
 */
export interface Turn {
  room: Room;
  order: (errand: Errand) => void;
}

export function startWait({ ends, now }: Room, wait: keyof typeof WAITS) {
  ends[wait] = now + WAITS[wait];
}

export function endWait({ ends }: Room, ...waits: (keyof Room['ends'])[]) {
  for (const wait of waits) delete ends[wait];
}

/**
 * Changes fields of the room's users. The users are copied, so that the message that contained them doesn't
 * change as well.
 */
export function changeUsers(room: Room, change: (user: ClubRoomUser) => Partial<ClubRoomUser>) {
  room.info.users = room.info.users?.map((user) => ({ ...user, ...change(user) }));
}

/** Replaces the record of the room with a newer one, and updates the learner's role. */
export function takeRecord(room: Room, info: RoomInfo) {
  room.info = { ...info, room: room.info.room };
  room.role = ownEntry(room)?.role ?? ROLE.notSet;
  if (info.activity || room.role !== ROLE.owner1) closeChoice(room);
  // After a search, the partner tells the room the activity. Their connection may be lost before they can.
  else if (!room.choice && !room.ends.opening) room.ends.reopening ??= room.now + WAITS.reopening;
}

export function openChoice(room: Room, hasCancel: boolean) {
  room.choice = { hasCancel };
  startWait(room, 'choice');
}

export function closeChoice(room: Room) {
  room.choice = undefined;
  endWait(room, 'choice', 'opening', 'reopening');
}

export function notify(room: Room, notice: Room['notice']) {
  room.notice = notice;
  startWait(room, 'notice');
}

export function forgetGame(room: Room) {
  Object.assign(room, BEFORE_GAME);
  endWait(room, 'phase', 'lock', 'reveal');
  changeUsers(room, () => ({ score: 0 }));
}

/**
 * Ends the learner's stay. The window that tells them why opens only when no other is open, so the questions
 * that only the room could settle close.
 */
export function endStay({ room, order }: Turn, text: string) {
  room.ended = text;
  room.meeting = undefined;
  room.choice = undefined;
  room.patience = undefined;
  room.isInvited = false;
  room.ends = {};
  order({ type: 'closeLine' });
}

export const PLAYER_LEFT = 'Người trong phòng đã thoát';
export const LINE_LOST = 'Kết nối của bạn bị gián đoạn';
const CHOOSE_AGAIN = 'Bạn vui lòng chọn lại hoạt động và chờ bạn chơi khác tham gia nhé.';

/**
 * Ends the game because a player has left or lost the connection. A player who is still there starts from
 * the beginning.
 */
export function breakUp(turn: Turn, info: RoomInfo) {
  const { room } = turn;
  const hadPartner = !!partnerOf(room);
  takeRecord(room, info);
  forgetGame(room);
  closeChoice(room);
  room.meeting = undefined;
  if (!isPlayer(room.role)) endStay(turn, PLAYER_LEFT);
  else if (room.role === ROLE.owner1 && !info.activity) {
    startWait(room, 'reopening');
    if (hadPartner && !partnerOf(room)) notify(room, { content: CHOOSE_AGAIN });
  }
}

export const hasBothPlayers = (room: Pick<Room, 'info'>) =>
  !!userAs(room, ROLE.owner1) && !!userAs(room, ROLE.owner2);
