import { plainPiece } from './texts';

/**
 * Cuts a part out of a text. Returns what is before it, the part, and what is after it, all as they came.
 * `start` and `end` are the part's place in the text's plain form, which may be longer or shorter: "…" is
 * three dots there. `toForm` makes another form than the plain text.
 */
export function cutOut(given: string | number, start: number, end: number, toForm = plainPiece) {
  const text = String(given);
  const lengthUntil = (at: number) => toForm(text.slice(0, at)).trimStart().length;

  let from = 0;
  while (from < text.length && lengthUntil(from + 1) <= start) from += 1;
  let to = from;
  while (to < text.length && lengthUntil(to) < end) to += 1;
  // An accent may be a character of its own, which stays with its letter.
  while (/^\p{M}/u.test(text.slice(to))) to += 1;
  return [text.slice(0, from), text.slice(from, to), text.slice(to)] as const;
}
