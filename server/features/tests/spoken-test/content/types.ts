export interface ExaminerQuestion {
  /** What the examiner says. It has to suggest the possible answers, because the screen gives no hints. */
  ask: string;
  /**
   * All answers that the ear can recognise. The likeliest one comes first, and the course has a recording of
   * it.
   */
  answers: [string, ...string[]];
  /** What many learners say by mistake. The ear recognises it too, and the result corrects it. */
  mistake?: { said: string; fixed: string; why: string };
}

/** The questions of one part. After the last of them, the learner has passed or failed the part. */
export type TestPart = readonly ExaminerQuestion[];
