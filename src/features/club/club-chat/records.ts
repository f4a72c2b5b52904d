import type { Id } from '#/utils/id';

/** Somebody to write with: a row of the messages, or a suggestion. */
export interface ClubConversation {
  /** Absent until the two have written. */
  conversation_id?: Id;
  /** The other one's id in the club. The club's own team has none. */
  club_user_id?: Id;
  type?: 'ADMIN' | 'NORMAL';
  name?: string;
  nickname?: string;
  avatar?: string;
  latest_text?: string;
  latest_text_created_at?: string;
  read?: boolean;
  /** Of whoever is suggested: the code of a group of age. */
  age?: string;
}

/** "online", or when somebody was last seen. */
export type ClubUserStatus = string;

export interface ChatMessage {
  id: Id;
  content?: string;
  /** Who has written it. */
  club_user_id?: Id;
  avatar?: string;
  created_at?: string;
  is_first_message_of_day?: boolean;
  /** It didn't go out. */
  isError?: boolean;
  /** Written here, and not heard back yet: a line may be dead without anybody's knowing. */
  isUnconfirmed?: boolean;
}
