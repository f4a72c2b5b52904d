import { STEP, type Step } from './practice';

/** The lowest score with which the tutor ends the chat. Only a higher score is saved as right. */
const PASS_MARK = 70;

/** What the answer bubble shows at each try. After the last of these tries, the tutor ends the chat. */
const LEVELS = [STEP.DEFAULT, STEP.ERROR_1, STEP.ERROR_2, STEP.ERROR_3] as const;

export interface Reply {
  text?: string;
  audio?: string;
}

export interface Replies {
  false_replies?: Reply[];
  true_replies?: Reply[];
}

/** An answer bubble, and the tutor's reply to it. */
export interface Try {
  step: Step;
  textsSpoken?: string;
  /** Once there is a reply, the bubble no longer changes. */
  reply?: Reply;
}

export interface Tries {
  past: Try[];
  /** Absent once the tutor has ended the chat. */
  current?: Try;
}

export type TryEvent =
  | { type: 'heard'; textsSpoken?: string }
  /** The score is absent if there were no words to say. */
  | { type: 'scored'; score?: number }
  | { type: 'reply'; replies: Replies; showHint: boolean };

export const FIRST_TRY: Tries = { past: [], current: { step: STEP.DEFAULT } };

export const isRight = (score = 0) => score > PASS_MARK;

export const awaitsReply = ({ current }: Tries) =>
  current?.step === STEP.USER_SPEAK || current?.step === STEP.RESULT;

/** Returns what the last bubble shows. While an answer waits for its score, the bubble doesn't change. */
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
