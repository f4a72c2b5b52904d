import type { Take } from '../logic/dub';

/** The state of the recording, as the buttons show it. */
export type StateRecord = 'NORMAL' | 'RECORDING' | 'LOADING';

/** Returns `LOADING` while the microphone opens, and while the learner waits for the score. */
export function stateOf(take?: Take): StateRecord {
  if (!take) return 'NORMAL';
  return take.step === 'recording' ? 'RECORDING' : 'LOADING';
}
