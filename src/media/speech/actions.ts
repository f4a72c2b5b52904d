import type { ApiResponse } from '#/services/http/types';
import { requestAction } from '#/store/requests';

import type { SpeechCheckResult } from './types';

/** What a recording says, in the words of the server. */
export interface Transcript {
  audio_url: string;
  audio_script: string;
}

/** English, and Vietnamese. The form holds the recording as "audio-file". */
export const speechToText = requestAction<FormData, Transcript>('SPEECH_TO_TEXT');
export const speechToTextVi = requestAction<FormData, Transcript>('SPEECH_TO_TEXT_VI');

/**
 * Scores a recording: "text-refs" is the text to be said, "audio-file" what was said. What `onFail`
 * gets is a `SpeechCheckFailure`.
 */
export const checkSpeak = requestAction<FormData, SpeechCheckResult>('CHECK_SPEAK');

export interface IpaReport {
  text: string;
  /** Absent where the reply held no result. */
  /** The check's record as it came, nulls included. */
  response_speech?: unknown;
}

/** Keeps a scored attempt for those who improve the scoring. */
export const reportIpaAction = requestAction<IpaReport>('REPORT_IPA');

/** The words of an answer in the practice with the tutor. The form holds it as "audio_file". */
export const getTextAnswer = requestAction<FormData, ApiResponse<string>>('GET_TEXT_ANSWER');

export interface ReflexAnswer {
  /** The words that were heard. */
  content: string;
  user_message_id: number;
  /** With this the tutor's answers are fetched. */
  group_bot_message_id: number;
}

/**
 * A spoken turn in a conversation with the tutor: the recording as "audio_file", and as
 * "conversation_message" the JSON text of `conversation_id` and `app_v`.
 */
export const reflexChatAudio = requestAction<FormData, ApiResponse<ReflexAnswer>>(
  'REFLEX_CHAT_AUDIO',
);
