import type { DueEvent } from '#/hooks/due-event';

/** `faded` is a wrong picture after its mark. */
type Look = 'idle' | 'held' | 'marked' | 'faded';

export interface PictureCard {
  look: Look;
  /** It was pressed, or has shown itself. */
  isDone: boolean;
  due?: DueEvent<PictureCardEvent>;
}

export type PictureCardEvent =
  'touch' | 'touchEnd' | 'release' | 'press' | 'fade' | 'giveAway' | 'mark';

/** A touch that ends may still turn out to be a press. */
const RELEASE_AFTER = 300;
/** Long enough to see the red. */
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
