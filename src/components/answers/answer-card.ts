import type { DueEvent } from '#/hooks/due-event';

type Look = 'idle' | 'pressed' | 'revealed' | 'greyed';

export interface AnswerCard {
  look: Look;
  /** Whether the card ignores touches: it was pressed, has revealed itself, or is locked by its screen. */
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

/** Milliseconds from the press to the verdict, so that the learner sees the press first. */
const REVEAL_AFTER = 150;
/**
 * Milliseconds until a wrong card turns from red to grey, enough for the shake to end and the red to be
 * noticed.
 */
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
      // The card looks pressed for a moment longer, because the event "press" usually follows. It doesn't
      // follow if the finger has slid off the card.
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
      // A new question doesn't unlock the card. Only "unlock" does.
      return { look: 'idle', isLocked: card.isLocked };
    case 'lock':
      return { ...card, isLocked: true };
    case 'unlock':
      return { ...card, isLocked: false };
  }
}
