interface Rule {
  /** So many wrong answers leave nothing. */
  limit: number;
  /** What each one before that costs. */
  cost: number;
}

const THREE_TRIES: Rule = { limit: 3, cost: 30 };

/** What a step earns, from 0 to 100. */
export const scoreAfter = (wrongCount: number, { limit, cost } = THREE_TRIES) =>
  wrongCount < limit ? 100 - cost * wrongCount : 0;
