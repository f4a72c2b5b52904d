import { useState } from 'react';

/**
 * An exercise that is over stays in the form in which it was answered, whatever becomes of the mode
 * while its step leaves. Gives the form to show, and what keeps it.
 */
export function useAnsweredForm<Form extends object>(given: Form) {
  const [answered, setAnswered] = useState<Form>();
  return [answered ?? given, () => setAnswered(given)] as const;
}
