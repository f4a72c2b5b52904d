import { withoutTags } from '#/components/markup/parse-markup';
import { plainText, wordsSaid } from '#/utils/texts';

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

function findPart(whole: string, gapped: string) {
  const gap = gapped.indexOf(GAP);
  if (gap >= 0) {
    const before = gapped.slice(0, gap).trimEnd();
    const after = gapped.slice(gap + GAP.length).trim();
    const end = whole.lastIndexOf(after);
    if (whole.startsWith(before) && end >= before.length) {
      return whole.slice(before.length, end).trim();
    }
  }
  return walk(whole, gapped.replace(GAP, ''));
}

/**
 * Finds which words of a complete sentence belong in the gap of a text. Returns an empty text if there is
 * nothing to say, for example if only a question mark is missing.
 */
export function findMissingText(sentence: string, text: string) {
  const missing = findPart(plainText(withoutTags(sentence)), plainText(withoutTags(text)));
  return wordsSaid(missing).length ? missing : '';
}

const SPAN_AROUND_GAP = new RegExp(`<([^<>]+)>([^<]*)${GAP}([^<]*)</[^>]*>`);

/**
 * Puts words into a text's gap, or at the end of a text without one. The words get a `<gap>` tag. Tags can't
 * be nested, so a tag around the gap is split in two.
 */
export function fillText(text: string, words: string) {
  const plain = plainText(text);
  const [before, ...after] = plain.includes(GAP)
    ? plain.replace(SPAN_AROUND_GAP, `<$1>$2</$1>${GAP}<$1>$3</$1>`).split(GAP)
    : [`${plain} `];
  return `${before}<gap>${words}</gap>${after.join('')}`;
}
