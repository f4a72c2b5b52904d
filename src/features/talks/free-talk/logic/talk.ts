import { settings } from '#/constants/settings';
import type { DueEvent } from '#/hooks/due-event';
import type { AsrResult } from '#/media/speech/types';

import type {
  BadWord,
  ConversationContent,
  ConversationMessage,
  ConversationResult,
  SuggestedWord,
} from '../conversation';

/**
 * A message in the chat. The app adds two types to those of the server: "USER" for the learner's turns, and
 * "CORRECT" for a congratulation.
 */
export interface ChatEntry extends ConversationMessage {
  isShowTranslate?: boolean;
}

export interface Turn {
  message: string;
  message_url?: string;
}

export interface Talk {
  phase:
    | 'botSpeaks'
    | 'learnersTurn'
    | 'recording'
    /** The server is turning the recording into words. */
    | 'transcribing'
    /** The learner's turn has been sent, and the bot's reply hasn't arrived yet. */
    | 'waiting'
    /** All messages are shown, and the card with the video will appear soon. */
    | 'closing'
    | 'finished';
  chat: ChatEntry[];
  /** The messages that the bot is saying, and how many of them the chat already shows. */
  speech: { messages: ChatEntry[]; shown: number };
  /**
   * Goes up with each speech. This restarts the player even if two speeches in a row have the same sounds.
   */
  speechNumber: number;
  hasRecorded: boolean;
  lastHeard?: string;
  /** The learner's latest turn. Each new object is sent to the server. */
  turn?: Turn;
  /** Whether the server has completed the talk. The bot may still be speaking. */
  isEnded: boolean;
  /**
   * Whether the learner's latest turn was a main answer. If it was, the end of the chat doesn't list the
   * mispronounced words.
   */
  isMainAnswer: boolean;
  /** The text of the latest main answer, even if other turns have followed it. */
  mainAnswer?: string;
  badWords: BadWord[];
  suggestion?: SuggestedWord;
  summary?: ConversationResult;
  isVideoShown: boolean;
  due?: DueEvent<TalkEvent>;
}

export type TalkEvent =
  /** The sound of the message at this index of the speech has begun. */
  | { type: 'voice'; index: number }
  /**
   * The bot's speech has ended, or the last of several messages has begun. This event may come twice for one
   * speech.
   */
  | { type: 'speechEnd' }
  | { type: 'recording'; isOn: boolean }
  | { type: 'transcribing'; isOn: boolean }
  | { type: 'heard'; answer: AsrResult }
  | { type: 'reply'; content: ConversationContent }
  | { type: 'noReply' }
  /** The word that the server suggests for practice after the talk. */
  | { type: 'suggestion'; suggestion?: SuggestedWord }
  | { type: 'showVideo' }
  | { type: 'flipTranslation'; index: number }
  | { type: 'saved'; text?: string; isSaved: boolean };

/** How long the learner can read the suggested word before the video pushes it up, in milliseconds. */
const VIDEO_AFTER_WORD = 1500;
/**
 * How long the video waits after the end of the speech, in milliseconds. The player reports that end early,
 * when the bot's last sentence may only just have begun.
 */
const VIDEO_AFTER_SPEECH = 3500;

const CONGRATULATION: ChatEntry = {
  type: 'CORRECT',
  conversation_audio_url: settings.CONGRATULATION_SOUND_URL,
  conversation_language_id: 'en',
  conversation_text: '',
  conversation_status: 'CHAT',
  conversation_text_translated: '',
};

const SILENCE: Talk['speech'] = { messages: [], shown: 0 };

const completes = ({ progress }: ConversationContent) => progress === 100;

/**
 * Whether a reply continues or ends the talk. A reply that does neither counts as a failure, because it
 * leaves the learner nothing to answer.
 */
export const leadsOn = (content: ConversationContent) =>
  !!content.conversation_messages?.length || completes(content);

export const openTalk = (messages: ConversationMessage[]) =>
  speak(
    {
      phase: 'botSpeaks',
      chat: [],
      speech: SILENCE,
      speechNumber: 0,
      hasRecorded: false,
      isEnded: false,
      isMainAnswer: false,
      badWords: [],
      isVideoShown: false,
    },
    messages,
  );

/** Adds messages of the current speech to the chat, until it shows `count` of them. */
function show(talk: Talk, count: number): Talk {
  const { messages, shown } = talk.speech;
  const coming = messages.slice(shown, Math.max(count, 0));
  if (!coming.length) return talk;
  return {
    ...talk,
    chat: [...talk.chat, ...coming.map((message) => ({ ...message, isShowTranslate: false }))],
    speech: { messages, shown: shown + coming.length },
  };
}

function speak(talk: Talk, messages: ChatEntry[]): Talk {
  const speaking: Talk = {
    ...talk,
    phase: 'botSpeaks',
    speech: { messages, shown: 0 },
    speechNumber: talk.speechNumber + 1,
  };
  return messages.length ? show(speaking, 1) : endSpeech(speaking);
}

const videoAfter = (after: number): Talk['due'] => ({ event: { type: 'showVideo' }, after });

function endSpeech(speaking: Talk): Talk {
  const talk = show(speaking, speaking.speech.messages.length);
  if (!talk.isEnded) return { ...talk, phase: 'learnersTurn' };
  // After a main answer, the talk finishes at once: the server is then asked for a word to practise, and the
  // video follows that word.
  if (talk.mainAnswer || !talk.suggestion) return { ...talk, phase: 'finished' };
  return { ...talk, phase: 'closing', due: videoAfter(VIDEO_AFTER_SPEECH) };
}

/** The text of a turn for the server. An answer that repeats the previous one gets a space at its end. */
function messageOf(heard: string, lastHeard?: string) {
  if (!heard.trim()) return '<silent>';
  return heard === lastHeard ? `${heard} ` : heard;
}

function answer(talk: Talk, { audio_url, result }: AsrResult): Talk {
  const heard = result.offline ?? '';
  return {
    ...talk,
    phase: 'waiting',
    chat: [...talk.chat, { type: 'USER', conversation_text: heard }],
    lastHeard: heard,
    turn: { message: messageOf(heard, talk.lastHeard), message_url: audio_url ?? undefined },
  };
}

function takeReply(talk: Talk, content: ConversationContent): Talk {
  const { conversation_messages: messages = [], suggest_improve_word: word } = content;
  const isMainAnswer = !!content.is_main_answer;
  return speak(
    {
      ...talk,
      isEnded: completes(content),
      isMainAnswer,
      mainAnswer: isMainAnswer ? talk.turn?.message : talk.mainAnswer,
      badWords: content.bad_pronounced_words_with_audio_url ?? [],
      suggestion: word?.practice_data ? word : talk.suggestion,
      summary: content.summary_result,
    },
    isMainAnswer && content.show_congratulation ? [CONGRATULATION, ...messages] : messages,
  );
}

/** Whether the record button must be mounted. An unmounted button doesn't report what was heard. */
export const needsMic = ({ phase }: Talk) =>
  phase === 'learnersTurn' || phase === 'recording' || phase === 'transcribing';

/** The reducer of a free talk. The bot and the learner take turns until the server completes the talk. */
export function freeTalk(talk: Talk, event: TalkEvent): Talk {
  const { phase, chat } = talk;
  switch (event.type) {
    case 'voice':
      return show(talk, event.index + 1);
    case 'speechEnd':
      return phase === 'botSpeaks' ? endSpeech(talk) : talk;

    // A recording or its upload may end without a result, for example because the microphone didn't open.
    // The learner can then record again.
    case 'recording':
      if (!event.isOn) return phase === 'recording' ? { ...talk, phase: 'learnersTurn' } : talk;
      if (phase !== 'learnersTurn') return talk;
      return { ...talk, phase: 'recording', speech: SILENCE, hasRecorded: true };
    case 'transcribing':
      if (!event.isOn) return phase === 'transcribing' ? { ...talk, phase: 'learnersTurn' } : talk;
      return needsMic(talk) ? { ...talk, phase: 'transcribing' } : talk;

    case 'heard':
      return needsMic(talk) ? answer(talk, event.answer) : talk;
    case 'reply':
      return phase === 'waiting' ? takeReply(talk, event.content) : talk;
    case 'noReply':
      return phase === 'waiting' ? { ...talk, phase: 'learnersTurn' } : talk;

    case 'suggestion':
      if (!event.suggestion?.practice_data) return talk;
      return { ...talk, suggestion: event.suggestion, due: videoAfter(VIDEO_AFTER_WORD) };
    case 'showVideo':
      return { ...talk, phase: 'finished', isVideoShown: true, due: undefined };

    case 'flipTranslation':
      return {
        ...talk,
        chat: chat.map((entry, index) =>
          index === event.index ? { ...entry, isShowTranslate: !entry.isShowTranslate } : entry,
        ),
      };
    case 'saved':
      return {
        ...talk,
        chat: chat.map((entry) =>
          entry.conversation_text === event.text && entry.is_saved !== undefined
            ? { ...entry, is_saved: event.isSaved }
            : entry,
        ),
      };
  }
}
