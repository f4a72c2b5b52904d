import type { DueEvent } from '#/hooks/due-event';

/** How a picture card looks. `faded` is a wrong picture once its red mark has gone. */
type Look = 'idle' | 'held' | 'marked' | 'faded';

export interface PictureCard {
  look: Look;
  /** Whether the picture was pressed, or has revealed itself. */
  isDone: boolean;
  due?: DueEvent<PictureCardEvent>;
}

export type PictureCardEvent =
  'touch' | 'touchEnd' | 'release' | 'press' | 'fade' | 'giveAway' | 'mark';

/**
 * How long a picture still looks held after a touch has ended, in milliseconds. The event "press" may follow
 * in that time.
 */
const RELEASE_AFTER = 300;
/** How long the red mark of a wrong picture stays, in milliseconds. */
const FADE_AFTER = 500;
const GIVE_AWAY_AFTER = 50;

export const START: PictureCard = { look: 'idle', isDone: false };

export function pictureCard(
  card: PictureCard,
  event: PictureCardEvent,
  isCorrect: boolean,
): PictureCard {
  switch (event) {
    case 'touch':
      return card.isDone ? card : { look: 'held', isDone: false };
    case 'touchEnd':
      return card.isDone ? card : { ...card, due: { event: 'release', after: RELEASE_AFTER } };
    case 'release':
      return START;
    case 'press':
      return {
        look: 'marked',
        isDone: true,
        due: isCorrect ? undefined : { event: 'fade', after: FADE_AFTER },
      };
    case 'fade':
      return { look: 'faded', isDone: true };
    case 'giveAway':
      return card.isDone
        ? card
        : { ...card, isDone: true, due: { event: 'mark', after: GIVE_AWAY_AFTER } };
    case 'mark':
      return { look: 'marked', isDone: true };
  }
}
