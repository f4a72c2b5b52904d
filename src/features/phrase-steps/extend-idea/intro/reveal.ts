import type { DueEvent } from '#/hooks/due-event';

/** The stages, by what has come into view with each. */
export const STAGE = { nothing: 1, firstItem: 2, secondItem: 3, linkWord: 4, button: 5 } as const;

/** Milliseconds from one stage to the next. */
export const ADVANCE_TIME = 1000;

export interface Reveal {
  /** Always whole: the stage that is shown, or that the picture is moving to. */
  stage: number;
  /** The item whose sounds play. */
  heard?: number;
  /** Present while the picture moves. */
  due?: DueEvent<RevealEvent>;
}

export type RevealEvent = 'arrow' | 'transitionEnd' | 'arrived';

export const NOTHING_REVEALED: Reveal = { stage: STAGE.nothing, heard: 0 };

const ITEM_OF_STAGE: Record<number, number> = { [STAGE.firstItem]: 0, [STAGE.secondItem]: 1 };

export function reveal(state: Reveal, event: RevealEvent): Reveal {
  if (event === 'arrived') return { ...state, due: undefined };
  if (state.stage === STAGE.button || (event === 'arrow' && state.due)) return state;

  const stage = state.stage + 1;
  return {
    stage,
    heard: event === 'arrow' ? ITEM_OF_STAGE[stage] : state.heard,
    due: { event: 'arrived', after: ADVANCE_TIME },
  };
}
