import type { DueEvent } from '#/hooks/due-event';
import type { ValueOf } from '#/utils/value-of';

/**
 * The types of notices. Despite the names, they don't say how the learner answered: an `INCORRECT` notice is
 * one that shows a second message.
 */
export const Type = { CORRECT: 1, INCORRECT: 2 } as const;
export type NoticeType = ValueOf<typeof Type>;

/** The phases of a notice. Each lasts as long as the toast's `duration`. */
export type Phase = 'appear' | 'parts' | 'messageOut' | 'messageIn' | 'rest';

const PHASES: Record<NoticeType, readonly Phase[]> = {
  [Type.CORRECT]: ['appear', 'parts', 'rest'],
  [Type.INCORRECT]: ['appear', 'parts', 'messageOut', 'messageIn', 'rest'],
};

export interface Notice {
  /** Undefined while the toast is hidden. */
  phase?: Phase;
  /** The phases still to come. */
  ahead: readonly Phase[];
  /** Whether the second message has replaced the first. */
  isSwapped: boolean;
  next?: DueEvent<NoticeEvent>;
  /**
   * The event that hides the toast. It comes from `handlerOnHide` or from the last phase, and the newer one
   * replaces the other.
   */
  hide?: DueEvent<NoticeEvent>;
}

export type NoticeEvent = { show: NoticeType } | { hideAfter: number } | 'next' | 'hide';

export const HIDDEN: Notice = { ahead: [], isSwapped: false };

export function notice(now: Notice, event: NoticeEvent, duration: number): Notice {
  if (event === 'hide') return HIDDEN;
  if (event === 'next') return advance(now, duration);
  if ('show' in event) return advance({ ...HIDDEN, ahead: PHASES[event.show] }, duration);
  return { ...now, hide: { event: 'hide', after: event.hideAfter } };
}

function advance({ ahead: [phase, ...ahead], isSwapped, hide }: Notice, after: number): Notice {
  const entered = { phase, ahead, isSwapped: isSwapped || phase === 'messageIn' };
  return ahead.length > 0
    ? { ...entered, hide, next: { event: 'next', after } }
    : { ...entered, hide: { event: 'hide', after } };
}
