/**
 * Whether a take opens the way on. `marks` are the scores that the first take of a word needs, the
 * second one, and so on; the last mark holds for all that follow. A take without a score counts as 0.
 */
export const opensWay = (score: number | undefined, takes: number, marks: readonly number[]) =>
  (score ?? 0) >= (marks[takes - 1] ?? marks.at(-1) ?? 0);
