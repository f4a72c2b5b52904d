import { STEP, type Step } from './practice';

/** From this score on the tutor closes the chat. Only one above it is saved as right. */
const PASS_MARK = 70;

/** What each try shows while the learner prepares. There are as many tries as levels. */
const LEVELS = [STEP.DEFAULT, STEP.ERROR_1, STEP.ERROR_2, STEP.ERROR_3] as const;

export interface Reply {
  text?: string;
  audio?: string;
}

export interface Replies {
  false_replies?: Reply[];
  true_replies?: Reply[];
}

/** One answer bubble, and what the tutor has said to it. */
export interface Try {
  step: Step;
  textsSpoken?: string;
  /** With the reply the bubble stays as it is for good. */
  reply?: Reply;
}

export interface Tries {
  past: Try[];
  /** Absent once the tutor has closed the chat. */
  current?: Try;
}

export type TryEvent =
  | { type: 'heard'; textsSpoken?: string }
  /** Without a score there was nothing to say. */
  | { type: 'scored'; score?: number }
  | { type: 'reply'; replies: Replies; showHint: boolean };

export const FIRST_TRY: Tries = { past: [], current: { step: STEP.DEFAULT } };

export const isRight = (score = 0) => score > PASS_MARK;

export const awaitsReply = ({ current }: Tries) =>
  current?.step === STEP.USER_SPEAK || current?.step === STEP.RESULT;

/** What the last bubble shows. A check changes nothing of it. */
export function shownStep({ past, current }: Tries, showHint: boolean) {
  if (showHint) return STEP.HINT;
  return current && current.step !== STEP.CHECK ? current.step : LEVELS[past.length]!;
}

export function tries(state: Tries, event: TryEvent): Tries {
  const { past, current } = state;
  if (!current) return state;
  const nextLevel = LEVELS[past.length + 1];

  switch (event.type) {
    case 'heard':
      if (awaitsReply(state)) return state;
      return { past, current: { step: STEP.CHECK, textsSpoken: event.textsSpoken } };
    case 'scored': {
      const isWrong = event.score !== undefined && event.score < PASS_MARK;
      const step = isWrong && nextLevel ? STEP.USER_SPEAK : STEP.RESULT;
      return { past, current: { ...current, step } };
    }
    case 'reply': {
      const { false_replies, true_replies } = event.replies;
      const isFinal = current.step === STEP.RESULT || !nextLevel;
      const reply = (isFinal ? true_replies?.[0] : false_replies?.[past.length]) ?? {};
      return {
        past: [...past, { ...current, step: shownStep(state, event.showHint), reply }],
        current: isFinal ? undefined : { step: nextLevel },
      };
    }
  }
}
