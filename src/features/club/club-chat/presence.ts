import { readTime } from '#/utils/times';

/** When a person was last online: now, or this long ago. */
export type Presence = 'online' | { amount: number; unit: 'giờ' | 'phút' };

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

/**
 * Reads the server's status of a person, which is "online" or the time when they left. Returns undefined
 * after a day. For `grace` seconds, a person who has left still counts as online.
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
