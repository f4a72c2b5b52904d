import { applyKey } from '../../src/utils/decrypt';

/** A value as the app expects it in the `data` of a scrambled reply. */
export const scramble = (key: string, value: unknown) =>
  Buffer.from(applyKey(key, JSON.stringify(value)), 'utf8').toString('base64');
