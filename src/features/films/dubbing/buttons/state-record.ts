import type { Take } from '../logic/dub';

/** What the buttons around a take show. */
export type StateRecord = 'NORMAL' | 'RECORDING' | 'LOADING';

/** While the microphone opens, the learner waits as for the score. */
export function stateOf(take?: Take): StateRecord {
  if (!take) return 'NORMAL';
  return take.step === 'recording' ? 'RECORDING' : 'LOADING';
}
