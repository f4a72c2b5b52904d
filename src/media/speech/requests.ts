import { showError } from '#/components/toasts/toast-facade';
import { settings } from '#/constants/settings';
import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { isSignedOut } from '#/services/http/session';
import type { ApiResponse, Failure } from '#/services/http/types';
import { answer, isSuccess, toFailure, type RequestPayload } from '#/store/answer';
import { request } from '#/store/request';
import { store } from '#/store/store';
import { hasLeft } from '#/store/use-request';
import { unscramble } from '#/utils/decrypt';
import { checkErrorCode, ERROR_CODES, type UnscrambledResult } from '#/utils/reply';

import { noteTake } from '../microphone/unheard';
import { showSpeakLimit } from './speak-limit';
import type { SpeakLimitReply, SpeechCheckFailure, SpeechCheckResult } from './types';

/** How long an error is shown, in milliseconds. */
const TOAST_TIME = 3000;

const isUsedUp = (status: unknown) => Number(status) === ERROR_CODES.CODE_429;

/**
 * Reports a failure to `onFail`, and then shows `told`, if any, to the learner. Nothing is shown if the
 * learner had already left the screen before `onFail` was called.
 */
function fail(asked: RequestPayload<FormData, never>, failure: Failure, told?: Failure) {
  noteTake(false);
  const isAwaited = !hasLeft(asked);
  asked.onFail?.(failure);
  if (!told || !isAwaited) return;
  if (isUsedUp(told.status)) showSpeakLimit(told.data as SpeakLimitReply | undefined);
  else showError({ title: told.message, time: TOAST_TIME });
}

interface Transcript {
  audio_url: string;
  audio_script: string;
}

function transcribe(language: 'en' | 'vi') {
  const send = (form: FormData) =>
    GlobalVariable.accessToken
      ? api.authPostLearn<Transcript>(`/speech/api/v1/check/asr_${language}`, form)
      : api.post<Transcript>(`/speech/api/v1/check/kivo-open/asr_${language}`, form);
  const handle = answer(send, {
    shape: (v) => v.object({ audio_script: v.optional(v.string()) }),
    // The server may leave the text out when it heard nothing.
    give: ({ data }) => ({ ...data, audio_script: data.audio_script ?? '' }),
  });
  return (asked: RequestPayload<FormData, Transcript>) =>
    handle({
      ...asked,
      onSuccess(transcript) {
        noteTake(!!transcript.audio_script.trim());
        asked.onSuccess?.(transcript);
      },
      // A learner who was signed out meanwhile has already been told so.
      onFail: (failure) => fail(asked, failure, isSignedOut(failure) ? undefined : failure),
    });
}

/** Transcribe a recording in English or in Vietnamese. The form contains it as "audio-file". */
export const speechToText = request('SPEECH_TO_TEXT', { run: transcribe('en') });
export const speechToTextVi = request('SPEECH_TO_TEXT_VI', { run: transcribe('vi') });

interface IpaReport {
  text: string;
  /** The server's unscrambled record, including its nulls. */
  response_speech: unknown;
}

/** Reports what the scoring has answered, with or without a score. The server keeps the learner's scores. */
const reportIpaAction = request('REPORT_IPA', {
  send: ({ text, response_speech }: IpaReport) =>
    api.post('/pronounce', {
      text,
      response_speech: JSON.stringify(response_speech),
      ...guestDevice(),
    }),
  replaces: 'none',
});

/** Sends a recording to be scored. The result comes scrambled. */
export const sendCheck = (form: FormData) =>
  api.post<string>(
    `${settings.API_PRONOUNCE}${GlobalVariable.accessToken ? '' : '/kivo-open'}/speech`,
    form,
  );

/**
 * Makes the failure that callers get. It contains the server's record twice: some callers read the record's
 * fields directly, others read them from `response`.
 */
const toCheckFailure = ({
  message,
  response,
}: UnscrambledResult<SpeechCheckResult>): SpeechCheckFailure => ({
  message: message ? String(message) : undefined,
  ...response,
  response,
});

/** Reads the scrambled record that an error reply may contain. Without one, the failure is empty. */
function readFailure(error: unknown): SpeechCheckFailure {
  try {
    return toCheckFailure(checkErrorCode<SpeechCheckResult>(toFailure(error), true));
  } catch {
    return {};
  }
}

/**
 * Scores a recording. The form contains the text to be said as "text-refs", and the recording as
 * "audio-file". `onFail` gets a `SpeechCheckFailure`.
 */
export const checkSpeak = request('CHECK_SPEAK', {
  async run(asked: RequestPayload<FormData, SpeechCheckResult>) {
    let reply: ApiResponse<string>;
    let checked: UnscrambledResult<SpeechCheckResult>;
    try {
      reply = await sendCheck(asked.data as FormData);
      checked = checkErrorCode<SpeechCheckResult>(reply, true);
    } catch (error) {
      const failure = readFailure(error);
      const told = isSignedOut(toFailure(error)) ? undefined : (failure.response ?? {});
      return () => fail(asked, failure, told);
    }
    return () => {
      const { response } = checked;
      const text = response.text_refs ?? '';
      const response_speech = unscramble(settings.KEY_XOR_ENCODE, reply.data);
      store.dispatch(reportIpaAction({ data: { text, response_speech } }));

      if (isUsedUp(response.status)) {
        fail(asked, toCheckFailure(checked), response);
      } else {
        noteTake(!!(response.result ?? response.words)?.length);
        asked.onSuccess?.(response);
      }
    };
  },
});

/**
 * Makes a function that sends the learner's answer to the tutor. `wordsIn` finds the words that were heard in
 * the reply's data. An empty reply counts as a failure.
 */
const answerTo =
  <Data>(path: string, wordsIn: (data?: Data) => string | undefined) =>
  async (form: FormData) => {
    let isHeard = false;
    try {
      const reply = await api.post<Data>(path, form);
      if (Object.keys(reply).every((name) => name === 'url')) throw reply;
      isHeard = isSuccess(reply) && !!wordsIn(reply.data)?.trim();
      return reply;
    } finally {
      noteTake(isHeard);
    }
  };

/** Passes the server's reply on unchanged, because the screen judges its status itself. */
const asItCame = <Data>(send: (form: FormData) => Promise<ApiResponse<Data>>) => ({
  send,
  isJudgedByScreen: true,
  give: (reply: ApiResponse<Data>) => reply,
});

/** Transcribes the learner's answer to the tutor. The form contains the recording as "audio_file". */
export const transcribeAnswer = answerTo<string>(
  'communicate/practice/speak/text_answer',
  (words) => words,
);
export const getTextAnswer = request('GET_TEXT_ANSWER', asItCame(transcribeAnswer));

export interface ReflexAnswer {
  /** The words that were heard. */
  content: string;
  user_message_id: number;
  /** The id with which the tutor's answers are fetched. */
  group_bot_message_id: number;
}

/**
 * Sends a spoken turn in a conversation with the tutor. The form contains the recording as "audio_file", and
 * a JSON text with `conversation_id` and `app_v` as "conversation_message".
 */
export const reflexChatAudio = request(
  'REFLEX_CHAT_AUDIO',
  asItCame(
    answerTo<ReflexAnswer>('communicate/practice_reflex/chat_audio', (turn) => turn?.content),
  ),
);
