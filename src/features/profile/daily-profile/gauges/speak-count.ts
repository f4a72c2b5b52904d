/** A text without its tags, read as a whole number from its start. */
export function extractNumber(text?: string) {
  const number = parseInt((text ?? '').replace(/<[^>]*>/g, ''), 10);
  return Number.isNaN(number) ? 0 : number;
}

/** So many times a day fill the gauge. */
const FULL_COUNT = 650;

export const toNumberProgress = (count: number) => Math.round((count / FULL_COUNT) * 100);

export type Decoration = 'laurel' | 'rays' | undefined;

/** What stands beside the number. */
export function decorationOf(count: number): Decoration {
  if (count >= 500) return 'laurel';
  return count >= 50 ? 'rays' : undefined;
}
