import type { DueEvent } from '#/hooks/due-event';

import type { AnswerWithPictureData, SpokenReply } from '../../content';
import { isSaid } from '../../logic/is-said';

/** The number of attempts. The question is asked again after each wrong one except the last. */
const TRIES = 3;

/** The pause between the learner's answer and the character's reply, in milliseconds. */
const REPLY_AFTER = 1000;

type Row =
  | { type: 'line'; isUser?: boolean; text?: string; audio?: string }
  | { type: 'picture'; image: string }
  /** The placeholder for the learner's answer. */
  | { type: 'slot' };

export interface Guessing {
  /** Oldest first. Rows are never removed, so their index identifies them. */
  rows: readonly Row[];
  misses: number;
  /** "replied" means that the character's reply is visible. Its voice may still be playing. */
  stage: 'asking' | 'judged' | 'replied';
  /** Set when the answer was right, or when the last attempt was wrong. */
  isOver: boolean;
  reply?: SpokenReply;
  /**
   * The voice to play now. Each new object starts it again, even with the same address. After a reply, the
   * next question waits for the end of the voice.
   */
  voice?: { audio: string; isReply: boolean };
  due?: DueEvent<GuessingEvent>;
}

export type GuessingEvent =
  /** `luck` is a random number from 0 to 1 that picks the reply. */
  | { type: 'hear'; text?: string; audio?: string; luck: number }
  | { type: 'reply' }
  | { type: 'ask' };

function ask({ rows, misses }: Pick<Guessing, 'rows' | 'misses'>, data: AnswerWithPictureData) {
  const { sentence_en: text, audio, image } = data;
  const asked: Row[] = [];
  if (text || audio) asked.push({ type: 'line', text, audio });
  if (image) asked.push({ type: 'picture', image });
  const next: Guessing = {
    rows: [...rows, ...asked, { type: 'slot' }],
    misses,
    stage: 'asking',
    isOver: false,
    voice: audio ? { audio, isReply: false } : undefined,
  };
  return next;
}

export const openGuessing = (data: AnswerWithPictureData) => ask({ rows: [], misses: 0 }, data);

export function guessing(
  state: Guessing,
  event: GuessingEvent,
  data: AnswerWithPictureData,
): Guessing {
  const { rows, isOver, reply } = state;
  switch (event.type) {
    case 'hear': {
      const { text, audio, luck } = event;
      const isRight = isSaid(data.full_sentence, text);
      const misses = state.misses + (isRight ? 0 : 1);
      const isLast = misses === TRIES;
      const replies =
        (isRight && data.correct_responses) ||
        (!isRight && (isLast ? data.last_wrong_responses : data.wrong_responses)) ||
        [];
      const said: Row = { type: 'line', isUser: true, text: text || '...', audio };
      return {
        rows: rows.map((row) => (row.type === 'slot' ? said : row)),
        misses,
        stage: 'judged',
        isOver: isRight || isLast,
        reply: replies[Math.floor(luck * replies.length)],
        due: { event: { type: 'reply' }, after: REPLY_AFTER },
      };
    }
    case 'reply': {
      const { text, audio } = reply ?? {};
      const line: Row[] = text || audio ? [{ type: 'line', text, audio }] : [];
      const replied: Guessing = {
        ...state,
        rows: [...rows, ...line],
        stage: 'replied',
        due: undefined,
      };
      if (audio) return { ...replied, voice: { audio, isReply: true } };
      return isOver ? replied : ask(replied, data);
    }
    case 'ask':
      return isOver ? state : ask(state, data);
  }
}

/**
 * Masks all words of a sentence but one. `luck` is a random number from 0 to 1 that picks this word. The wide
 * spaces keep the masked words apart.
 */
export function masked(text: string | number, luck: number) {
  const pieces = String(text).trim().split(/(\s+)/);
  const places = pieces.flatMap((piece, place) => (/\p{L}/u.test(piece) ? [place] : []));
  const open = places[Math.floor(luck * places.length)];
  return pieces
    .map((piece, place) => (place === open ? piece : piece.replace(/\p{L}\p{M}*/gu, '_')))
    .join('')
    .replace(/[^\S\n]+/g, '  ');
}
