import { GlobalVariable } from '#/services/global-variable';

type Send<Data, Reply> = (data: Data) => Promise<Reply>;

/** Milliseconds for which a change is waited for: nothing else is to hang with it. */
const PATIENCE = 5000;

/** Something that the learner can change, such as their road. */
interface Subject {
  /** Whose it is, by token. */
  learner?: string;
  /** How often a change has begun or ended. */
  turns: number;
  underWay: Set<Promise<unknown>>;
}

const subjects = new Map<string, Subject>();

function subjectOf(name: string): Subject {
  const { accessToken: learner } = GlobalVariable;
  const known = subjects.get(name);
  if (known && known.learner === learner) return known;
  const subject = { learner, turns: 0, underWay: new Set<Promise<unknown>>() };
  subjects.set(name, subject);
  return subject;
}

const whenSettled = ({ underWay }: Subject) =>
  Promise.race([
    Promise.allSettled(underWay),
    new Promise((resolve) => setTimeout(resolve, PATIENCE)),
  ]);

/** For a request that changes the subject. */
export const asChange =
  <Data, Reply>(name: string, send: Send<Data, Reply>): Send<Data, Reply> =>
  async (data) => {
    const subject = subjectOf(name);
    const change = send(data);
    subject.turns += 1;
    subject.underWay.add(change);
    try {
      return await change;
    } finally {
      subject.turns += 1;
      subject.underWay.delete(change);
    }
  };

/**
 * For a request that tells of the subject. What was asked before the learner's last change could undo
 * it, so that is asked anew when the change has ended.
 */
export const asTold =
  <Data, Reply>(name: string, send: Send<Data, Reply>): Send<Data, Reply> =>
  async (data) => {
    const subject = subjectOf(name);
    while (true) {
      if (subject.underWay.size) await whenSettled(subject);
      const { turns } = subject;
      const reply = await send(data);
      if (turns === subject.turns) return reply;
    }
  };
