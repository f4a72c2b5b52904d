import { createHash } from 'node:crypto';

import type { Learner } from './learner';
import type { Learners } from './learners';

const sealOf = ({ token }: Learner, room: string) =>
  createHash('sha256').update(`${token} ${room}`).digest('base64url');

/**
 * A pass for one room of the speaking club, sent in place of the sign-in token. It expires when the learner
 * signs out or signs in again.
 */
export const passFor = (learner: Learner, room: string) =>
  [learner.id, Buffer.from(room).toString('base64url'), sealOf(learner, room)].join('.');

/** The learner and the room that a pass belongs to, or undefined if it isn't valid. */
export function readPass(learners: Learners, pass: string) {
  const [id, name = '', seal] = pass.split('.');
  const room = Buffer.from(name, 'base64url').toString();
  const learner = learners.byId(Number(id));
  return learner?.token && seal === sealOf(learner, room) ? { learner, room } : undefined;
}

/**
 * The learner who sent a request. Requests of the speaking club have "Bearer" before the token, or a room's
 * pass instead of it.
 */
export function holderOf(learners: Learners, authorization = '') {
  const token = authorization.replace(/^Bearer /, '');
  return learners.byToken(token) ?? readPass(learners, token)?.learner;
}
