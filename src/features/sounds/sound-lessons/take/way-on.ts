/**
 * Whether a take opens the way on. `marks` contains the score that the first take of a word needs, then that
 * for the second take, and so on. The last mark applies to all later takes. A take without a score counts as
 * 0.
 */
export const opensWay = (score: number | undefined, takes: number, marks: readonly number[]) =>
  (score ?? 0) >= (marks[takes - 1] ?? marks.at(-1) ?? 0);
