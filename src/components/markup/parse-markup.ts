/** A stretch of a text; `tag` is the name in its opening tag, absent where the text is plain. */
export interface MarkupPiece {
  text: string;
  tag?: string;
}

/** The span that the "<" at `start` opens, and where the text goes on after it. */
function readSpan(markup: string, start: number) {
  const nameEnd = markup.indexOf('>', start);
  const textEnd = markup.indexOf('</', nameEnd);
  const end = markup.indexOf('>', textEnd);
  if (nameEnd < 0 || textEnd < 0 || end < 0) return undefined;
  // A span stands on one line.
  if (/[\n\r\u2028\u2029]/.test(markup.slice(start, end))) return undefined;
  return {
    piece: { text: markup.slice(nameEnd + 1, textEnd), tag: markup.slice(start + 1, nameEnd) },
    end: end + 1,
  };
}

/**
 * Cuts a text with tags, such as "I admire <b>my parent</b>.", into its pieces. Any closing tag
 * closes, spans don't nest, and a tag that forms no span stays as typed. A lone "<" counts as an
 * opening tag as well, so the words up to the next ">" become its name and are not shown.
 */
export function parseMarkup(given: string): MarkupPiece[] {
  // A server may send a text that is only a number as one.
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

/** The words alone. */
export const withoutTags = (markup: string) =>
  parseMarkup(markup)
    .map(({ text }) => text)
    .join('');
