import { currentSession, isSessionOver } from '#/services/http/session';

type Ask<Given extends unknown[], Reply> = (...given: Given) => Promise<Reply>;

/**
 * A request that reads a subject, such as the profile, waits at most this many milliseconds for unfinished
 * changes of it. Then it is sent anyway, because a change may hang.
 */
const PATIENCE = 5000;

/** Something that the learner can change, such as their road. */
interface Subject {
  /** Stands for the learner whose subject it is. */
  session: object | null;
  /** Counts how often a change has begun or ended. */
  version: number;
  underWay: Set<Promise<unknown>>;
}

const subjects = new Map<string, Subject>();

function subjectOf(name: string): Subject {
  const known = subjects.get(name);
  if (known && !isSessionOver(known.session)) return known;
  const subject = { session: currentSession(), version: 0, underWay: new Set<Promise<unknown>>() };
  subjects.set(name, subject);
  return subject;
}

const whenSettled = ({ underWay }: Subject) =>
  Promise.race([
    Promise.allSettled(underWay),
    new Promise((resolve) => setTimeout(resolve, PATIENCE)),
  ]);

/**
 * Wraps the `send` of a request that changes the subject called `name`, so that requests wrapped by `asTold`
 * take the change into account.
 */
export const asChange =
  <Given extends unknown[], Reply>(name: string, send: Ask<Given, Reply>): Ask<Given, Reply> =>
  async (...given) => {
    const subject = subjectOf(name);
    const change = send(...given);
    subject.version += 1;
    subject.underWay.add(change);
    try {
      return await change;
    } finally {
      subject.version += 1;
      subject.underWay.delete(change);
    }
  };

/**
 * Wraps the `send` of a request that reads the subject called `name`. It waits for changes that are in
 * progress. If another change begins before the reply comes, the reply may be out of date, so the request is
 * sent again.
 *
 * A request with `tellsOf` gets this wrapper. But if the changes are saves for which the request waits, write
 * `afterSaves(asTold(…))` instead. Otherwise each repetition would send a failed save again, which counts as
 * another change, and so on without end.
 */
export const asTold =
  <Given extends unknown[], Reply>(name: string, send: Ask<Given, Reply>): Ask<Given, Reply> =>
  async (...given) => {
    const subject = subjectOf(name);
    while (true) {
      if (subject.underWay.size) await whenSettled(subject);
      const { version } = subject;
      const reply = await send(...given);
      if (version === subject.version) return reply;
    }
  };
