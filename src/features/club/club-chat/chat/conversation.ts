import { isSame, type Id } from '#/utils/id';
import { readTime } from '#/utils/times';

import type { ChatMessage } from '../records';

export type PageName = 'newest' | 'older';

export interface Conversation {
  /** Absent until the first message, from either person, has reached the server. */
  id?: Id;
  /** Whether the conversation has only just got its id, and no page has loaded since. */
  isNew?: boolean;
  /** The newest first. */
  messages: readonly ChatMessage[];
  /**
   * How many messages were sent or received since the conversation was opened, or since the last reconnect.
   * The newest page may not contain them yet.
   */
  fresh: number;
  /** Where the next older page begins. Absent if there is none. */
  cursor?: unknown;
  /** The page that is loading, or that couldn't be loaded. */
  page?: { name: PageName; hasFailed: boolean };
}

export type ConversationEvent =
  | { type: 'sent' | 'heard'; message: ChatMessage }
  /** The server has sent the learner's own message back, so it has arrived. */
  | { type: 'delivered'; id?: Id }
  /**
   * The server has sent the conversation's id: `confirmed` in answer to the learner's first message, `found`
   * in answer to a search for the conversation.
   */
  | { type: 'confirmed' | 'found'; id?: Id }
  | { type: 'reconnected' }
  /** The server knows of no conversation with this person. */
  | { type: 'missed' }
  | { type: 'asked'; name: PageName }
  | { type: 'failed' }
  | { type: 'answered'; messages?: readonly ChatMessage[]; cursor?: unknown };

export const openConversation = (id?: Id): Conversation => ({
  id,
  messages: [],
  fresh: 0,
  page: id === undefined ? undefined : { name: 'newest', hasFailed: false },
});

const find = (messages: readonly ChatMessage[], id: Id) =>
  messages.find((message) => isSame(message.id, id));

const timeOf = ({ created_at = '' }: ChatMessage) => readTime(created_at).getTime();

/**
 * Adds a page of older messages, in the server's order. Messages at the end that couldn't be sent may be
 * older than some of the page, so they are sorted in by their times.
 */
function addOlder(messages: readonly ChatMessage[], page: readonly ChatMessage[]) {
  const others = messages.filter(({ id }) => !find(page, id));
  const end = others.findLastIndex(({ isError }) => !isError) + 1;
  const older = [...page];
  let place = 0;
  for (const unsent of others.slice(end)) {
    while (place < older.length && timeOf(older[place]!) > timeOf(unsent)) place++;
    older.splice(place++, 0, unsent);
  }
  return [...others.slice(0, end), ...older];
}

/**
 * Replaces the messages with the newest page, but keeps those that are too new for this page. It also keeps
 * those that never reached the server, because the learner may want to copy them.
 */
function renew({ messages, fresh, isNew }: Conversation, page: readonly ChatMessage[]) {
  const list = [...page];
  const strangers = page.filter(({ id }) => !find(messages, id));

  /**
   * Whether the page contains the message under a new id from the server. Each message of the page matches
   * only once.
   */
  function isRenamed({ club_user_id, content }: ChatMessage) {
    const place = strangers.findIndex(
      (each) => isSame(each.club_user_id, club_user_id) && each.content === content,
    );
    return place >= 0 && strangers.splice(place, 1).length > 0;
  }

  for (let place = messages.length - 1; place >= 0; place--) {
    const message = messages[place]!;
    const isFresh = place < fresh;
    const isUnsent = !isFresh && (message.isError || message.isUnconfirmed);
    if (find(page, message.id) || !(isFresh || isUnsent)) continue;
    if ((isNew || isUnsent) && isRenamed(message)) continue;

    const isOlder = (other: ChatMessage) => {
      const known = messages.findIndex(({ id }) => isSame(id, other.id));
      return known < 0 ? isFresh || timeOf(other) < timeOf(message) : known > place;
    };
    const next = list.findIndex(isOlder);
    list.splice(
      next < 0 ? list.length : next,
      0,
      isUnsent ? { ...message, isError: true } : message,
    );
  }
  return list;
}

/**
 * Updates a conversation after an event, such as a page that has loaded, a live message, or one from the
 * learner.
 */
export function converse(state: Conversation, event: ConversationEvent): Conversation {
  const { messages, fresh } = state;
  switch (event.type) {
    case 'sent':
    case 'heard': {
      if (find(messages, event.message.id)) return state;
      const message = { ...event.message, isUnconfirmed: event.type === 'sent' };
      return { ...state, messages: [message, ...messages], fresh: fresh + 1 };
    }
    case 'delivered':
      return {
        ...state,
        messages: messages.map((message) =>
          message.isUnconfirmed && isSame(message.id, event.id)
            ? { ...message, isError: false, isUnconfirmed: false }
            : message,
        ),
      };
    case 'confirmed':
    case 'found':
      if (state.id !== undefined) return state;
      // If nothing has been written here, the confirmation is about the conversation that was open before.
      if (event.type === 'confirmed' && !messages.length) return state;
      return { ...state, id: event.id, isNew: true };
    case 'reconnected':
      return { ...state, fresh: 0 };
    case 'missed':
      if (state.id !== undefined) return state;
      return {
        ...state,
        messages: messages.map((message, place) =>
          place < fresh ? message : { ...message, isError: true },
        ),
      };
    case 'asked':
      return { ...state, page: { name: event.name, hasFailed: false } };
    case 'failed':
      return { ...state, page: state.page && { ...state.page, hasFailed: true } };
    case 'answered': {
      const page = event.messages ?? [];
      return {
        ...state,
        messages: state.page?.name === 'older' ? addOlder(messages, page) : renew(state, page),
        isNew: false,
        cursor: event.cursor,
        page: undefined,
      };
    }
  }
}
