import type { Call } from './call';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** Handles a request and returns the `data` of a successful reply. */
export type Answer = ((call: Call) => unknown) & { isForAnyone?: boolean; isUnframed?: boolean };

/**
 * A feature's routes. A path is written here once, as a signed-in learner's request names it. The same path
 * for guests, with `kivo-open` in it, works without an entry.
 */
export type Routes = Record<`${Method} /${string}`, Answer>;

/** Lets guests use a route whose path has no version with `kivo-open`. */
export const forAnyone = (answer: Answer): Answer =>
  Object.assign((call: Call) => answer(call), { isForAnyone: true });

/** Stands in for an outside service: what `answer` returns is the whole reply, not its `data`. */
export const outside = (answer: Answer): Answer =>
  Object.assign((call: Call) => answer(call), { isForAnyone: true, isUnframed: true });
