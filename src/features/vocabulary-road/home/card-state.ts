import type { Id, LevelInfo, LevelItem } from '#/features/learn-feed/store/road';
import type { DueEvent } from '#/hooks/due-event';

/** Details that come sooner than this need no placeholders, which would only flash up. */
const SLOW_AFTER = 500;

export interface CardState {
  /** Placeholders show while it is "loading"; a level that has just been asked for is "quiet". */
  phase: 'loading' | 'quiet' | 'shown' | 'failed';
  /** The level that the card is about. */
  levelId: Id | null;
  info: LevelInfo | LevelItem | null;
  due?: DueEvent<CardEvent>;
}

export type CardEvent =
  /** The row of levels is being loaded, of another stage or once more. */
  | { type: 'levelsAsked'; isOtherStage: boolean }
  /** `level` is what the row knows of it. */
  | { type: 'levelAsked'; levelId: Id; level?: LevelItem }
  | { type: 'isSlow' }
  | { type: 'loaded'; info: LevelInfo | null }
  /** What is known of a locked level is all that its card shows. */
  | { type: 'lockedPicked'; level: LevelItem }
  | { type: 'failed' };

export const START: CardState = { phase: 'loading', levelId: null, info: null };

/** What the card of the selected level shows. */
export function cardState(state: CardState, event: CardEvent): CardState {
  const { levelId, info } = state;
  switch (event.type) {
    case 'levelsAsked':
      return { phase: 'loading', levelId, info: event.isOtherStage ? null : info };
    case 'levelAsked': {
      // A level that is loaded once more keeps its missions until the new ones are here.
      const known = event.levelId === levelId ? info : null;
      const next = { levelId: event.levelId, info: known ?? event.level ?? null };
      return state.phase === 'loading'
        ? { ...next, phase: 'loading' }
        : { ...next, phase: 'quiet', due: { event: { type: 'isSlow' }, after: SLOW_AFTER } };
    }
    case 'isSlow':
      return { phase: 'loading', levelId, info };
    case 'loaded':
      return { phase: 'shown', levelId, info: event.info };
    case 'lockedPicked':
      return { phase: 'shown', levelId: event.level.id, info: event.level };
    case 'failed':
      return { phase: 'failed', levelId, info: null };
  }
}
