import { translatePhrase } from '#/components/markup/requests';
import { settings } from '#/constants/settings';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

import type { LongSentenceResult } from './records';

export const getLongSentence = request('GET_LONG_SENTENCE', {
  send: (data: { lesson_detail_id?: Id }) =>
    api.get<LongSentenceResult>('communicate/practice/speak/long_sentence', data),
  shape: (v) => v.object({ separated_sentences: v.optional(v.array(v.string())) }),
});

/** Into English, from whichever language it is in. */
async function translate({ text }: { text: string }) {
  const result = await translatePhrase({ language: 'en', text });
  if (!result) throw {};
  return { url: settings.TRANSLATE_PHRASE_URL, status: 200, data: result };
}

export const translatePhraseDictionary = request('TRANSLATE_PHRASE_DICTIONARY', {
  send: translate,
});
