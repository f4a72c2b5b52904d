import type { DueEvent } from '#/hooks/due-event';

/** Seconds in which the learner reads the question before the film begins by itself. */
const COUNTDOWN = 5;
const SECOND = 1000;

/** The way from a film without subtitles over a question to the same film with them. */
interface Comprehension {
  /** What lies under the film, over its subtitles. */
  window?: 'question' | 'result';
  /** Stands still while the question is hidden, and counts once in the lesson. */
  countdown: number;
  /** The film has played before. */
  hasBegun: boolean;
  /** It has been seen to its end: the question has its answers. */
  canAnswer: boolean;
  /** Of the chosen answer. */
  isRight?: boolean;
  /** The learner has asked for all subtitles. */
  isUnlocked: boolean;
  /** The film has been seen with them too. */
  isOver: boolean;
  due?: DueEvent<ComprehensionEvent>;
}

export type ComprehensionEvent =
  | { type: 'count' }
  /** The film has begun to play, by itself or by a press. */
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
      // The first time, the question stays for as long as the countdown gives it.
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
