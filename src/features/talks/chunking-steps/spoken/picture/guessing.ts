import type { DueEvent } from '#/hooks/due-event';

import type { AnswerWithPictureData, SpokenReply } from '../../content';

/** A wrong answer is followed by the question again, up to this many times in all. */
const TRIES = 3;

/** Milliseconds from the learner's words to what the character says to them. */
const REPLY_AFTER = 1000;

type Row =
  | { type: 'line'; isUser?: boolean; text?: string; audio?: string }
  | { type: 'picture'; image: string }
  /** Where the learner's answer will stand. */
  | { type: 'slot' };

export interface Guessing {
  /** The oldest first. They only grow, so each is known by its place. */
  rows: readonly Row[];
  misses: number;
  /** "replied": the reply is in sight, and may still be heard. */
  stage: 'asking' | 'judged' | 'replied';
  /** The answer was right, or the last try. */
  isOver: boolean;
  reply?: SpokenReply;
  /** What is to be heard now, a new value each time. The next question waits for a reply's end. */
  voice?: { audio: string; isReply: boolean };
  due?: DueEvent<GuessingEvent>;
}

export type GuessingEvent =
  /** `luck`, from 0 to 1, picks the reply. */
  | { type: 'hear'; text?: string; audio?: string; luck: number }
  | { type: 'reply' }
  | { type: 'ask' };

/** Only letters and blanks count. */
const spoken = (text = '') => text.replace(/[^a-z ]/gi, '').toLowerCase();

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
      const isRight = spoken(text) === spoken(data.full_sentence);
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

/** Leaves one word of a sentence to read. `luck`, from 0 to 1, says which. */
export function masked(text: string, luck: number) {
  const words = text.split(' ');
  const places = words.flatMap((word, place) => (/[a-z]/i.test(word) ? [place] : []));
  const open = places[Math.floor(luck * places.length)];
  return words
    .map((word, place) => (place === open ? word : word.replace(/[a-z]/gi, '_')))
    .join('  ');
}
