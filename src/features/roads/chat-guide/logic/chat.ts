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
  /** There was no connection when it went out first. */
  isSentOffline: boolean;
}

export interface Chat {
  phase:
    /** For the bot's turn. */
    | 'waiting'
    | 'botWrites'
    | 'learnersTurn'
    /** The request goes out again when the connection comes back. */
    | 'offline'
    /** The chat could not be opened. */
    | 'failed';
  isConnected: boolean;
  /** The opening: who the bot is. */
  conversation?: ChatGuideReply;
  /** Oldest first, so that each keeps its place. */
  messages: ChatGuideMessage[];
  /** What the bot has yet to write. */
  coming: ChatGuideMessage[];
  /** What may be answered once it has written all. */
  actions: ChatGuideAction[];
  /** The latest request: a new value each time it is to be sent. */
  request: ChatRequest;
  /** The latest answer didn't arrive: the learner has it back. */
  failure?: Failure;
  due?: DueEvent<ChatEvent>;
}

export type ChatEvent =
  | { type: 'reply'; reply: ChatGuideReply }
  | { type: 'fail'; failure: Failure }
  | { type: 'write' }
  /** The learner's words, and what they mean to the server. */
  | { type: 'answer'; text: string; answer: ChatGuideAnswer }
  /** The device has been connected, or has lost its connection. */
  | { type: 'connection'; isConnected: boolean }
  | { type: 'reload' };

/** Milliseconds for reading a message before the next one comes, or the answers. */
const READING = 2000;

export const openChat = (): Chat => ({
  phase: 'waiting',
  isConnected: false,
  messages: [],
  coming: [],
  actions: [],
  // Nobody knows yet how the connection is.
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
  // A connection that is back already will not come back again.
  if (waits && !isConnected) return { ...chat, phase: 'offline' };
  return { ...chat, phase: 'learnersTurn', messages: messages.slice(0, -1), failure };
}

/** What the learner had typed before the answer came back. */
export function draftOf({ failure, request: { answer } }: Chat) {
  const input = failure && answer?.input_data;
  return input && 'text' in input ? input.text : '';
}

/** The bot and the learner take turns, until the server offers only ways out. */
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
