import { withoutTags } from '#/components/markup/parse-markup';
import type { Translation } from '#/components/markup/requests';

/**
 * Decodes characters that the translation service has escaped, such as `%20`. A text with an ordinary
 * percent sign can't be decoded, and is returned as it is.
 */
export function decodePercents(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/**
 * The whole translation as plain text. Puts a space between the sentences, because some services don't.
 * Removes the tags of the original text, because the services leave them in.
 */
export const joinTranslation = ({ sentences = [] }: Translation) =>
  withoutTags(decodePercents(sentences.map(({ trans = '' }) => trans.trim()).join(' ')));
