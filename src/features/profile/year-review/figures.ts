import { formatViewText } from '#/utils/numbers';

import type { ReviewElement } from './records';

/**
 * The text directly after the figure on a page of the review, such as "%". A pronunciation score has none.
 */
export const suffixOf = ({ type, subScore }: ReviewElement) =>
  type === 'PRONOUNCE_SCORE' ? undefined : subScore;

/** The number as the review's summary shows it. */
export function figureOf({ type, quantity }: ReviewElement) {
  if (quantity === undefined || type === 'PRONOUNCE_SCORE') return quantity;
  return type === 'SPEAK' ? formatViewText(quantity) : Math.round(quantity);
}
