import type { TranslateRequest } from '../../../../src/features/gym/translator/requests';
import type { Call } from '../../../core/call';
import { Refusal } from '../../../core/refusal';
import { outside, type Routes } from '../../../core/routes';
import { voiceOf } from '../../../course/media-for';
import { CATEGORIES, translations } from '../../../course/translator';
import { toEnglish } from './into-english';
import { translatePieces, translateText, typedInEnglish } from './translate';

declare module '../../../core/learner' {
  interface Learner {
    /** The translator's latest result, for which the learner can request a voice. */
    translated?: { id: number; text: string; vietnamese?: string };
  }
}

const worded = new Map(Object.values(translations).map((wordings) => [wordings.simple, wordings]));

/**
 * Translates a text. If the course has several wordings for it, the learner's options decide between them.
 */
function wordingOf(text: string, categories: TranslateRequest['categories'] = []) {
  const english = toEnglish(text);
  const wordings = worded.get(english ?? '');
  if (!wordings) return english;
  const isSpecial = (type: keyof typeof CATEGORIES) =>
    categories.some((each) => each.type === type && each.option === CATEGORIES[type].options[1]);
  if (isSpecial('STYLE') || isSpecial('CONTEXT')) return wordings.formal;
  return isSpecial('LEVEL') ? wordings.advanced : wordings.simple;
}

export const notTranslated = () =>
  new Refusal(404, 'Mình chưa dịch được câu này. Bạn thử viết cách khác nhé!');

function translate({ learner, body }: Call) {
  const { text = '', categories } = body as Partial<TranslateRequest>;
  const english = wordingOf(text, categories);
  if (!english) throw notTranslated();
  const id = (learner.translated?.id ?? 0) + 1;
  learner.translated = { id, text: english, vietnamese: text.trim() };
  return { text: english, sentence_id: id };
}

function readAloud(call: Call) {
  const { translated } = call.learner;
  const isLatest = translated?.id === Number(call.query.sentence_id);
  const url = isLatest && voiceOf(call, translated.text);
  if (!url) throw new Refusal(404, 'Câu này chưa có giọng đọc.');
  return { url };
}

export const translator: Routes = {
  'GET /kivo/api/v1/translate/vi_en': () => ({ categories: Object.values(CATEGORIES) }),
  'POST /kivo/api/v1/translate/vi_en': translate,
  'GET /kivo/api/v1/translate/audio_en': readAloud,

  // `language` is the language to translate into.
  'GET /translate/phrase': outside(({ query: { text = '', language } }) => ({
    result: (language === 'en' ? typedInEnglish(text) : translateText(text, 'en')) ?? '',
  })),

  'GET /translate': outside(({ query: { q = '', sl } }) => {
    const sentences = translatePieces(q, sl);
    return sentences ? { sentences } : {};
  }),
};
