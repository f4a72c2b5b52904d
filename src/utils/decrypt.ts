import { withoutNulls } from './nulls';

const BASE64 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/**
 * Decodes a base64 text. The built-in decoders of phones and browsers treat stray characters differently, so
 * none of them is used.
 */
function bytesOfBase64(text: string) {
  const body = text.replace(/=+$/, '');
  if (body.length % 4 === 1) throw new Error('The scrambled text is cut off.');

  const bytes: number[] = [];
  let pending = 0;
  let pendingBits = 0;
  for (const character of body) {
    const value = BASE64.indexOf(character);
    if (value < 0) continue;
    pending = ((pending << 6) | value) & 0xfff;
    pendingBits += 6;
    if (pendingBits < 8) continue;
    pendingBits -= 8;
    bytes.push((pending >> pendingBits) & 0xff);
  }
  return Uint8Array.from(bytes);
}

/**
 * Scrambles a text, or unscrambles it again. If the key is shorter than the text, its last character is used
 * for the rest.
 */
export function applyKey(key: string, text: string) {
  let result = '';
  for (let i = 0; i < text.length; i++) {
    const keyCode = key.charCodeAt(Math.min(i, key.length - 1));
    result += String.fromCharCode(text.charCodeAt(i) ^ keyCode);
  }
  return result;
}

/** Unscrambles a reply and parses its JSON. Throws if the text is damaged or incomplete. */
export function unscramble(key: string, scrambled: string): unknown {
  const text = new TextDecoder().decode(bytesOfBase64(scrambled));
  return JSON.parse(applyKey(key, text));
}

/** Unscrambles a reply and removes its nulls, as is done with all other replies. */
export const decrypt = <T = unknown>(key: string, scrambled: string) =>
  withoutNulls(unscramble(key, scrambled)) as T;
