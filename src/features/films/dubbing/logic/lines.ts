import type { DubScript, WordScore } from '#/features/films/videos/records';

import type { DubSpeakItem } from '../requests';

/** A line to dub, with the result of the learner's last scored take. */
export interface DubbedLine extends DubScript {
  /** `start_time` and `end_time` are in milliseconds from the film's start. */
  start_time: number;
  end_time: number;
  /** The scores of the line's words. */
  result?: WordScore[];
  /** The take's address at the speech service. */
  audio?: string;
  /** The take's score, from 0 to 1. */
  score?: number;
  /**
   * The factor by which the film was slowed down during the take: 1 or 4/3. Absent until the line has been
   * dubbed.
   */
  timeMultiply?: number;
}

/** Turns the times of the lines into numbers, and sorts the lines in the order of the film. */
export const linesOf = (scripts: readonly DubScript[] = []): DubbedLine[] =>
  scripts
    .map((script) => ({
      ...script,
      start_time: Number(script.start_time) || 0,
      end_time: Number(script.end_time) || 0,
    }))
    .sort((a, b) => (a.number_order ?? 0) - (b.number_order ?? 0));

const isDubbed = ({ timeMultiply }: DubbedLine) => timeMultiply !== undefined;

/**
 * The cards that the learner can reach: all lines up to the one after the last dubbed line, or up to `place`
 * if that is further on. After the last line comes `undefined`, for the card that ends the dub.
 */
export const openCards = (lines: readonly DubbedLine[], place = 0) =>
  [...lines, undefined].slice(
    0,
    lines.length && Math.max(lines.findLastIndex(isDubbed) + 2, place + 1),
  );

/** The shortest recording time, in milliseconds. A shorter take couldn't contain a word. */
const LEAST_WINDOW = 700;

/** How long a take of the line is recorded, in milliseconds. */
export const windowOf = ({ start_time, end_time }: DubbedLine, timeMultiply: number) =>
  Math.max(end_time - start_time, LEAST_WINDOW) * timeMultiply;

/**
 * Whether the film has played the line. A line counts as played `stopsBefore` milliseconds before its end,
 * so that nothing of the next line is heard. A line that is shorter than `stopsBefore` has to play to its
 * end. `position` is in milliseconds, too.
 */
export function hasPlayed(
  { start_time, end_time }: DubbedLine,
  position: number,
  stopsBefore: number,
) {
  const stop = end_time - stopsBefore;
  return position >= (stop > start_time ? stop : end_time);
}

/** The total score of a dub, from 0 to 100. A line that was skipped counts as 0. */
export function totalOf(lines: readonly DubbedLine[]) {
  const sum = lines.reduce((total, { score = 0 }) => total + score, 0);
  // The small number makes up for rounding errors: 0.57 * 100 is slightly less than 57.
  return Math.floor((sum / (lines.length || 1)) * 100 + 1e-6);
}

/**
 * The lines of a dub in the form in which they are saved. With `hasEnds`, they include their end times,
 * which film lessons leave out.
 */
export const speakDataOf = (lines: readonly DubbedLine[], hasEnds: boolean): DubSpeakItem[] =>
  lines.map(({ id, start_time, end_time, audio, timeMultiply = 1 }) => ({
    script_id: id,
    start_time: start_time / 1000,
    ...(hasEnds && { end_time: end_time / 1000 }),
    audio_dub: audio,
    speed: 1 / timeMultiply,
  }));
