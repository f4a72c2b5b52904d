import type { DueEvent } from '#/hooks/due-event';

/** How long a new part of the step takes to appear, in milliseconds. */
export const ADVANCE_TIME = 1000;

export interface Reveal {
  /** The stage that is shown, or that the animation is moving to. Always a whole number. */
  stage: number;
  /** The number of the part whose sound plays. */
  heard?: number;
  /** The event that ends the animation. Present only while the animation runs. */
  due?: DueEvent<RevealEvent>;
}

/**
 * What happens to a step that shows its parts one after another. `advance`: a press, or the end of a sound.
 * `transitionEnd`: the screen has slid in. `arrived`: the animation has reached its stage.
 */
export type RevealEvent = 'advance' | 'transitionEnd' | 'arrived';

/**
 * The reducer of a step that shows its parts one after another. Each stage reveals one more part, which
 * `Revealed` draws.
 */
export const revealing =
  (lastStage: number, heardAt: (stage: number) => number | undefined) =>
  (state: Reveal, event: RevealEvent): Reveal => {
    if (event === 'arrived') return { ...state, due: undefined };
    if (state.stage >= lastStage || (event === 'advance' && state.due)) return state;

    const stage = state.stage + 1;
    return {
      stage,
      heard: event === 'advance' ? heardAt(stage) : state.heard,
      due: { event: 'arrived', after: ADVANCE_TIME },
    };
  };
