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

/** How long each wait in a room lasts, in milliseconds. */
export const WAITS = {
  /**
   * Until the first player is asked to choose an activity. `reopening` applies after the other player has
   * left.
   */
  opening: 1000,
  reopening: 3000,
  /** Until an activity is chosen for a first player who hasn't chosen one. */
  choice: 10_000,
  /** Until a second player who isn't ready has to leave, or until the game begins if they are ready. */
  ready: 10_000,
  /** Until a player without a partner is asked whether to go on waiting. */
  alone: 20_000,
  /** Until the describing player may judge the next answer. */
  lock: 5000,
  /** Until a word that was guessed or skipped is replaced by the next one. */
  reveal: 2000,
  notice: 3000,
  /** Until a button can be pressed again if the room doesn't answer. */
  answer: 5000,
  /** Until the first attempt to reconnect. */
  line: 3000,
  /** Until the next attempt to reconnect if the room hasn't answered. Long enough for a slow connection. */
  return: 20_000,
  /**
   * Until the stay of a learner whose connection is lost ends. By then, the others have long gone on without
   * them, and the room may not exist any more.
   */
  away: 120_000,
} as const;
/** A wait in a room. `phase` isn't in `WAITS`, because the server says how long it lasts. */
export type Wait = keyof typeof WAITS | 'phase';

/** A short message at the bottom of the room. */
export interface RoomToast {
  text: string;
  icon: 'check' | 'topic' | 'message';
}

/** The state of a room on the learner's device. `play` returns the next state. */
export interface Room {
  /** The learner's id in the club. */
  me: Id;
  info: RoomInfo;
  role: Role;
  /** The time of the last event. */
  now: number;
  /** When each wait that is running ends. */
  ends: Partial<Record<Wait, number>>;
  due?: DueEvent<{ type: 'time' }>;

  /** Whether the second player is ready for the game. */
  isReady: boolean;
  /** The learner's press that the room has yet to answer. */
  asked?: 'ready' | 'start';
  /**
   * The current phase of the game, and how many seconds it had left when the room first reported it. Absent
   * before a game.
   */
  phase?: { status: string; length: number };
  /** Whether a game has begun since the learner entered the room. */
  hasPlayed: boolean;
  cards?: RoomLearnData;
  /** Whether a spectator who has just entered is still waiting for the game's cards. */
  isLoading: boolean;
  /** Whether the reply to `loadCards` is still needed. It isn't once the room has sent newer cards. */
  isBehind: boolean;
  /** Present while a guessed or skipped word is being revealed. `next` contains the cards that follow. */
  reveal?: { kind: 'correct' | 'skip'; next: RoomLearnData };

  /** The voice call. Absent when there is none. */
  meeting?: 'connecting' | 'joined';
  isMicOn: boolean;
  /** True from the loss of the connection to the room until the learner is in the room again. */
  isAway: boolean;

  /** Present while the first player is asked to choose an activity. */
  choice?: { hasCancel: boolean };
  /**
   * "asked" while a player without a partner is asked whether to go on waiting, "given" once they have
   * agreed.
   */
  patience?: 'asked' | 'given';
  isScoreOpen: boolean;
  isInvited: boolean;
  /**
   * Why the learner's stay is over: they have nothing more to watch, or their connection was lost for too
   * long.
   */
  ended?: string;
  notice?: { title?: string; content?: string };
  toast?: RoomToast;

  /** How much speaking time the game adds to the learner's figures. */
  speakingMinutes?: number;
  heartsGiven: number;

  /** Set when the learner leaves: to the screen from which they came, or to the club's first screen. */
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

/** The seconds until a wait ends, rounded up. */
export const secondsLeft = ({ ends, now }: Pick<Room, 'ends' | 'now'>, wait: Wait) =>
  Math.max(0, Math.ceil(((ends[wait] ?? now) - now) / 1000));

/** Whether the learner is describing a word, and judges the other player's answer. */
export const isJudging = (room: Room) =>
  room.phase?.status === STATUS_PLAYING.PLAYING &&
  room.role === ROLE.owner1 &&
  isGuessing(room) &&
  !(room.reveal?.kind === 'skip' && isUsedUp(room.reveal.next)) &&
  !(room.cards && isUsedUp(room.cards));

/**
 * Whether a countdown is running because the learner has yet to start the game, or to say that they are
 * ready.
 */
export const isGettingReady = (room: Room) =>
  !room.phase &&
  !room.asked &&
  !room.isAway &&
  (room.role === ROLE.owner1
    ? room.isReady && !!userAs(room, ROLE.owner2)
    : room.role === ROLE.owner2 && !room.isReady && !!room.info.activity);

/** The fields of each message that asks the room for cards. */
export const levelOf = ({ info }: Pick<Room, 'info'>) => ({
  level: 'A1',
  activity: info.activity as ClubActivity,
});

/** The fields that are reset before each game, with their initial values. */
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

/** The state of a room that the learner has just entered. */
export function enterGame({ roomInfo, userInfo }: Entry, now: number): Room {
  const { role, club_user_id, is_turn_off_mic = false } = userInfo;
  const isWatching = !isPlayer(role);
  // A player who enters again soon after losing the connection gets back into the game. A newcomer may also
  // see `start_at`, from a game before their time, but has no `turn_play`.
  const isBack = !isWatching && !!roomInfo.start_at && userInfo.turn_play !== undefined;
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
    meeting: isWatching || isBack ? 'connecting' : undefined,
    isMicOn: !is_turn_off_mic,
    isAway: isBack,
  };
}
