import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

export interface TranslateRequest {
  text: string;
  categories?: { type: 'LEVEL' | 'STYLE' | 'CONTEXT'; option?: string }[];
}

/**
 * A group of options that shape the translation, such as its style. The server lists level, style and
 * context, in this order.
 */
export interface TranslateCategory {
  name?: string;
  options?: string[];
}

export interface TranslateResult {
  text?: string;
  sentence_id?: Id;
}

export const requestDataTranslate = request('REQUEST_DATA_TRANSLATE', {
  send: () =>
    api.get<{ categories?: TranslateCategory[] } | undefined>('translate/vi_en', device()),
});

export const translateVi = request('TRANSLATE_VI', {
  send: (data: TranslateRequest) =>
    api.post<TranslateResult | undefined>('translate/vi_en', { ...data, ...device() }),
});

/** Fetches the voice of a translation. */
export const audioTranslate = request('AUDIO_TRANSLATE', {
  send: (data: { sentence_id: Id }) =>
    api.get<{ url?: string } | undefined>('translate/audio_en', { ...data, ...device() }),
});
