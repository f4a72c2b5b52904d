type Reporter = (source: string, error: unknown) => void;

let reporter: Reporter = () => {};

/** The shell hands over where faults of the app's own code are reported. */
export const setProblemReporter = (next: Reporter) => {
  reporter = next;
};

/** A fault that the learner need not see. Reporting never fails. */
export function reportProblem(source: string, error: unknown) {
  if (__DEV__) console.error(source, error);
  try {
    reporter(source, error);
  } catch {
    // Nothing is left to tell.
  }
}
