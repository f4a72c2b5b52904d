/**
 * The score of a right answer at the first try, at the second try, and so on. There are as many tries as
 * scores.
 */
export type Scores = readonly number[];

export const THREE_TRIES: Scores = [100, 70, 40];

export const scoreAfter = (wrongCount: number, scores = THREE_TRIES) => scores[wrongCount] ?? 0;
