import { osName } from '#/platform/device';

/**
 * An interactive film is a single video with a lead-in to each question, a reply to each answer, and an
 * outro. All timestamps are milliseconds from the video's start.
 */
export interface VideoAnswer {
  answer_en?: string;
  answer_vi?: string;
  answer_start_timestamp?: number;
  answer_end_timestamp?: number;
}

export interface VideoQuestion {
  question_en?: string;
  question_vi?: string;
  answers?: VideoAnswer[];
  intro_start_timestamp?: number;
  intro_end_timestamp?: number;
  outro_start_timestamp?: number;
  outro_end_timestamp?: number;
}

export interface InteractiveVideo {
  video?: string;
  questions?: VideoQuestion[];
}

const isAndroid = osName === 'android';
/** Milliseconds between two positions that the player reports. */
export const PROGRESS_INTERVAL = isAndroid ? 150 : 50;
/**
 * A lead-in or a reply counts as over this many milliseconds before its end, so that the player pauses or
 * jumps before the next clip starts.
 */
const LOOK_AHEAD = isAndroid ? 240 : 180;
/**
 * How long a seek may take, in milliseconds. Until it is done, the film may continue from its old position.
 */
const SEEK_TIME = 1000;

export interface Film {
  phase: 'leadIn' | 'question' | 'reply' | 'outro' | 'finished';
  /** The index of the current question. */
  index: number;
  /** The answer whose reply is playing. */
  answer?: VideoAnswer;
  /** The position at which the last clip ended, in milliseconds. */
  position: number;
  /**
   * The position that the player must jump to. Removed once the player is there. Each jump is a new object,
   * so that the player notices it even if the position is the same.
   */
  jump?: { to: number };
  isReady: boolean;
}

export type FilmEvent =
  | { type: 'ready' }
  | { type: 'progress'; position: number }
  | { type: 'pick'; answer: VideoAnswer }
  | { type: 'end' };

export const OPENING: Film = { phase: 'leadIn', index: 0, position: 0, isReady: false };

const jumpTo = (to?: number) => (to === undefined ? undefined : { to });

function leadIn(film: Film, index: number, questions: VideoQuestion[]): Film {
  // If the lead-in has no start, or starts at 0, the film continues without a jump.
  const jump = jumpTo(questions[index]?.intro_start_timestamp || undefined);
  return { ...film, phase: 'leadIn', index, jump };
}

function afterQuestion(film: Film, position: number, questions: VideoQuestion[]): Film {
  const done = { ...film, position, answer: undefined };
  if (film.index + 1 < questions.length) return leadIn(done, film.index + 1, questions);
  const outro = questions[film.index]?.outro_start_timestamp;
  return outro ? { ...done, phase: 'outro', jump: jumpTo(outro) } : { ...done, phase: 'finished' };
}

/**
 * Whether the player hasn't made the jump yet. Phones don't report when a seek is done, so this is inferred
 * from the position.
 */
function isFromBeforeJump({ jump, position: from }: Film, position: number) {
  const distance = Math.abs(position - from);
  return jump !== undefined && distance < SEEK_TIME && distance < Math.abs(position - jump.to);
}

function playOn(film: Film, position: number, questions: VideoQuestion[]): Film {
  const question = questions[film.index];
  const hasReached = (end?: number) => end !== undefined && position >= end - LOOK_AHEAD;

  if (film.phase === 'leadIn' && hasReached(question?.intro_end_timestamp)) {
    return question?.answers?.length
      ? { ...film, phase: 'question', position }
      : afterQuestion(film, position, questions);
  }
  if (film.phase === 'reply' && hasReached(film.answer?.answer_end_timestamp)) {
    return afterQuestion(film, position, questions);
  }
  const end = question?.outro_end_timestamp;
  return end && position >= end ? { ...film, phase: 'finished' } : film;
}

export const isStill = ({ phase }: Film) => phase === 'question' || phase === 'finished';

export function nextFilm(film: Film, event: FilmEvent, questions: VideoQuestion[]): Film {
  if (event.type === 'pick') {
    if (film.phase !== 'question') return film;
    const { answer } = event;
    return { ...film, phase: 'reply', answer, jump: jumpTo(answer.answer_start_timestamp) };
  }
  if (isStill(film)) return film;

  switch (event.type) {
    case 'ready':
      // Some players report after each seek that they are ready. Only their first report counts.
      if (film.isReady || film.phase !== 'leadIn') return film;
      return leadIn({ ...film, isReady: true }, film.index, questions);
    case 'progress':
      if (isFromBeforeJump(film, event.position)) return film;
      return playOn(film.jump ? { ...film, jump: undefined } : film, event.position, questions);
    case 'end':
      return { ...film, phase: 'finished' };
  }
}
