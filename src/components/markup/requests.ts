import { settings } from '#/constants/settings';
import { api } from '#/services/http/client';
import { request } from '#/store/request';

/** One element for each sentence of the text. */
export interface Translation {
  sentences?: { trans?: string; orig?: string }[];
}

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
    return { url, status: isEmpty ? undefined : 200, data: reply as Translation };
  };

export const ggTranslate = request('GG_TRANSLATE_TEXT', { send: translateBetween('en', 'vi') });
