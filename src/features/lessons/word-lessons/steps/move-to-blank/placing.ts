import type { DueEvent } from '#/hooks/due-event';

export interface Placing {
  /** In the phase "answered", the word has been placed, and the empty places close. */
  phase: 'question' | 'answered' | 'result';
  /** Whether the last placement was right. */
  isRight: boolean;
  wrongCount: number;
  canContinue: boolean;
  due?: DueEvent<PlacingEvent>;
}

export type PlacingEvent =
  { type: 'place'; isRight: boolean } | { type: 'showResult' | 'offer' | 'reset' };

/** When each of these events is due, in milliseconds after the placement. */
const RESULT_AT = 450;
const OFFER_AT = 1500;
const RESET_AT = 1950;

/** The number of wrong placements after which the learner may continue without the right one. */
const TRIES = 2;

export const START: Placing = {
  phase: 'question',
  isRight: false,
  wrongCount: 0,
  canContinue: false,
};

const due = (type: 'showResult' | 'offer' | 'reset', after: number) => ({ event: { type }, after });

function afterResult({ isRight, wrongCount }: Placing) {
  if (isRight) return undefined;
  return wrongCount === TRIES
    ? due('offer', OFFER_AT - RESULT_AT)
    : due('reset', RESET_AT - RESULT_AT);
}

export function placing(state: Placing, event: PlacingEvent): Placing {
  switch (event.type) {
    case 'place':
      if (state.phase !== 'question') return state;
      return {
        phase: 'answered',
        isRight: event.isRight,
        wrongCount: state.wrongCount + (event.isRight ? 0 : 1),
        canContinue: state.canContinue || event.isRight,
        due: due('showResult', RESULT_AT),
      };
    case 'showResult':
      return { ...state, phase: 'result', due: afterResult(state) };
    case 'offer':
      return { ...state, canContinue: true, due: due('reset', RESET_AT - OFFER_AT) };
    case 'reset':
      return { ...state, phase: 'question', due: undefined };
  }
}
