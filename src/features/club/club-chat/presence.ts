import { readTime } from '#/utils/times';

/** When somebody was last in the club: now, or so long ago. */
export type Presence = 'online' | { amount: number; unit: 'giờ' | 'phút' };

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

/**
 * Of the server's word on somebody: "online", or a time. Nothing where a day has passed. Whoever has
 * left within the `grace`, in seconds, counts as there.
 */
export function presenceOf(status?: string, grace = 0): Presence | undefined {
  if (!status) return undefined;
  if (status === 'online') return 'online';
  const away = Date.now() - readTime(status).getTime();
  if (!(away < 24 * HOUR)) return undefined;
  if (away >= HOUR) return { amount: Math.floor(away / HOUR), unit: 'giờ' };
  if (away <= grace * SECOND) return 'online';
  return { amount: Math.max(1, Math.floor(away / MINUTE)), unit: 'phút' };
}
