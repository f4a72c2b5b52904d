import { settings } from '#/constants/settings';
import { api } from '#/services/http/client';
import type { Failure } from '#/services/http/types';
import { request } from '#/store/request';

import { showFailure } from '../toasts/show-failure';

/** The translation service's reply, with one element for each sentence of the text. */
export interface Translation {
  sentences?: { trans?: string; orig?: string }[];
}

/** A failed translation. Only `result` is a message for learners. */
export interface Untranslated extends Failure {
  result?: string;
}

export const showUntranslated = (failure: Untranslated) =>
  showFailure({ ...failure, message: failure.result });

/**
 * Makes a function that translates a text with an outside service. The service's replies have no `status`,
 * so only an empty one counts as a failure.
 */
export const translateBetween =
  (sl: 'en' | 'vi', tl: 'en' | 'vi') =>
  async ({ word }: { word: string }) => {
    const query = { dt: 't', client: 'gtx', sl, tl, dj: 1, q: word };
    const { url, ...reply } = await api.getOutside(settings.TRANSLATE_URL, query);
    const isEmpty = Object.keys(reply).length === 0;
    if (isEmpty) throw { url, result: 'Mình chưa dịch được' } satisfies Untranslated;
    return { url, status: 200, data: reply as Translation };
  };

export const ggTranslate = request('GG_TRANSLATE_TEXT', { send: translateBetween('en', 'vi') });

interface Phrase {
  /** The language to translate into. */
  language: 'en' | 'vi';
  text: string;
}

/**
 * Translates a whole phrase with a second service, which detects the phrase's own language. Returns an empty
 * text if there is no translation.
 */
export async function translatePhrase(phrase: Phrase) {
  const { result = '' } = (await api.getOutside(settings.TRANSLATE_PHRASE_URL, phrase)) as {
    result?: string;
  };
  return result;
}
