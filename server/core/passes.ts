import { createHash } from 'node:crypto';

import type { Learner } from './learner';
import type { Learners } from './learners';

const sealOf = ({ token }: Learner, room: string) =>
  createHash('sha256').update(`${token} ${room}`).digest('base64url');

/** Opens one room of the speaking club, in place of the sign-in's token. It ends with the sign-in. */
export const passFor = (learner: Learner, room: string) =>
  [learner.id, Buffer.from(room).toString('base64url'), sealOf(learner, room)].join('.');

/** Whose pass it is, and for which room. */
export function readPass(learners: Learners, pass: string) {
  const [id, name = '', seal] = pass.split('.');
  const room = Buffer.from(name, 'base64url').toString();
  const learner = learners.byId(Number(id));
  return learner?.token && seal === sealOf(learner, room) ? { learner, room } : undefined;
}

/** The club's requests put "Bearer" before a token, or bring the pass of a room. */
export function holderOf(learners: Learners, authorization = '') {
  const token = authorization.replace(/^Bearer /, '');
  return learners.byToken(token) ?? readPass(learners, token)?.learner;
}
