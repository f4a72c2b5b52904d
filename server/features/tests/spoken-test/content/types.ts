export interface ExaminerQuestion {
  /** Leads to its answers, for the screen gives no hints. */
  ask: string;
  /** All that the ear knows, the likeliest first. The course has a voice for that one. */
  answers: [string, ...string[]];
  /** What many say instead. It is understood, and corrected afterwards. */
  mistake?: { said: string; fixed: string; why: string };
}

/** Ends with a verdict on its questions. */
export type TestPart = readonly ExaminerQuestion[];
