type Send<Data, Reply> = (data: Data) => Promise<Reply>;

/** Something that the learner can change, such as their road. */
interface Subject {
  /** How often a change has begun or ended. */
  turns: number;
  underWay: Set<Promise<unknown>>;
}

const subjects = new Map<string, Subject>();

function subjectOf(name: string) {
  const known = subjects.get(name) ?? { turns: 0, underWay: new Set() };
  subjects.set(name, known);
  return known;
}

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
      await Promise.allSettled(subject.underWay);
      const { turns } = subject;
      const reply = await send(data);
      if (turns === subject.turns) return reply;
    }
  };
