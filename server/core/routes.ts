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

/** The result is the whole reply. */
export const unframed = (answer: Answer): Answer =>
  Object.assign((call: Call) => answer(call), { isUnframed: true });

/** Stands in for an outside service. */
export const outside = (answer: Answer): Answer =>
  Object.assign(unframed(answer), { isForAnyone: true });

/** Thrown by an interface that says no. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    /** Most refusals travel in a reply that itself succeeded. */
    readonly httpStatus = 200,
    /** What the app shows in place of the message. */
    readonly data?: object,
  ) {
    super(message);
  }
}

/** A guest has come as far as guests can. */
export const accountNeeded = () => new Refusal(401, 'Bạn đăng ký tài khoản để học tiếp nhé.');
