import { formatViewText } from '#/utils/numbers';

import type { ReviewElement } from './records';

/** What is glued to the number of a page. A score stands for itself. */
export const suffixOf = ({ type, subScore }: ReviewElement) =>
  type === 'PRONOUNCE_SCORE' ? undefined : subScore;

/** The number as the summary has it. */
export function figureOf({ type, quantity }: ReviewElement) {
  if (quantity === undefined || type === 'PRONOUNCE_SCORE') return quantity;
  return type === 'SPEAK' ? formatViewText(quantity) : Math.round(quantity);
}
