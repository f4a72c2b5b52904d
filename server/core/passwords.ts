import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

import { Refusal } from './refusal';

const LENGTH = 32;
const SHORTEST_PASSWORD = 6;

/** The salt and hash that are stored in place of a password. */
export function hashPassword(password: string) {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}:${scryptSync(password, salt, LENGTH).toString('hex')}`;
}

export function isPassword(password: unknown, kept?: string) {
  const [salt = '', hash] = kept?.split(':') ?? [];
  if (!hash || typeof password !== 'string') return false;
  return timingSafeEqual(
    scryptSync(password, Buffer.from(salt, 'hex'), LENGTH),
    Buffer.from(hash, 'hex'),
  );
}

/** Hashes a password that a learner has chosen. Refuses one that is too short. */
export function takePassword(password: unknown) {
  if (typeof password !== 'string' || password.length < SHORTEST_PASSWORD) {
    throw new Refusal(100, `Mật khẩu cần có ít nhất ${SHORTEST_PASSWORD} ký tự.`);
  }
  return hashPassword(password);
}
