/**
 * Whether the learner can go on after a take. `marks` contains the minimum scores for the first take of a
 * word, the second, and so on. The last one applies to all later takes. A take without a score counts as 0.
 */
export const opensWay = (score: number | undefined, takes: number, marks: readonly number[]) =>
  (score ?? 0) >= (marks[takes - 1] ?? marks.at(-1) ?? 0);
