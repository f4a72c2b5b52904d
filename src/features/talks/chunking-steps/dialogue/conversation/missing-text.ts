import { withoutTags } from '#/components/markup/parse-markup';
import { answerText } from '#/utils/answers';
import { cutOut } from '#/utils/cut-out';
import { spanOf } from '#/utils/span';
import { escapePattern, plainText, wordsSaid } from '#/utils/texts';

import { GAP } from '../../content';

/**
 * Returns the letters of the sentence that the text lacks. This is the fallback if the words around the gap
 * differ from the sentence. Spaces between missing words may get lost.
 */
function walk(sentence: string, text: string) {
  let missing = '';
  let at = 0;
  for (const letter of sentence) {
    if (letter === text[at]) at += 1;
    else missing += letter;
  }
  return missing.trim();
}

/** Leaves out the marks at a text's end. Often, only one of two texts that are compared has them. */
const withoutEnd = (text: string) => text.replace(/[ .,!?"']+$/, '');

function findPart(whole: string, gapped: string) {
  const gap = gapped.indexOf(GAP);
  if (gap >= 0) {
    const before = gapped.slice(0, gap).trimEnd();
    const after = gapped.slice(gap + GAP.length).trim();
    const end = whole.endsWith(after)
      ? whole.length - after.length
      : withoutEnd(whole).lastIndexOf(withoutEnd(after));
    if (whole.startsWith(before) && end >= before.length) {
      return whole.slice(before.length, end).trim();
    }
  }
  return walk(whole, gapped.replace(GAP, ''));
}

/** The gap, whatever spaces the course has put into it. */
const WRITTEN_GAP = new RegExp(GAP.replaceAll(' ', '\\s+'));
const SPAN = /<([^<>]+)>([^<]*)<\/[^>]*>/g;

/** Splits tags at gaps and at line breaks. Neither can be inside a tag, because tags can't be nested. */
const splitTags = (text: string | number) =>
  String(text).replace(SPAN, (_, tag: string, inside: string) =>
    inside
      .split(WRITTEN_GAP)
      .map((part) => part.replace(/.+/g, `<${tag}>$&</${tag}>`))
      .join(GAP),
  );

/**
 * Finds which words of a complete sentence belong in the gap of a text. Returns an empty text if there is
 * nothing to say, for example if only a question mark is missing.
 */
export function findMissingText(sentence: string | number, text: string | number) {
  const whole = withoutTags(splitTags(sentence));
  const missing = findPart(answerText(whole), answerText(withoutTags(splitTags(text))));
  if (!wordsSaid(missing).length) return '';
  // The sentence may have spaces before "?" and "!", which `answerText` leaves out.
  const parts = missing.split(/(?=[?!])/).map(escapePattern);
  const found = new RegExp(parts.join(' ?')).exec(plainText(whole));
  return found ? cutOut(whole, found.index, found.index + found[0].length)[1] : missing;
}

/** Puts words into a text's gap, or at the end of a text without one. The words get a `<gap>` tag. */
export function fillText(text: string | number, words: string) {
  const [before = '', ...after] = splitTags(text).split(WRITTEN_GAP);
  const start = after.length ? before : `${before.trimEnd()} `;
  return `${start}${spanOf('gap', words)}${after.join('')}`;
}
