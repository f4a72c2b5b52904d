/** A piece of a text. `tag` is the name in its opening tag, and absent if the piece has none. */
export interface MarkupPiece {
  text: string;
  tag?: string;
}

/**
 * Reads the span, such as "<b>my parent</b>", that begins with the "<" at `start`. Also returns where the
 * text continues after the span. Returns undefined if the span isn't complete.
 */
function readSpan(markup: string, start: number) {
  const nameEnd = markup.indexOf('>', start);
  const textEnd = markup.indexOf('</', nameEnd);
  const end = markup.indexOf('>', textEnd);
  if (nameEnd < 0 || textEnd < 0 || end < 0) return undefined;
  // A span can't contain a line break.
  if (/[\n\r\u2028\u2029]/.test(markup.slice(start, end))) return undefined;
  return {
    piece: { text: markup.slice(nameEnd + 1, textEnd), tag: markup.slice(start + 1, nameEnd) },
    end: end + 1,
  };
}

/**
 * Splits a text with tags, such as "I admire <b>my parent</b>.", into pieces. Any closing tag closes the
 * open one. Spans don't nest, and a tag without a complete span stays as typed. A lone "<" also counts as an
 * opening tag, so the words up to the next ">" become its name and aren't shown.
 */
export function parseMarkup(given: string): MarkupPiece[] {
  // The server may send a text that consists of digits as a number.
  const markup = String(given);
  const pieces: MarkupPiece[] = [];
  let plainFrom = 0;
  let at = markup.indexOf('<');
  while (at >= 0) {
    const span = readSpan(markup, at);
    if (span) {
      if (at > plainFrom) pieces.push({ text: markup.slice(plainFrom, at) });
      pieces.push(span.piece);
      plainFrom = span.end;
    }
    at = markup.indexOf('<', span ? span.end : at + 1);
  }
  if (plainFrom < markup.length) pieces.push({ text: markup.slice(plainFrom) });
  return pieces;
}

export const withoutTags = (markup: string) =>
  parseMarkup(markup)
    .map(({ text }) => text)
    .join('');
