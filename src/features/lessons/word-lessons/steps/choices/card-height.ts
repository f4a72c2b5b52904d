import type { Card } from './cards';

/** A card's measures, in design units. */
const MAIN = { size: 16, line: 20.5 };
const SECOND = { size: 14, line: 18 };
const FRAME = 22;
/** The share of a card's width that its texts may take. */
const TEXT_SHARE = 0.83;
/** The width of an average letter of the app's font, as a share of its size. */
const LETTER = 0.55;

function heightOf(text: string | undefined, { size, line }: typeof MAIN, cardWidth: number) {
  if (!text) return 0;
  const lettersInLine = (cardWidth * TEXT_SHARE) / (size * LETTER);
  let lines = 0;
  let free = 0;
  for (const { length } of text.split(/\s+/)) {
    if (length > free) {
      lines += 1;
      free = lettersInLine;
    }
    free -= length + 1;
  }
  return lines * line;
}

/**
 * About the height that the fullest card needs once it is revealed, in design units. With that height
 * from the start, a card's second language doesn't push the others away from under the finger.
 */
export function revealedHeight(cards: readonly Card[], cardWidth: number, isReversed = false) {
  const heights = cards.map(({ title, content }) => {
    const [main, second] = isReversed && content ? [content, title] : [title, content];
    return heightOf(main, MAIN, cardWidth) + heightOf(second, SECOND, cardWidth);
  });
  return FRAME + Math.max(0, ...heights);
}
