import type { Entry } from '#/features/club/club-base/entering/enter-room';
import {
  CLUB_ACTIVITY,
  ROLE,
  STATUS_PLAYING,
  type ClubActivity,
  type Role,
  type RoomInfo,
} from '#/features/club/club-base/records';
import type { DueEvent } from '#/hooks/due-event';
import { isSame, type Id } from '#/utils/id';

import { isUsedUp, type RoomLearnData } from './records';

/** Milliseconds. */
export const WAITS = {
  /** Before the first player is asked to choose an activity: after entering, and after an exit. */
  opening: 1000,
  reopening: 3000,
  /** Then one is chosen for them. */
  choice: 10_000,
  /** For the second player to get ready, and then for the first one to begin. */
  ready: 10_000,
  /** For a partner. */
  alone: 20_000,
  /** Until the describer may say again whether a word was guessed. */
  lock: 5000,
  /** The word that was guessed or skipped stays in sight. */
  reveal: 2000,
  notice: 3000,
  /** For the room's answer to a press. After it the button can be pressed again. */
  answer: 5000,
  /** From the loss of the line to the next attempt. */
  line: 3000,
  /** From that attempt to the next one, where the room doesn't answer: longer than a slow line takes. */
  return: 20_000,
} as const;
/** How long a phase lasts, the room says. */
export type Wait = keyof typeof WAITS | 'phase';

/** What is said in passing at the lower edge. */
export interface RoomToast {
  text: string;
  icon: 'check' | 'topic' | 'message';
}

/** The room as the learner's device knows it. `play` moves it on. */
export interface Room {
  /** The learner, in the club. */
  me: Id;
  info: RoomInfo;
  role: Role;
  /** The time of the last event. */
  now: number;
  /** The times at which waits end. */
  ends: Partial<Record<Wait, number>>;
  due?: DueEvent<{ type: 'time' }>;

  /** The second player has said so. */
  isReady: boolean;
  /** What the learner has asked of the room, until it answers. */
  asked?: 'ready' | 'start';
  /** Seconds. Absent before a game. */
  phase?: { status: string; length: number };
  /** One has begun since the learner came. */
  hasPlayed: boolean;
  cards?: RoomLearnData;
  /** The game's cards are asked for: a spectator comes in the middle. */
  isLoading: boolean;
  /** They are asked for, and the room has told of none since: what it tells is newer than the reply. */
  isBehind: boolean;
  /** The answer to a word, and what comes after it. */
  reveal?: { kind: 'correct' | 'skip'; next: RoomLearnData };

  /** The voices. */
  meeting?: 'connecting' | 'joined';
  isMicOn: boolean;
  /** The line to the room is lost, and on its way back. */
  isAway: boolean;

  /** What lies over the room. */
  choice?: { hasCancel: boolean };
  /** Whether the learner has been asked to wait on, and has said so. */
  patience?: 'asked' | 'given';
  isScoreOpen: boolean;
  isInvited: boolean;
  /** For spectators: why it is over. */
  ended?: string;
  notice?: { title?: string; content?: string };
  toast?: RoomToast;

  /** What the game adds to the learner's record, and what they have given their partner. */
  speakingMinutes?: number;
  heartsGiven: number;

  /** The learner leaves: one step back, or for the club's first screen. */
  exit?: 'back' | 'lobby';
}

export const isPlayer = (role: Role) => role === ROLE.owner1 || role === ROLE.owner2;

export const userAs = ({ info }: Pick<Room, 'info'>, role: Role) =>
  info.users?.find((user) => user.role === role);

export const ownEntry = ({ me, info }: Pick<Room, 'me' | 'info'>) =>
  info.users?.find((user) => isSame(user.club_user_id, me));

export const partnerOf = ({ me, info }: Pick<Room, 'me' | 'info'>) =>
  info.users?.find((user) => isPlayer(user.role) && !isSame(user.club_user_id, me));

export const isGuessing = ({ info }: Pick<Room, 'info'>) =>
  info.activity === CLUB_ACTIVITY.GUESSING_WORD;

/** The whole seconds until a wait ends, by the clock. */
export const secondsLeft = ({ ends, now }: Pick<Room, 'ends' | 'now'>, wait: Wait) =>
  Math.max(0, Math.ceil(((ends[wait] ?? now) - now) / 1000));

/** The learner describes a word, and says whether it was guessed. */
export const isJudging = (room: Room) =>
  room.phase?.status === STATUS_PLAYING.PLAYING &&
  room.role === ROLE.owner1 &&
  isGuessing(room) &&
  !(room.reveal?.kind === 'skip' && isUsedUp(room.reveal.next)) &&
  !(room.cards && isUsedUp(room.cards));

/** The countdown to the game runs: for whoever has yet to say that it may begin. */
export const isGettingReady = (room: Room) =>
  !room.phase &&
  !room.asked &&
  !room.isAway &&
  (room.role === ROLE.owner1
    ? room.isReady && !!userAs(room, ROLE.owner2)
    : room.role === ROLE.owner2 && !room.isReady && !!room.info.activity);

/** What a message to the room about a game's cards begins with. */
export const levelOf = ({ info }: Pick<Room, 'info'>) => ({
  level: 'A1',
  activity: info.activity as ClubActivity,
});

/** What no game has touched yet. */
export const BEFORE_GAME = {
  isReady: false,
  asked: undefined,
  phase: undefined,
  cards: undefined,
  isBehind: false,
  reveal: undefined,
  speakingMinutes: undefined,
  isScoreOpen: false,
  heartsGiven: 0,
  isInvited: false,
} satisfies Partial<Room>;

/** As whoever has just come in finds it. */
export function enterGame({ roomInfo, userInfo }: Entry, now: number): Room {
  const { role, club_user_id, is_turn_off_mic = false } = userInfo;
  const isWatching = !isPlayer(role);
  return {
    ...BEFORE_GAME,
    me: club_user_id,
    info: roomInfo,
    role,
    now,
    ends: role === ROLE.owner1 && !roomInfo.activity ? { opening: now + WAITS.opening } : {},
    isReady: !!userAs({ info: roomInfo }, ROLE.owner2)?.is_ready,
    hasPlayed: false,
    isLoading: isWatching,
    isBehind: isWatching,
    meeting: isWatching ? 'connecting' : undefined,
    isMicOn: !is_turn_off_mic,
    isAway: false,
  };
}
