import type { LevelInfo } from '#/features/account/way-in/levels';
import type { DueEvent } from '#/hooks/due-event';
import type { Id } from '#/utils/id';

/**
 * How long a level may take to load before placeholders are shown, in milliseconds. If it is faster, they
 * would only flash.
 */
const SLOW_AFTER = 500;

export interface CardState {
  /**
   * The level is being loaded in the phases "loading" and "quiet", but only "loading" shows placeholders.
   */
  phase: 'loading' | 'quiet' | 'shown' | 'failed';
  /** The level that the card shows. Null while the levels of another stage are loading. */
  levelId: Id | null;
  /** The level's details. A locked level has none. */
  info: LevelInfo | null;
  due?: DueEvent<CardEvent>;
}

export type CardEvent =
  /** The row of levels is being loaded, either again or for another stage. */
  | { type: 'levelsAsked'; isOtherStage: boolean }
  | { type: 'levelAsked'; levelId: Id }
  | { type: 'isSlow' }
  | { type: 'loaded'; info: LevelInfo | null }
  | { type: 'lockedPicked'; levelId: Id }
  | { type: 'failed' };

export const startCard = (levelId: Id | null): CardState => ({
  phase: 'loading',
  levelId,
  info: null,
});

/**
 * The reducer for the card of the selected level. While `info` is null, `useLevels` takes the level's name
 * and picture from the row of levels.
 */
export function cardState(state: CardState, event: CardEvent): CardState {
  const { levelId, info } = state;
  switch (event.type) {
    case 'levelsAsked':
      return event.isOtherStage ? startCard(null) : { phase: 'loading', levelId, info };
    case 'levelAsked': {
      const isSame = event.levelId === levelId;
      // A level that is reloaded keeps its missions until the new ones have loaded.
      const next = { levelId: event.levelId, info: isSame ? info : null };
      const hasPlaceholders = state.phase === 'loading' && (isSame || !info);
      return hasPlaceholders
        ? { ...next, phase: 'loading' }
        : { ...next, phase: 'quiet', due: { event: { type: 'isSlow' }, after: SLOW_AFTER } };
    }
    case 'isSlow':
      // This event may still arrive after the details, just before its timer is cancelled.
      return state.phase === 'quiet' ? { phase: 'loading', levelId, info } : state;
    case 'loaded':
      return { phase: 'shown', levelId, info: event.info };
    case 'lockedPicked':
      return { phase: 'shown', levelId: event.levelId, info: null };
    case 'failed':
      return { phase: 'failed', levelId, info: null };
  }
}
