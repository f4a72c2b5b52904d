import { plainText } from '#/utils/texts';

import type { Card } from './cards';

/**
 * A card's measures, in points on a screen 375 points wide: the font size and line height of both texts, and
 * the height of everything around them.
 */
const MAIN = { size: 16, line: 20.5 };
const SECOND = { size: 14, line: 18 };
const FRAME = 22;
/** The share of a card's width that its texts may take. */
const TEXT_SHARE = 0.83;
/** The width of an average letter of the app's font, as a share of the font size. */
const LETTER = 0.55;

function heightOf(text: string | undefined, { size, line }: typeof MAIN, cardWidth: number) {
  if (!text) return 0;
  const lettersInLine = (cardWidth * TEXT_SHARE) / (size * LETTER);
  let lines = 0;
  let free = 0;
  for (const { length } of plainText(text).split(' ')) {
    if (length > free) {
      lines += 1;
      free = lettersInLine;
    }
    free -= length + 1;
  }
  return lines * line;
}

/**
 * Estimates the height that the card with the longest texts needs once it is revealed. This height and
 * `cardWidth` are in points on a screen 375 points wide.
 *
 * Cards get this height before they are revealed. Otherwise a revealed card would grow, and push the others
 * away from under the learner's finger.
 */
export function revealedHeight(cards: readonly Card[], cardWidth: number, isReversed = false) {
  const heights = cards.map(({ title, content }) => {
    const [main, second] = isReversed && content ? [content, title] : [title, content];
    return heightOf(main, MAIN, cardWidth) + heightOf(second, SECOND, cardWidth);
  });
  return FRAME + Math.max(0, ...heights);
}
