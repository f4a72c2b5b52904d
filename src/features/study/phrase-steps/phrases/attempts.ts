import type { Take } from '../components/AnswerBar';
import { scoreOf, type Mark } from '../hidden-words/sentence';

/** From this score on the learner may go on. Only 100 is saved as a right answer. */
const PASS_MARK = 80;
/** Under it, most of the sentence was missed. */
const HALF = 50;
/** Nobody is held longer than this. */
const FAILURES_TO_GO_ON = 2;

export type Band = 'far' | 'near' | 'passed' | 'perfect';

export function bandOf(marks: readonly Mark[]): Band {
  const score = scoreOf(marks);
  if (score < HALF) return 'far';
  if (score < PASS_MARK) return 'near';
  return score < 100 ? 'passed' : 'perfect';
}

export const isPass = (band: Band) => band === 'passed' || band === 'perfect';

export interface Judgement extends Take {
  marks: Mark[];
}

export interface Attempts {
  isRecording: boolean;
  /** Of the last attempt, until the next one begins. */
  judgement?: Judgement;
  failures: number;
  /** By any attempt so far. */
  hasPassed: boolean;
}

export type AttemptEvent =
  { type: 'recording'; isRecording: boolean } | { type: 'judged'; judgement: Judgement };

export const NO_ATTEMPTS: Attempts = { isRecording: false, failures: 0, hasPassed: false };

export function attempts(state: Attempts, event: AttemptEvent): Attempts {
  if (event.type === 'recording') {
    const { isRecording } = event;
    return { ...state, isRecording, judgement: isRecording ? undefined : state.judgement };
  }
  const { judgement } = event;
  return isPass(bandOf(judgement.marks))
    ? { ...state, judgement, hasPassed: true }
    : { ...state, judgement, failures: state.failures + 1 };
}

export const mayGoOn = ({ hasPassed, failures }: Attempts) =>
  hasPassed || failures >= FAILURES_TO_GO_ON;
