import defaults from '../../src/constants/setting-defaults.json';
import { applyKey } from '../../src/utils/decrypt';

/** The key with which the app unscrambles replies. */
export const replyKey = process.env.KEY_XOR_ENCODE || defaults.KEY_XOR_ENCODE;

/** Scrambles a value, as the app expects it in the `data` of a scrambled reply. */
export const scramble = (key: string, value: unknown) =>
  Buffer.from(applyKey(key, JSON.stringify(value)), 'utf8').toString('base64');
