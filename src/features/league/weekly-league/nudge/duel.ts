import type { NudgeLearner } from '../records';

/** The learner, and the friend that they are compared with. */
export interface Duel {
  user?: NudgeLearner;
  partner?: NudgeLearner;
}

const entryOf = ({ username, score = 0, avatar }: NudgeLearner, isUser: boolean) => ({
  isUser,
  userName: username,
  percent: score,
  avatar,
});

type Entry = ReturnType<typeof entryOf>;

/**
 * Both learners in the format of the chart, the one with the higher score first. If the scores are equal,
 * `firstOfEquals` comes first.
 */
export function duelOf(
  { user = {}, partner = {} }: Duel,
  firstOfEquals: keyof Duel,
): [Entry, Entry] {
  const [own, friend] = [entryOf(user, true), entryOf(partner, false)];
  const lead = friend.percent - own.percent;
  const isFriendFirst = lead > 0 || (lead === 0 && firstOfEquals === 'partner');
  return isFriendFirst ? [friend, own] : [own, friend];
}
