import { SHAKE_DURATION } from '#/components/answers/shake';
import type { DueEvent } from '#/hooks/due-event';

export type Look = 'Active' | 'Selected' | 'Correct' | 'Incorect' | 'Disable';

export interface Feedback {
  look: Look;
  /** Whether the button takes no more presses. */
  isSpent: boolean;
  /**
   * How many presses have been judged right or wrong. Each judgement plays a sound. Revealing the answer
   * isn't counted, so it is silent.
   */
  verdicts: number;
  due?: DueEvent<FeedbackEvent>;
}

export type FeedbackEvent = 'touch' | 'touchEnd' | 'press' | 'judge' | 'settle' | 'reveal';

export interface FeedbackRules {
  isCorrect: boolean;
  /** How a wrong button looks after its shake. */
  afterShake: 'Active' | 'Disable';
  /** Whether a wrong button can be pressed again. */
  canRetry: boolean;
}

/** Milliseconds between a press and its verdict, so that the learner first sees the press itself. */
const JUDGE_AFTER = 150;
/**
 * How long a button still looks selected after the finger has left it, in milliseconds. Otherwise it would
 * flicker on phones that report the press a moment later.
 */
const RELEASE_AFTER = 300;

export const START: Feedback = { look: 'Active', isSpent: false, verdicts: 0 };

export function feedback(now: Feedback, event: FeedbackEvent, rules: FeedbackRules): Feedback {
  const isJudging = now.due?.event === 'judge';
  // A button that has revealed itself stays green while it is touched.
  const held = now.look === 'Correct' ? 'Correct' : 'Selected';

  switch (event) {
    case 'touch':
      return now.isSpent || isJudging ? now : { ...now, look: held, due: undefined };
    case 'touchEnd':
      return now.look === 'Selected' && !isJudging
        ? { ...now, due: { event: 'settle', after: RELEASE_AFTER } }
        : now;
    case 'press':
      if (now.isSpent) return now;
      return {
        ...now,
        look: held,
        isSpent: rules.isCorrect || !rules.canRetry,
        due: { event: 'judge', after: JUDGE_AFTER },
      };
    case 'judge':
      return {
        ...now,
        look: rules.isCorrect ? 'Correct' : 'Incorect',
        verdicts: now.verdicts + 1,
        due: rules.isCorrect ? undefined : { event: 'settle', after: SHAKE_DURATION },
      };
    case 'settle':
      return {
        ...now,
        look: now.look === 'Incorect' ? rules.afterShake : 'Active',
        due: undefined,
      };
    case 'reveal':
      return { ...now, look: 'Correct', due: isJudging ? now.due : undefined };
  }
}
