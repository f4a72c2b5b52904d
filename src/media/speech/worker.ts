import { call, put } from 'redux-saga/effects';

import { showError } from '#/components/toasts/toast-facade';
import { settings } from '#/constants/settings';
import { isSignedOut } from '#/services/http/session';
import type { ApiResponse, Failure } from '#/services/http/types';
import { answer, every, latest, toFailure, worker, type RequestPayload } from '#/store/requests';
import { unscramble } from '#/utils/decrypt';
import { checkErrorCode, ERROR_CODES, type UnscrambledResult } from '#/utils/reply';

import * as actions from './actions';
import { speechEndPoints } from './endpoints';
import { showSpeakLimit } from './speak-limit';
import type { SpeakLimitReply, SpeechCheckFailure, SpeechCheckResult } from './types';

/** Milliseconds for which a failure is told. */
const TOAST_TIME = 3000;

const isUsedUp = (status: unknown) => Number(status) === ERROR_CODES.CODE_429;

function tellFailure({ status, message, data }: Failure) {
  if (isUsedUp(status)) showSpeakLimit(data as SpeakLimitReply | undefined);
  else showError({ title: message, time: TOAST_TIME });
}

function transcribe(send: (form: FormData) => Promise<ApiResponse<actions.Transcript>>) {
  const handle = answer(send, {
    shape: (v) => v.object({ audio_script: v.optional(v.string()) }),
  });
  return ({ onFail, ...request }: RequestPayload<FormData, actions.Transcript>) =>
    handle({
      ...request,
      onFail(failure) {
        onFail?.(failure);
        // Someone who was signed out meanwhile has been told so.
        if (!isSignedOut(failure)) tellFailure(failure);
      },
    });
}

/** Some read the failure as the record, some look for the record in its `response`. */
const toCheckFailure = ({
  message,
  response,
}: UnscrambledResult<SpeechCheckResult>): SpeechCheckFailure => ({
  message: message ? String(message) : undefined,
  ...response,
  response,
});

/** A failure may hold a scrambled record as well; where it doesn't, it is one without a text. */
function readFailure(error: unknown): SpeechCheckFailure {
  try {
    return toCheckFailure(checkErrorCode<SpeechCheckResult>(toFailure(error), true));
  } catch {
    return {};
  }
}

function* checkSpeech({
  data,
  onSuccess,
  onFail,
}: RequestPayload<FormData, SpeechCheckResult>): Generator<unknown, void, never> {
  let reply: ApiResponse<string>;
  let checked: UnscrambledResult<SpeechCheckResult>;
  try {
    reply = yield call(speechEndPoints.checkSpeak, data as FormData) as never;
    checked = checkErrorCode<SpeechCheckResult>(reply, true);
  } catch (error) {
    const failure = readFailure(error);
    onFail?.(failure);
    if (!isSignedOut(toFailure(error))) tellFailure(failure.response ?? {});
    return;
  }

  const { response } = checked;
  const text = response?.text_refs ?? '';
  const response_speech = response && unscramble(settings.KEY_XOR_ENCODE, reply.data);
  yield put(actions.reportIpaAction({ data: { text, response_speech } }));

  if (response && !isUsedUp(response.status)) {
    onSuccess?.(response);
  } else {
    onFail?.(toCheckFailure(checked));
    if (response) showSpeakLimit(response.data);
  }
}

/** Hands the reply on as it came: whoever asked judges its status. Only an empty one is a failure. */
const handOn = <Data>(send: (form: FormData) => Promise<ApiResponse<Data>>) =>
  function* handle({
    data,
    onSuccess,
    onFail,
  }: RequestPayload<FormData, ApiResponse<Data>>): Generator<unknown, void, never> {
    try {
      const reply: ApiResponse<Data> = yield call(send, data as FormData) as never;
      const isEmpty = Object.keys(reply).every((name) => name === 'url');
      if (isEmpty) onFail?.(reply);
      else onSuccess?.(reply);
    } catch (error) {
      onFail?.(toFailure(error));
    }
  };

/** What becomes of a recording. */
export const speechSaga = worker(
  latest(actions.speechToText, transcribe(speechEndPoints.requestAsrOffline)),
  latest(actions.speechToTextVi, transcribe(speechEndPoints.requestAsrOfflineVi)),
  latest(actions.checkSpeak, checkSpeech),
  every(actions.reportIpaAction, answer(speechEndPoints.reportIPA)),
  latest(actions.getTextAnswer, handOn(speechEndPoints.getTextAnswer)),
  latest(actions.reflexChatAudio, handOn(speechEndPoints.reflexChatAudio)),
);
