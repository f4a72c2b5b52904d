import type { DueEvent } from '#/hooks/due-event';

/** How long the learner can read the question before the film starts by itself, in seconds. */
const COUNTDOWN = 5;
const SECOND = 1000;

/**
 * The state of the listening tab. The learner watches the film without Vietnamese subtitles, answers a
 * question about it, and can then watch it again with them.
 */
interface Comprehension {
  /** What covers the area below the film, where the subtitles are. */
  window?: 'question' | 'result';
  /**
   * The seconds until the film starts by itself. The countdown pauses while the question is hidden, and
   * happens only once.
   */
  countdown: number;
  /** Whether the film has been started before. */
  hasBegun: boolean;
  /** Whether the film has ended at least once. Only then can the learner answer the question. */
  canAnswer: boolean;
  /** Whether the learner's answer was right. Absent until they have answered. */
  isRight?: boolean;
  /** Whether the learner has unlocked the Vietnamese subtitles. */
  isUnlocked: boolean;
  /** Whether the learner has also watched the film with Vietnamese subtitles. */
  isOver: boolean;
  due?: DueEvent<ComprehensionEvent>;
}

export type ComprehensionEvent =
  | { type: 'count' }
  /** The film has started to play, by itself or with a press. */
  | { type: 'play' }
  | { type: 'end' }
  | { type: 'answer'; isRight: boolean }
  | { type: 'judge' }
  | { type: 'unlock' };

const show = (state: Comprehension, window?: Comprehension['window']): Comprehension => ({
  ...state,
  window,
  due:
    window === 'question' && state.countdown > 0
      ? { event: { type: 'count' }, after: SECOND }
      : undefined,
});

export const startComprehension = () =>
  show(
    {
      countdown: COUNTDOWN,
      hasBegun: false,
      canAnswer: false,
      isUnlocked: false,
      isOver: false,
    },
    'question',
  );

export function comprehension(state: Comprehension, event: ComprehensionEvent): Comprehension {
  const { countdown, hasBegun, canAnswer, isRight, isUnlocked } = state;
  switch (event.type) {
    case 'count':
      return show({ ...state, countdown: countdown - 1 }, countdown > 1 ? 'question' : undefined);
    case 'play':
      // When the film starts for the first time, the question stays until the countdown is over.
      return hasBegun ? show(state) : { ...state, hasBegun: true };
    case 'end':
      if (isUnlocked) return show({ ...state, isOver: true }, 'result');
      return show({ ...state, canAnswer: true }, isRight === undefined ? 'question' : 'result');
    case 'answer':
      if (!canAnswer || isRight !== undefined) return state;
      return { ...state, isRight: event.isRight, due: { event: { type: 'judge' }, after: SECOND } };
    case 'judge':
      return show(state, 'result');
    case 'unlock':
      return show({ ...state, isUnlocked: true });
  }
}
