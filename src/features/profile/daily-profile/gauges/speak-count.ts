/** Reads the whole number at the start of a text with markup. Returns 0 if there is none. */
export function extractNumber(text?: string) {
  const number = parseInt((text ?? '').replace(/<[^>]*>/g, ''), 10);
  return Number.isNaN(number) ? 0 : number;
}

/** How often the learner must speak in a day to reach a progress of 100. */
const FULL_COUNT = 650;

export const toNumberProgress = (count: number) => Math.round((count / FULL_COUNT) * 100);

export type Decoration = 'laurel' | 'rays' | undefined;

/** The decoration beside the number. A high number gets a better one. */
export function decorationOf(count: number): Decoration {
  if (count >= 500) return 'laurel';
  return count >= 50 ? 'rays' : undefined;
}
