import { isSame, type Id } from '#/utils/id';

import type { ChatMessage } from '../records';

export type PageName = 'newest' | 'older';

export interface Conversation {
  /** Absent until the server has confirmed the first message. */
  id?: Id;
  /** It has got its id here, and no page since. */
  isNew?: boolean;
  /** The newest first. */
  messages: readonly ChatMessage[];
  /** How many of them have come since the line was up: a newest page may not hold them yet. */
  fresh: number;
  /** Where the page before begins; absent at the conversation's beginning. */
  cursor?: unknown;
  /** The page that is on its way, or that hasn't come. */
  page?: { name: PageName; hasFailed: boolean };
}

export type ConversationEvent =
  | { type: 'sent' | 'heard'; message: ChatMessage }
  /** The learner's own message has come back. */
  | { type: 'delivered'; id?: Id }
  /** The server names the conversation: after a message of the learner's, or when asked. */
  | { type: 'confirmed' | 'found'; id?: Id }
  | { type: 'reconnected' }
  /** The server knows of no conversation. */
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

/**
 * Of a message that both hold, the server's word counts: it also knows the days. It may have given the
 * first ones names of its own.
 */
function join(messages: readonly ChatMessage[], page: readonly ChatMessage[], isNew = false) {
  const served = [...page];
  const known = messages.map((message) => {
    const place = served.findIndex(
      ({ id, club_user_id, content }) =>
        isSame(id, message.id) ||
        (isNew && isSame(club_user_id, message.club_user_id) && content === message.content),
    );
    return served.splice(place, place < 0 ? 0 : 1)[0] ?? message;
  });
  return [...known, ...served];
}

/** What two people write to each other, as it comes: live, by pages, and from the learner. */
export function converse(state: Conversation, event: ConversationEvent): Conversation {
  const { messages, fresh } = state;
  switch (event.type) {
    case 'sent':
    case 'heard':
      if (messages.some(({ id }) => isSame(id, event.message.id))) return state;
      return { ...state, messages: [event.message, ...messages], fresh: fresh + 1 };
    case 'delivered':
      return {
        ...state,
        messages: messages.map((message) =>
          message.isError && isSame(message.id, event.id)
            ? { ...message, isError: false }
            : message,
        ),
      };
    case 'confirmed':
    case 'found':
      if (state.id !== undefined) return state;
      // A word that nobody here waits for is about the conversation that the learner has left.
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
      // Nobody but this list knows what didn't go out: its writer may want to copy it.
      const kept =
        state.page?.name === 'older'
          ? messages
          : messages.filter(({ isError }, place) => isError || place < fresh);
      return {
        ...state,
        messages: join(kept, event.messages ?? [], state.isNew),
        isNew: false,
        cursor: event.cursor,
        page: undefined,
      };
    }
  }
}
