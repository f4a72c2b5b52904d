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

/** Where the chats by voice differ in their turn-taking. */
export interface VoiceChatSettings {
  /** After a turn, the learner may speak from the answer's first message on, or from its last. */
  freesMicAt: 'firstMessage' | 'lastMessage';
  /** Milliseconds after which a finish message counts, or once its voice has been heard. */
  finishesAfter: number | 'voice';
  /** When the next hint is asked for. Absent where there are none. */
  nextHint?: 'afterAnyReply' | 'afterAnswer' | 'besideAnswer' | 'atPress';
  /** An answer with status 201 is told by a row, or ends the chat. */
  refusedAnswer: 'row' | 'leave';
  /** Texts don't wait for their voices, and the first voice of an answer is played without a search. */
  isTextFirst?: true;
  /** The second failed turn in a row doesn't bring the chat to its end. */
  forgivesErrors?: true;
  /** Where nothing was heard, the reply's `message` isn't meant for the learner. */
  keepsReasons?: true;
}

type Creator<Data, Reply> = (payload: RequestPayload<Data, AIReply<Reply>>) => UnknownAction;

/** What a chat sends. */
export interface VoiceChatRequests {
  /** With the chat's own data. Absent where the opening has come along. */
  open?: Creator<void, ConversationOpening>;
  upload: Creator<FormData, ChatAudioResult>;
  /** Absent where the learner can only speak. */
  write?: Creator<TypedTurn, ChatAudioResult>;
  answer: Creator<OfMessage, BotAnswer>;
  hint?: Creator<OfMessage, ChatHint>;
}

export interface VoiceChatOptions {
  settings: VoiceChatSettings;
  requests: VoiceChatRequests;
  /** The opening, where the chat needn't ask for it. */
  opening?: ConversationOpening;
  card?: SituationCardData;
  /** What the tutor says when something fails. */
  phrases?: BotErrorResponse;
  /** Goes with every turn, null where the learner has made the situation. */
  topicId?: Id | null;
  /** Go with every turn in place of the topic. */
  turnFields?: Record<string, unknown>;
  /** Stands in the learner's own bubble where nothing was heard. Else the tutor says so. */
  notHeard?: string;
  /** What the tutor says then, where the server gives no reason. */
  silence?: string;
  /** Stands there for a turn that didn't arrive, where the server gives no reason. */
  notSent?: string;
  /** Tells of a turn that didn't arrive. Else the tutor does. */
  onTurnLost?: () => void;
  /** Hints are asked for from the opening on, not only after a turn. */
  isHintedAtOnce?: boolean;
  /** The chat couldn't be opened. */
  onOpeningFailed: () => void;
  /** The server refuses to go on, and says why. */
  onRefused: (message?: string) => void;
}

/** What the tutor's player is to do. */
export interface BotVoice {
  /** Absent while there is nothing to say. It is played as it stands: the file was found there. */
  audio?: string;
  /** Counts the plays: the same file may be heard twice. */
  play: number;
  /** The learner has pressed for it. */
  isReplay?: boolean;
}

/** A chat by voice, as its screen sees it. */
export interface VoiceChat {
  /** Newest first. */
  rows: readonly ChatBubble[];
  conversationId?: Id;
  /** The tutor is at it: the learner neither records nor replays. */
  isBusy: boolean;
  isRecording: boolean;
  /** The tutor has nothing more to say, until the learner's next turn. */
  isSaid: boolean;
  /** A finish message has come: no further turn begins. One that has begun may be ended. */
  isFinished: boolean;
  /** The way to the result comes in, over the record button. */
  isFooterIn: boolean;
  /** False while a turn is being uploaded; null until the first one. */
  isReplyReceived: boolean | null;
  /** Absent while there is no hint to offer. */
  hint?: { text: string; isShown: boolean };
  isHintAwaited: boolean;
  voice: BotVoice;

  /** Asks for the opening. Only the first call counts. */
  open: () => void;
  /** From the record button: a take begins or ends. */
  setRecording: (isOn: boolean) => void;
  /** Sends a finished take. */
  sendTake: (uri: string) => void;
  /** Sends what the learner has typed instead. */
  sendText: (text: string) => void;
  toggleHint: () => void;
  /** A sentence has got into the learner's lesson sets, or out of the last of them. */
  noteSaved: (text: string, isSaved: boolean) => void;
  /** Plays a bubble's voice once more. */
  replay: (audio?: string) => void;
  /** The learner goes on, after a part, with the next one. */
  beginPart: () => void;
  /** From the player: this play has ended, failed or was refused. */
  endVoice: (play: number) => void;
  /** The learner leaves: nothing is to be heard any more, and nothing else comes. */
  silence: () => void;
}
