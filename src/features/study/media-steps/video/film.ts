import { osName } from '#/platform/device';

/** All timestamps are milliseconds from the start of the video. */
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
/** A clip counts as over this much before its end, so that the pause lands on time. */
const LOOK_AHEAD = isAndroid ? 240 : 180;
/** For so long a player may go on reporting from where it was, after it has been sent elsewhere. */
const SEEK_TIME = 1000;

export interface Film {
  phase: 'leadIn' | 'question' | 'reply' | 'outro' | 'finished';
  /** Of the current question. */
  index: number;
  /** The one whose reply is playing. */
  answer?: VideoAnswer;
  /** Where the last clip ended. */
  position: number;
  /** Where the player is to go: a new value for each jump, until it has landed. */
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
  // With a start of 0 it plays on from where it is.
  const jump = jumpTo(questions[index]?.intro_start_timestamp || undefined);
  return { ...film, phase: 'leadIn', index, jump };
}

function afterQuestion(film: Film, position: number, questions: VideoQuestion[]): Film {
  const done = { ...film, position, answer: undefined };
  if (film.index + 1 < questions.length) return leadIn(done, film.index + 1, questions);
  const outro = questions[film.index]?.outro_start_timestamp;
  return outro ? { ...done, phase: 'outro', jump: jumpTo(outro) } : { ...done, phase: 'finished' };
}

/** Phones don't tell when a seek has landed: only the position shows that it hasn't. */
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

/** One video holds every clip: a lead-in for each question, a reply for each answer, and an outro. */
export function nextFilm(film: Film, event: FilmEvent, questions: VideoQuestion[]): Film {
  if (event.type === 'pick') {
    if (film.phase !== 'question') return film;
    const { answer } = event;
    return { ...film, phase: 'reply', answer, jump: jumpTo(answer.answer_start_timestamp) };
  }
  if (isStill(film)) return film;

  switch (event.type) {
    case 'ready':
      // Some players tell of a first picture after each seek.
      if (film.isReady || film.phase !== 'leadIn') return film;
      return leadIn({ ...film, isReady: true }, film.index, questions);
    case 'progress':
      if (isFromBeforeJump(film, event.position)) return film;
      return playOn(film.jump ? { ...film, jump: undefined } : film, event.position, questions);
    case 'end':
      return { ...film, phase: 'finished' };
  }
}
