import type { Take } from '../components/AnswerBar';
import { scoreOf, type Mark } from '../hidden-words/sentence';

/** The lowest score with which the learner may continue. Only 100 is saved as a right answer. */
const PASS_MARK = 80;
/** The lowest score with which a failed attempt counts as near. */
const HALF = 50;
/** The number of failed attempts after which the learner may continue anyway. */
const FAILURES_TO_GO_ON = 2;

export type Band = 'far' | 'near' | 'passed' | 'perfect';

export function bandOf(marks: readonly Mark[]): Band {
  const score = scoreOf(marks);
  if (score < HALF) return 'far';
  if (score < PASS_MARK) return 'near';
  return score < 100 ? 'passed' : 'perfect';
}

export const isPass = (band: Band) => band === 'passed' || band === 'perfect';

interface Judgement extends Take {
  marks: Mark[];
}

export interface Attempts {
  isRecording: boolean;
  /** The result of the last attempt. It is removed when the next one begins. */
  judgement?: Judgement;
  failures: number;
  /** Whether any attempt so far was good enough. */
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
