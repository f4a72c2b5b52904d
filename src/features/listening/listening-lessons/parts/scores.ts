/** What the right answer earns after no wrong one, after one, and so on. There are as many tries. */
export type Scores = readonly number[];

export const THREE_TRIES: Scores = [100, 70, 40];

export const scoreAfter = (wrongCount: number, scores = THREE_TRIES) => scores[wrongCount] ?? 0;
