import { withoutTags } from '#/components/markup/parse-markup';
import type { Translation } from '#/components/markup/requests';

/** The service escapes some signs by percents. Where one stands for itself, the text is whole. */
export function decodePercents(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/**
 * Some services leave the blank between two sentences to whoever joins them. The tags of a text come
 * back with it, and would be read as words.
 */
export const joinTranslation = ({ sentences = [] }: Translation) =>
  withoutTags(decodePercents(sentences.map(({ trans = '' }) => trans.trim()).join(' ')));
