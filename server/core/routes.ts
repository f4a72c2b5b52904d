import type { Call } from './call';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** Gives the `data` of a successful reply. */
export type Answer = ((call: Call) => unknown) & { isForAnyone?: boolean; isUnframed?: boolean };

/**
 * A feature's interfaces. A path stands here once, as a signed-in learner's request names it; its
 * twin for guests (with `kivo-open` in it) comes by itself.
 */
export type Routes = Record<`${Method} /${string}`, Answer>;

/** For paths that have no twin for guests and yet need no account. */
export const forAnyone = (answer: Answer): Answer =>
  Object.assign((call: Call) => answer(call), { isForAnyone: true });

/** Stands in for an outside service: the result is the whole reply. */
export const outside = (answer: Answer): Answer =>
  Object.assign((call: Call) => answer(call), { isForAnyone: true, isUnframed: true });
