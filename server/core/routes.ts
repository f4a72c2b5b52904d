import type { Call } from './call';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** Handles a request and returns the `data` of a successful reply. */
export type Answer = ((call: Call) => unknown) & { isForAnyone?: boolean; isUnframed?: boolean };

/**
 * A feature's routes, with the paths that signed-in learners request. Guests request the same paths with
 * `kivo-open` in them, which need no routes of their own.
 */
export type Routes = Record<`${Method} /${string}`, Answer>;

/** Lets guests use a route whose path has no version with `kivo-open`. */
export const forAnyone = (answer: Answer): Answer =>
  Object.assign((call: Call) => answer(call), { isForAnyone: true });

/**
 * Makes a route that stands in for an outside service. What `answer` returns is the whole reply, without the
 * frame of `status` and `data`.
 */
export const outside = (answer: Answer): Answer =>
  Object.assign((call: Call) => answer(call), { isForAnyone: true, isUnframed: true });
