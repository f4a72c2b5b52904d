import { settings } from '#/constants/settings';
import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';

import type { IpaReport, ReflexAnswer, Transcript } from './actions';

const endPoints = {
  USING_ASR_OFFLINE: '/speech/api/v1/check/asr_en',
  USING_ASR_OFFLINE_VI: '/speech/api/v1/check/asr_vi',
  USING_ASR_OFFLINE_OPEN: '/speech/api/v1/check/kivo-open/asr_en',
  USING_ASR_OFFLINE_VI_OPEN: '/speech/api/v1/check/kivo-open/asr_vi',
  /** These two lie under the address of the scoring. */
  CHECK_SPEAK: '/speech',
  CHECK_SPEAK_OPEN: '/kivo-open/speech',
  REPORT_IPA: '/pronounce',
  GET_TEXT_ANSWER: 'communicate/practice/speak/text_answer',
  REFLEX_CHAT_AUDIO: 'communicate/practice_reflex/chat_audio',
} as const;

const isGuest = () => !GlobalVariable.accessToken;

export const speechEndPoints = {
  requestAsrOffline: (form: FormData) =>
    isGuest()
      ? api.post<Transcript>(endPoints.USING_ASR_OFFLINE_OPEN, form)
      : api.authPostLearn<Transcript>(endPoints.USING_ASR_OFFLINE, form),

  requestAsrOfflineVi: (form: FormData) =>
    isGuest()
      ? api.post<Transcript>(endPoints.USING_ASR_OFFLINE_VI_OPEN, form)
      : api.authPostLearn<Transcript>(endPoints.USING_ASR_OFFLINE_VI, form),

  /** The result comes scrambled. */
  checkSpeak: (form: FormData) =>
    api.post<string>(
      settings.API_PRONOUNCE + (isGuest() ? endPoints.CHECK_SPEAK_OPEN : endPoints.CHECK_SPEAK),
      form,
    ),

  reportIPA: ({ text, response_speech }: IpaReport) =>
    api.post(endPoints.REPORT_IPA, {
      text,
      response_speech: JSON.stringify(response_speech),
      ...guestDevice(),
    }),

  getTextAnswer: (form: FormData) => api.post<string>(endPoints.GET_TEXT_ANSWER, form),
  reflexChatAudio: (form: FormData) => api.post<ReflexAnswer>(endPoints.REFLEX_CHAT_AUDIO, form),
};
