import type { DueEvent } from '#/hooks/due-event';

/** Milliseconds from one stage to the next. */
export const ADVANCE_TIME = 1000;

export interface Reveal {
  /** Always whole: the stage that is shown, or that the picture is moving to. */
  stage: number;
  /** The part whose sounds play. */
  heard?: number;
  /** Present while the picture moves. */
  due?: DueEvent<RevealEvent>;
}

/** A press, or the end of what was heard; the screen has slid in; the picture stands again. */
export type RevealEvent = 'advance' | 'transitionEnd' | 'arrived';

/** For a step that shows its parts one by one: `Revealed` draws each. */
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
