import type { Id } from '#/utils/id';
import type { ValueOf } from '#/utils/value-of';

/** This app, as the club's service knows it: goes along as `user_from`. */
export const APP = 'KIVO';

/** What somebody is in a room. */
export const ROLE = {
  notSet: 'notSet',
  /** Chooses the activity, and describes first. */
  owner1: 'owner1',
  owner2: 'owner2',
  /** Looks on. */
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

/** The learner as the club knows them. */
export interface DetailUserClub {
  id: Id;
  /** The group of age that partners are looked for in. */
  age?: string;
  favorite_score?: number;
  /** Minutes. */
  speaking_time?: number;
  number_partners?: number;
}

export interface ClubActivityItem {
  activity: ClubActivity;
  title?: string;
  subtitle?: string;
  /** In place of the subtitle where a partner is looked for. */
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
  /** Right answers as the one who guesses. */
  score?: number;
  /** Names this game of theirs to the service; absent before one. */
  turn_play?: Id;
  is_ready?: boolean;
  /** They have invited the other player to a next game. */
  is_continue?: boolean;
  is_turn_off_mic?: boolean;
  /** Hearts that partners have given them. */
  favorite_score?: number;
}

/** A room as its topics tell of it. */
export interface RoomInfo {
  room: string;
  /** Absent until the first player has chosen. */
  activity?: ClubActivity | '';
  users?: ClubRoomUser[];
  /** Present once the game has begun. */
  start_at?: string;
  learn_data?: object[];
  current_learn_index?: number;
  room_status?: ValueOf<typeof STATUS_PLAYING>;
  /** Of the phase that is under way. */
  time_remaining?: number;
}

/** What a room tells of, in the order in which its screen listens. */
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

/** What learners do in life, by the codes of their `age`. */
export const AGE_LABEL: Partial<Record<string, string>> = {
  hoc_sinh: 'Học sinh',
  sinh_vien: 'Sinh viên',
  nguoi_di_lam: 'Người đi làm',
};

/** A learner without a name is called so by the others. */
export const NAMELESS = 'Học viên The Lumora';

/** Word of a message that has come, for a learner who is elsewhere in the club. */
export interface Notice {
  avatar: string;
  nickname: string;
  content: string;
}
