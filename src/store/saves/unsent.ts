import { GlobalVariable } from '#/services/global-variable';
import type { Draft } from '#/services/http/client';
import { currentSession } from '#/services/http/session';
import type { ApiResponse, Failure } from '#/services/http/types';

/** A save that the server has neither accepted nor refused yet. All of this can be kept on the device. */
export interface Save {
  /** Names what is saved. A newer save for the same thing replaces an older one. */
  thing: string;
  /** The id of the learner who earned it, or `GUEST`. Absent until the server has said who has signed in. */
  learner?: string;
  /** When it was earned, in milliseconds, which is also its place among the others. */
  time: number;
  /**
   * Set for the end of a lesson or test. The server computes its reply from the results that have arrived, so
   * these go first.
   */
  isEnd?: boolean;
  /** Set for the points of a lesson. The server credits them only once the lesson has ended. */
  isPoints?: boolean;
  /** The subject that the save changes, as in `asChange`. */
  changes?: string;
  /** The request, as it was last formed. */
  request: Draft;
}

/**
 * Forms the request of a save. Each try does so anew, because a guest who has signed up since needs another
 * request: to another address, for example.
 */
export type Compose = () => Draft;

/** Somebody who has pressed for a save, and waits for the server's answer. */
export interface Press {
  /** Forms what was pressed for. */
  compose: Compose;
  /** When the learner pressed, in milliseconds. */
  since: number;
  /** Whether `reject` has been called. */
  isTold?: boolean;
  resolve: (answer: Promise<ApiResponse>) => void;
  reject: (failure: Failure) => void;
  /** Called with a reply that comes after `reject`. */
  onLate: (reply: ApiResponse) => void;
}

/** A save in this tab's outbox. */
export interface Unsent extends Save {
  /**
   * The learner's access token, which identifies them until their id is known. It is never kept on the
   * device.
   */
  token?: string;
  compose: Compose;
  /** What is under way. A newer press may have changed `compose` since. */
  sent?: Compose;
  /** When to try next, in milliseconds. */
  next: number;
  /**
   * Why others needn't wait for this save: the server has an error on it, or never answers it, or it is old.
   * They still wait for an old one while it is due or under way. A new press makes them wait again.
   */
  trouble?: 'faulty' | 'unanswered' | 'old';
  presses: Press[];
}

/** The outbox. */
export const saves = new Set<Unsent>();

/**
 * Milliseconds after which an unsent save is dropped. An older one might undo what the learner has done on
 * another phone since.
 */
const LIFETIME = 60 * 60 * 1000;

export const isFresh = ({ time }: Pick<Save, 'time'>) => Date.now() - time < LIFETIME;

const GUEST = 'guest';

/** The id of the learner who has signed in, or `GUEST`. Undefined while that isn't known. */
export function presentLearner() {
  if (currentSession() === null) return undefined;
  if (!GlobalVariable.accessToken) return GUEST;
  return GlobalVariable.userId ? String(GlobalVariable.userId) : undefined;
}

/** Whether the save belongs to the current learner. */
export function isTheirs({ learner, token }: Pick<Unsent, 'learner' | 'token'>) {
  if (learner) return learner === presentLearner();
  return currentSession() !== null && token === GlobalVariable.accessToken;
}

/** Finds the current learner's unsent saves, in the order in which they were earned. */
export const findUnsent = () =>
  [...saves]
    .filter((save) => isTheirs(save) && isFresh(save))
    .sort((one, other) => one.time - other.time);

export const hasUnsent = () => findUnsent().length > 0;

/**
 * The age in milliseconds at which a save that fails lets others pass while it is at rest. So it still goes
 * first when the line is back, but one that never gets through doesn't hold them up for good.
 */
const OLD = 5 * 60 * 1000;

export const isOld = ({ time }: Unsent, at = Date.now()) => at - time >= OLD;

export function holdsUpOthers({ next, request, sent, trouble }: Unsent) {
  // Reports, which are forms, and the club have nothing to do with lessons.
  if (request.call.isClub || request.body instanceof FormData) return false;
  return !trouble || (trouble === 'old' && (!!sent || next <= Date.now()));
}

/** Results come first, then the ends of lessons, then points. */
const rankOf = ({ isEnd, isPoints }: Save) => Number(!!isEnd) + Number(!!isPoints);

/** Whether a save has to wait for this earlier one. */
export const mustWaitFor = (save: Unsent, earlier: Unsent) =>
  rankOf(earlier) < rankOf(save) && earlier.time <= save.time && holdsUpOthers(earlier);

/** Hands a guest's unsent saves over to the account that they have just created. */
export function handOverTo(token: string) {
  for (const save of saves) {
    if (save.learner === GUEST) Object.assign(save, { learner: undefined, token });
  }
}
