import type { DueEvent } from '#/hooks/due-event';
import type { Failure } from '#/services/http/types';

import type {
  ChatGuideAction,
  ChatGuideAnswer,
  ChatGuideMessage,
  ChatGuideReply,
} from '../messages';

interface ChatRequest {
  /** Absent in the request that opens the chat. */
  answer?: ChatGuideAnswer;
  /** Whether there was no connection when the request was first sent. */
  isSentOffline: boolean;
}

export interface Chat {
  phase:
    /** Waiting for the server's reply. */
    | 'waiting'
    | 'botWrites'
    | 'learnersTurn'
    /** Waiting for the connection. When it is back, the request is sent again. */
    | 'offline'
    /** The chat could not be opened. */
    | 'failed';
  isConnected: boolean;
  /** The first reply. It says who the bot is. */
  conversation?: ChatGuideReply;
  /** Oldest first. New messages are added at the end, because the list uses the indexes as keys. */
  messages: ChatGuideMessage[];
  /** The bot's messages that aren't shown yet. */
  coming: ChatGuideMessage[];
  /** The answers that the learner can give once the bot has written everything. */
  actions: ChatGuideAction[];
  /** The latest request. It is sent whenever this is a new object. */
  request: ChatRequest;
  /** Why the latest answer could not be sent. The learner gets their text back to try again. */
  failure?: Failure;
  due?: DueEvent<ChatEvent>;
}

export type ChatEvent =
  | { type: 'reply'; reply: ChatGuideReply }
  | { type: 'fail'; failure: Failure }
  | { type: 'write' }
  /** `text` is what the chat shows, and `answer` is what the server gets. */
  | { type: 'answer'; text: string; answer: ChatGuideAnswer }
  /** The device has gained or lost its connection. */
  | { type: 'connection'; isConnected: boolean }
  | { type: 'reload' };

/** How long the learner has to read a message before the next one or the answers appear, in milliseconds. */
const READING = 2000;

export const openChat = (): Chat => ({
  phase: 'waiting',
  isConnected: false,
  messages: [],
  coming: [],
  actions: [],
  // The connection hasn't been checked yet. This assumes that there is none, so that a request that fails is
  // sent again when the connection is back.
  request: { isSentOffline: true },
});

function write(chat: Chat, [message, ...coming]: ChatGuideMessage[]): Chat {
  if (!message) return { ...chat, phase: 'learnersTurn', due: undefined };
  return {
    ...chat,
    phase: 'botWrites',
    messages: [...chat.messages, message],
    coming,
    due: { event: { type: 'write' }, after: READING },
  };
}

const sendAgain = (chat: Chat): Chat => ({
  ...chat,
  phase: 'waiting',
  request: { ...chat.request },
});

const isUnreached = ({ problem }: Failure) =>
  problem === 'TIMEOUT_ERROR' || problem === 'NETWORK_ERROR';

function fail(chat: Chat, failure: Failure): Chat {
  const { request, isConnected, messages } = chat;
  const waits = isUnreached(failure) && request.isSentOffline;
  if (!request.answer) return { ...chat, phase: waits ? 'offline' : 'failed' };
  // If the connection is back already, no event would send the answer again, so the learner gets it back.
  if (waits && !isConnected) return { ...chat, phase: 'offline' };
  return { ...chat, phase: 'learnersTurn', messages: messages.slice(0, -1), failure };
}

/** Returns the text that the learner typed if it could not be sent, so that the field shows it again. */
export function draftOf({ failure, request: { answer } }: Chat) {
  const input = failure && answer?.input_data;
  return input && 'text' in input ? input.text : '';
}

/**
 * The reducer for the chat. The bot and the learner take turns until the server only offers buttons to
 * leave.
 */
export function chatGuide(chat: Chat, event: ChatEvent): Chat {
  const { phase } = chat;
  switch (event.type) {
    case 'reply': {
      if (phase !== 'waiting') return chat;
      const { bot_chat_messages = [], user_action_messages: actions = [] } = event.reply;
      const conversation = chat.conversation ?? event.reply;
      return write({ ...chat, conversation, actions, failure: undefined }, bot_chat_messages);
    }
    case 'fail':
      return phase === 'waiting' ? fail(chat, event.failure) : chat;
    case 'write':
      return write(chat, chat.coming);

    case 'answer': {
      if (phase !== 'learnersTurn') return chat;
      const { text, answer } = event;
      return {
        ...chat,
        phase: 'waiting',
        messages: [...chat.messages, { type: 'TEXT', data: { text }, isUser: true }],
        request: { answer, isSentOffline: !chat.isConnected },
      };
    }

    case 'connection': {
      const next = { ...chat, isConnected: event.isConnected };
      return event.isConnected && phase === 'offline' ? sendAgain(next) : next;
    }
    case 'reload':
      return phase === 'offline' || phase === 'failed' ? sendAgain(chat) : chat;
  }
}
