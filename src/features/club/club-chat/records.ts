import type { Id } from '#/utils/id';

/** A conversation in the learner's list, or a person to get to know. */
export interface ClubConversation {
  /** Absent until one of the two has written to the other. */
  conversation_id?: Id;
  /** The other person's id in the club. Absent for the club's own team. */
  club_user_id?: Id;
  type?: 'ADMIN' | 'NORMAL';
  name?: string;
  nickname?: string;
  avatar?: string;
  latest_text?: string;
  latest_text_created_at?: string;
  read?: boolean;
  /** The age group of a suggested person, a key of `AGE_LABEL`. */
  age?: string;
}

/** "online", or the time when the person was last online. */
export type ClubUserStatus = string;

export interface ChatMessage {
  id: Id;
  content?: string;
  /** The sender's id in the club. */
  club_user_id?: Id;
  avatar?: string;
  created_at?: string;
  is_first_message_of_day?: boolean;
  /** Whether the message couldn't be sent. */
  isError?: boolean;
  /**
   * Whether the learner's message has yet to come back from the server. It may be lost, because a connection
   * can die unnoticed.
   */
  isUnconfirmed?: boolean;
}
