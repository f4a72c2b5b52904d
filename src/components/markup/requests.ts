import { settings } from '#/constants/settings';
import { api } from '#/services/http/client';
import type { Failure } from '#/services/http/types';
import { request } from '#/store/request';

import { showFailure } from '../toasts/show-failure';

/** One element for each sentence of the text. */
export interface Translation {
  sentences?: { trans?: string; orig?: string }[];
}

/** Of what a failed translation brings, this alone is meant for learners. */
export interface Untranslated extends Failure {
  result?: string;
}

export const showUntranslated = (failure: Untranslated) =>
  showFailure({ ...failure, message: failure.result });

/**
 * From one language into another, by an outside service. Its replies have no status of their own;
 * only an empty one is a failure.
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
  /** The one to translate into. */
  language: 'en' | 'vi';
  text: string;
}

/** A whole phrase, by a second service, which finds out its language itself. Empty where it can't. */
export async function translatePhrase(phrase: Phrase) {
  const { result = '' } = (await api.getOutside(settings.TRANSLATE_PHRASE_URL, phrase)) as {
    result?: string;
  };
  return result;
}
