/** A piece of text, or the number of a blank. */
export type Piece = string | number;

/**
 * Splits a sentence into its words, and each word into texts and blanks, in reading order. A word keeps the
 * space after it. Whatever touches a blank is part of the same word, so that no line breaks there.
 */
export function splitBlanks(content: string): Piece[][] {
  let blanks = 0;
  return (content.match(/\S*\s|\S+/g) ?? []).map((word) =>
    word
      .split(/(_)/)
      .filter(Boolean)
      .map((piece) => (piece === '_' ? blanks++ : piece)),
  );
}
