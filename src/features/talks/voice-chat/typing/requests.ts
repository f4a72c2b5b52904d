import { translateBetween } from '#/components/markup/requests';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/** Translates Vietnamese into English with an external service. */
export const translateTextToEn = request('GG_TRANSLATE_TEXT_TO_EN', {
  send: translateBetween('vi', 'en'),
});

/** Requests a recording of an English sentence. The reply's `data` is the recording's address. */
export const getSentenceAudioEn = request('SENTENCE_AUDIO_EN', {
  send: (data: { sentence: string; conversation_id?: Id; feature?: string }) =>
    api.authPostLearn<string | undefined>('/kivo/api/v1/personal/sentence_audio_en', data),
  give: (reply) => reply,
});
