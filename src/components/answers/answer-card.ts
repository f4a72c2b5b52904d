import type { DueEvent } from '#/hooks/due-event';

type Look = 'idle' | 'pressed' | 'revealed' | 'greyed';

export interface AnswerCard {
  look: Look;
  /** Takes no more touches: it was pressed, gave itself away, or its screen holds it. */
  isLocked: boolean;
  due?: DueEvent<AnswerCardEvent>;
}

export type AnswerCardEvent =
  | 'touch'
  | 'touchEnd'
  | 'release'
  | 'press'
  | 'giveAway'
  | 'reveal'
  | 'grey'
  | 'newQuestion'
  | 'lock'
  | 'unlock';

/** The press is felt first; the judgement follows as a second beat. */
const REVEAL_AFTER = 150;
/** Long enough for the shake to end and the red to be read. */
const GREY_AFTER = 700;
const RELEASE_AFTER = 300;

export const START: AnswerCard = { look: 'idle', isLocked: false };

export function answerCard(
  card: AnswerCard,
  event: AnswerCardEvent,
  isCorrect: boolean,
): AnswerCard {
  switch (event) {
    case 'touch':
      return card.isLocked ? card : { look: 'pressed', isLocked: false };
    case 'touchEnd':
      // The touch may still turn out to be a press; a slide off the card never does.
      return card.look === 'pressed' && card.due?.event !== 'reveal'
        ? { ...card, due: { event: 'release', after: RELEASE_AFTER } }
        : card;
    case 'release':
      return { ...card, look: 'idle', due: undefined };
    case 'press':
    case 'giveAway':
      if (card.isLocked) return card;
      return {
        look: event === 'press' ? 'pressed' : card.look,
        isLocked: true,
        due: { event: 'reveal', after: REVEAL_AFTER },
      };
    case 'reveal':
      return {
        ...card,
        look: 'revealed',
        due: isCorrect ? undefined : { event: 'grey', after: GREY_AFTER },
      };
    case 'grey':
      return { ...card, look: 'greyed', due: undefined };
    case 'newQuestion':
      // The lock belongs to the screen, which opens the card again through `canClick`.
      return { look: 'idle', isLocked: card.isLocked };
    case 'lock':
      return { ...card, isLocked: true };
    case 'unlock':
      return { ...card, isLocked: false };
  }
}
