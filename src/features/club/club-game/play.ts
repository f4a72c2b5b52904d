import { createNextState } from '@reduxjs/toolkit';

import { ROLE, type RoomTopic } from '#/features/club/club-base/records';

import { endReveal, hearings, takeReply, type RoomMessage } from './messages';
import { ask, handlePress, leave, type Press } from './presses';
import { isGettingReady, isPlayer, WAITS, type Room, type Wait } from './room';
import {
  endStay,
  endWait,
  hasBothPlayers,
  LINE_LOST,
  openChoice,
  startWait,
  type Errand,
  type Turn,
} from './turn';

export type RoomEvent =
  | Press
  | { type: 'time' }
  | { type: 'heard'; topic: RoomTopic; message: RoomMessage }
  /** The game's current cards have loaded or, without a message, failed to load. */
  | { type: 'cards'; message?: RoomMessage }
  | { type: 'switchMic' }
  /** The voice call is connected. */
  | { type: 'joined' }
  /** The voice call is lost. It reconnects automatically, and then `joined` comes again. */
  | { type: 'voicesLost' }
  /** The learner has sent a chat message to a player. */
  | { type: 'written' }
  | { type: 'lineLost' };

/** What happens when one of the `WAITS` ends. */
const endings: { [Name in Wait]?: (turn: Turn) => void } = {
  opening: ({ room }) => openChoice(room, false),
  reopening: ({ room }) => openChoice(room, true),
  choice: ({ order }) => order({ type: 'chooseAny' }),
  ready(turn) {
    if (turn.room.role === ROLE.owner1) ask(turn);
    else leave(turn, 'lobby');
  },
  alone({ room }) {
    room.patience = 'asked';
  },
  reveal: ({ room }) => endReveal(room),
  notice({ room }) {
    room.notice = undefined;
  },
  answer({ room }) {
    room.asked = undefined;
  },
  line: reconnect,
  return: reconnect,
  away: (turn) => endStay(turn, LINE_LOST),
};

function reconnect({ room, order }: Turn) {
  startWait(room, 'return');
  order({ type: 'openLine' });
}

function endWaits(turn: Turn) {
  const { ends, now } = turn.room;
  const ended = (Object.keys(ends) as Wait[])
    .filter((wait) => ends[wait]! <= now)
    .sort((a, b) => ends[a]! - ends[b]!);
  for (const wait of ended) {
    // A wait that ended earlier may have cancelled this one.
    if (turn.room.ends[wait] === undefined) continue;
    endWait(turn.room, wait);
    endings[wait]?.(turn);
  }
}

/** Starts and cancels the waits that depend on the room's state. */
function keepWaits(room: Room) {
  if (room.ended) return;
  const isAlone = isPlayer(room.role) && !hasBothPlayers(room);
  if (!isAlone) room.patience = undefined;
  const isOn = {
    alone: isAlone && !room.patience,
    ready: isGettingReady(room),
    answer: !!room.asked,
  };
  for (const [wait, isWaiting] of Object.entries(isOn) as [keyof typeof isOn, boolean][]) {
    if (isWaiting) room.ends[wait] ??= room.now + WAITS[wait];
    else endWait(room, wait);
  }
}

/**
 * Returns the next `time` event. During a wait there is one every second, because the screen shows the
 * seconds, and one when the wait ends.
 */
function nextDue({ ends, now }: Room): Room['due'] {
  const rests = Object.values(ends).map((end) => end - now);
  if (!rests.length) return undefined;
  const after = Math.min(...rests.map((rest) => (rest > 0 && rest % 1000) || Math.min(rest, 1000)));
  return { event: { type: 'time' }, after: Math.max(0, after) };
}

function take(turn: Turn, event: RoomEvent) {
  const { room, order } = turn;
  switch (event.type) {
    case 'time':
      return endWaits(turn);
    case 'heard':
      // After the connection was lost, messages are ignored until a "join" shows that the learner is in the
      // room again.
      if (!room.isAway || event.topic === 'join') hearings[event.topic](turn, event.message);
      return undefined;
    case 'cards':
      room.isLoading = false;
      if (event.message) takeReply(turn, event.message);
      return undefined;
    case 'switchMic':
      room.isMicOn = !room.isMicOn;
      // A learner who is away tells the room once they are back.
      if (!room.isAway) order({ type: 'send', to: `change_mic_status/${room.me}` });
      return undefined;
    case 'joined':
      if (room.meeting) room.meeting = 'joined';
      return undefined;
    case 'voicesLost':
      if (room.meeting) room.meeting = 'connecting';
      return undefined;
    case 'written':
      room.toast = { text: 'Gửi tin nhắn thành công', icon: 'message' };
      return undefined;
    case 'lineLost':
      if (!room.isAway) startWait(room, 'away');
      room.isAway = true;
      room.asked = undefined;
      endWait(room, 'return');
      return startWait(room, 'line');
    default:
      return handlePress(turn, event);
  }
}

/** Returns the room's next state, and the errands that the event causes. */
export const play = (before: Room, event: RoomEvent, now: number) =>
  createNextState({ room: before, errands: [] as Errand[] }, ({ room, errands }) => {
    // Once the learner is leaving, all events are ignored.
    if (room.exit) return;
    room.now = now;
    take({ room, order: (errand) => errands.push(errand) }, event);
    keepWaits(room);
    room.due = room.exit ? undefined : nextDue(room);
  });
