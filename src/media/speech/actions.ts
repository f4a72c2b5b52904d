import type { ApiResponse } from '#/services/http/types';
import { createAction } from '@reduxjs/toolkit';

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

/** Scores a recording: "text-refs" is the text to be said, "audio-file" what was said. */
export const checkSpeak = requestAction<FormData, SpeechCheckResult>('CHECK_SPEAK');
/** Keeps a scored attempt for those who improve the scoring. */
export const reportIpaAction = createAction<{
  data: { text: string; response_speech?: SpeechCheckResult };
}>('REPORT_IPA');

/** The practice with the tutor: what was said in "audio_file", and the tutor's answer to it. */
export const getTextAnswer = requestAction<FormData, ApiResponse<string>>('GET_TEXT_ANSWER');
export const reflexChatAudio = requestAction<FormData, ApiResponse>('REFLEX_CHAT_AUDIO');
