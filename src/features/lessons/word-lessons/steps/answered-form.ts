import { useState } from 'react';

/**
 * Keeps an exercise in the form in which it was answered, even if the answer mode changes while the step
 * fades out. Returns the form to show, and a function to call when the exercise has been answered.
 */
export function useAnsweredForm<Form extends object>(given: Form) {
  const [answered, setAnswered] = useState<Form>();
  return [answered ?? given, () => setAnswered(given)] as const;
}
