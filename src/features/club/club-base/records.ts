import type { Id } from '#/utils/id';
import type { ValueOf } from '#/utils/value-of';

/** This app's name on the club's server, sent as `user_from`. */
export const APP = 'KIVO';

/** A user's role in a room. */
export const ROLE = {
  notSet: 'notSet',
  /**
   * The player who chooses the activity and describes the words. Halfway through a word game, the players
   * swap roles.
   */
  owner1: 'owner1',
  owner2: 'owner2',
  /** A spectator. */
  guest: 'guest',
} as const;
export type Role = ValueOf<typeof ROLE>;

export const CLUB_ACTIVITY = {
  GUESSING_WORD: 'guessing_word',
  MINI_TALK: 'mini_talk',
} as const;
export type ClubActivity = ValueOf<typeof CLUB_ACTIVITY>;

export const STATUS_PLAYING = {
  PRE_START: 'pre_start',
  PLAYING: 'playing',
  PRE_SWITCH: 'pre_switch',
} as const;

/** The learner's profile in the club. */
export interface DetailUserClub {
  id: Id;
  /** The learner's age group, a key of `AGE_LABEL`. */
  age?: string;
  favorite_score?: number;
  /** How long the learner has spoken, in minutes. */
  speaking_time?: number;
  number_partners?: number;
}

export interface ClubActivityItem {
  activity: ClubActivity;
  title?: string;
  subtitle?: string;
  /** Shown instead of the subtitle when the learner looks for a partner. */
  subtitle_matching?: string;
  thumbnail?: string;
}

export interface ClubRoomUser {
  club_user_id: Id;
  role: Role;
  username?: string;
  email?: string;
  avatar?: string;
  age?: string;
  /** How many words the player has guessed. */
  score?: number;
  /** The server's id for this player in the current game. Absent before a game. */
  turn_play?: Id;
  is_ready?: boolean;
  /** Whether the player has invited the other one to another game. */
  is_continue?: boolean;
  is_turn_off_mic?: boolean;
  /** The hearts that partners have given this user. */
  favorite_score?: number;
}

/** A room, as the server describes it in its messages. */
export interface RoomInfo {
  room: string;
  /** Absent or empty until the first player has chosen an activity. */
  activity?: ClubActivity | '';
  users?: ClubRoomUser[];
  /** When the game began. Absent before the first game, but perhaps still there after it. */
  start_at?: string;
  learn_data?: object[];
  current_learn_index?: number;
  room_status?: ValueOf<typeof STATUS_PLAYING>;
  /** Seconds left in the current phase. */
  time_remaining?: number;
}

/** The topics on which a room sends messages. */
export const ROOM_TOPICS = [
  'join',
  'time',
  'rating_partner',
  'change_mic_status',
  'start',
  'data',
  'finish',
  'switch',
  'exit',
  'ready',
  'correct',
  'score',
  'skip',
  'continue',
  'restart',
] as const;
export type RoomTopic = (typeof ROOM_TOPICS)[number];

/** Labels for the values of `age`: pupil, student, employee. */
export const AGE_LABEL: Partial<Record<string, string>> = {
  hoc_sinh: 'Học sinh',
  sinh_vien: 'Sinh viên',
  nguoi_di_lam: 'Người đi làm',
};

/** The name that is shown for a learner who has none. */
export const NAMELESS = 'Học viên The Lumora';

/**
 * The notice of a new chat message. The server sends none while the learner is looking at the conversation.
 */
export interface Notice {
  avatar: string;
  nickname: string;
  content: string;
}
