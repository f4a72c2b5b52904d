/** Whether a phase is done, current or still ahead, in this order. */
export type StateLine = 'ACTIVE' | 'SELECTED' | 'INACTIVE';

/** The phases of a lesson. */
export interface LessonRoad {
  /** The step at which the learner begins, counted from 1. */
  current_position: number;
  elements: { description: string; quantity: number }[];
}

/** A phase begins at the step `begin` and ends before the step `end`, counted from 0. */
export interface Phase {
  title: string;
  quantity: number;
  begin: number;
  end: number;
}

export function phasesOf({ elements }: LessonRoad): Phase[] {
  let end = 0;
  return elements.map(({ description, quantity }) => {
    const begin = end;
    end += quantity;
    return { title: description, quantity, begin, end };
  });
}

export function stateAt(position: number, { begin, end }: Phase): StateLine {
  if (position >= end) return 'ACTIVE';
  return position >= begin ? 'SELECTED' : 'INACTIVE';
}

/**
 * The place of the step `position` in the phase, counted from 1. 0 if the phase is still ahead, `quantity` +
 * 1 if it is done.
 */
export function placeIn({ begin, end, quantity }: Phase, position: number) {
  if (position >= end) return quantity + 1;
  return Math.max(0, position - begin + 1);
}

/** The part of a bar that is filled, in percent. A bar without steps is empty. */
export function filledPercent(done: number, steps: number) {
  'worklet';
  const share = done / steps;
  return Number.isFinite(share) ? Math.min(Math.max(share, 0), 1) * 100 : 0;
}
