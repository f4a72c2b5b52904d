import type { UnknownAction } from '@reduxjs/toolkit';

import type { RequestPayload } from '#/store/answer';
import type { Id } from '#/utils/id';

import type { AIReply } from './ai-request';
import type { ChatBubble, SituationCardData } from './chat-bubble';
import type {
  BotAnswer,
  BotErrorResponse,
  ChatAudioResult,
  ChatHint,
  ConversationOpening,
  OfMessage,
  TypedTurn,
} from './records';

/** How the tutor and the learner take turns, which differs between the chats by voice. */
export interface VoiceChatSettings {
  /** Whether the learner may speak from the first message of an answer on, or only from the last one. */
  freesMicAt: 'firstMessage' | 'lastMessage';
  /**
   * When the footer may come in at the end of the chat: this many milliseconds after the finish message, or
   * when that message's voice has ended.
   */
  finishesAfter: number | 'voice';
  /**
   * When the next hint is requested: after any reply to a turn, only after an answer, together with the
   * answer, or when the learner presses for it. Absent if there are no hints.
   */
  nextHint?: 'afterAnyReply' | 'afterAnswer' | 'besideAnswer' | 'atPress';
  /**
   * What happens when the server refuses to continue the chat (status 201): the tutor says that something
   * has failed, or the chat closes.
   */
  refusedAnswer: 'row' | 'leave';
  /**
   * Shows texts before their voices are found, and plays the first voice of an answer without searching for
   * it.
   */
  isTextFirst?: true;
  /** Lets the chat continue after the second failure in a row, which otherwise ends it. */
  forgivesErrors?: true;
  /**
   * Hides the reply's own `message` if nothing was understood, because it isn't meant for the learner. A
   * `message` in the reply's `data` is still shown, and so is the reason of a refusal.
   */
  keepsReasons?: true;
}

type Creator<Data, Reply> = (payload: RequestPayload<Data, AIReply<Reply>>) => UnknownAction;

export interface VoiceChatRequests {
  /** Requests the opening. Absent if the option `opening` contains it. */
  open?: Creator<void, ConversationOpening>;
  upload: Creator<FormData, ChatAudioResult>;
  /** Sends a typed turn. Absent if the learner can only speak. */
  write?: Creator<TypedTurn, ChatAudioResult>;
  answer: Creator<OfMessage, BotAnswer>;
  hint?: Creator<OfMessage, ChatHint>;
}

export interface VoiceChatOptions {
  settings: VoiceChatSettings;
  requests: VoiceChatRequests;
  /** The opening, if the chat needn't request it. */
  opening?: ConversationOpening;
  card?: SituationCardData;
  /** What the tutor says when something fails. */
  phrases?: BotErrorResponse;
  /** Sent with every spoken turn. Null if the learner has made up the situation. */
  topicId?: Id | null;
  /** Sent with every spoken turn instead of the topic's id. */
  turnFields?: Record<string, unknown>;
  /**
   * Shown in the learner's own bubble if nothing was understood and the reply's `data` gives no reason.
   * Without this text, the tutor says so instead.
   */
  notHeard?: string;
  /** What the tutor says if nothing was understood and the server gives no reason. */
  silence?: string;
  /** Shown in the learner's own bubble if a turn couldn't be sent and the server gives no reason. */
  notSent?: string;
  /** Tells the learner that a turn couldn't be sent. Without this callback, the tutor says so. */
  onTurnLost?: () => void;
  /** Offers hints from the opening on, not only after the first turn. */
  isHintedAtOnce?: boolean;
  /** Called when the chat couldn't be opened. */
  onOpeningFailed: () => void;
  /** Called with the server's reason if it refuses to open or continue the chat. */
  onRefused: (message?: string) => void;
}

/** What the tutor's player has to play. */
export interface BotVoice {
  /**
   * The voice's address, or undefined to be silent. Use it unchanged: for an address without its parameters,
   * a "not found" may be cached.
   */
  audio?: string;
  /** The number of plays. It changes even if the same file is played again. */
  play: number;
  /** Set if the learner has pressed to hear a message again. */
  isReplay?: boolean;
}

/** What `useVoiceChat` returns to the chat's screen. */
export interface VoiceChat {
  /** Newest first. */
  rows: readonly ChatBubble[];
  conversationId?: Id;
  /** Set while the tutor is answering, and the learner can neither record nor replay. */
  isBusy: boolean;
  isRecording: boolean;
  /** Set when the tutor has nothing more to say until the learner's next turn. */
  isSaid: boolean;
  /**
   * Set once the tutor has ended the chat with a finish message, so that the learner can't begin another
   * turn. A take that has already begun can still be finished.
   */
  isFinished: boolean;
  /** Whether the footer with the way on is shown, over the record button. */
  isFooterIn: boolean;
  /** Null before the first turn, false while a turn is being uploaded, and true afterwards. */
  isReplyReceived: boolean | null;
  /** Absent while there is no hint to offer. */
  hint?: { text: string; isShown: boolean };
  isHintAwaited: boolean;
  voice: BotVoice;

  /** Starts the chat. Only the first call counts. */
  open: () => void;
  /** Has to be called when a take begins or ends. */
  setRecording: (isOn: boolean) => void;
  sendTake: (uri: string) => void;
  sendText: (text: string) => void;
  toggleHint: () => void;
  /**
   * Has to be called when a sentence has been added to a lesson set, or removed from the last set that
   * contained it.
   */
  noteSaved: (text: string, isSaved: boolean) => void;
  /** Plays a message's voice again. */
  replay: (audio?: string) => void;
  /** Begins the next part of a test. */
  beginPart: () => void;
  /** Has to be called when a voice has ended or couldn't be played, with the `play` of that voice. */
  endVoice: (play: number) => void;
  /** Ends the chat when the learner leaves it. The tutor falls silent, and late replies are ignored. */
  silence: () => void;
}
