import type { LevelInfo } from '#/features/account/way-in/levels';
import type { DueEvent } from '#/hooks/due-event';
import type { Id } from '#/utils/id';

/** Details that come sooner than this need no placeholders, which would only flash up. */
const SLOW_AFTER = 500;

export interface CardState {
  /** Placeholders show while it is "loading"; a level that has just been asked for is "quiet". */
  phase: 'loading' | 'quiet' | 'shown' | 'failed';
  /** The level that the card is about; none while the levels of another stage are on their way. */
  levelId: Id | null;
  /** Its details. A locked level has none. */
  info: LevelInfo | null;
  due?: DueEvent<CardEvent>;
}

export type CardEvent =
  /** The row of levels is being loaded, of another stage or once more. */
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

/** What the card of the selected level shows, besides what the row of levels knows of it. */
export function cardState(state: CardState, event: CardEvent): CardState {
  const { levelId, info } = state;
  switch (event.type) {
    case 'levelsAsked':
      return event.isOtherStage ? startCard(null) : { phase: 'loading', levelId, info };
    case 'levelAsked': {
      const isSame = event.levelId === levelId;
      // A level that is loaded once more keeps its missions until the new ones are here.
      const next = { levelId: event.levelId, info: isSame ? info : null };
      const hasPlaceholders = state.phase === 'loading' && (isSame || !info);
      return hasPlaceholders
        ? { ...next, phase: 'loading' }
        : { ...next, phase: 'quiet', due: { event: { type: 'isSlow' }, after: SLOW_AFTER } };
    }
    case 'isSlow':
      // It may come together with the details, before they are drawn.
      return state.phase === 'quiet' ? { phase: 'loading', levelId, info } : state;
    case 'loaded':
      return { phase: 'shown', levelId, info: event.info };
    case 'lockedPicked':
      return { phase: 'shown', levelId: event.levelId, info: null };
    case 'failed':
      return { phase: 'failed', levelId, info: null };
  }
}
