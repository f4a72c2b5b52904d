import type { DubScript, WordScore } from '#/features/films/videos/records';

import type { DubSpeakItem } from '../requests';

/** A line to dub, with what the learner's last scored take of it has brought. */
export interface DubbedLine extends DubScript {
  /** Milliseconds from the film's start. */
  start_time: number;
  end_time: number;
  /** The scores of its words. */
  result?: WordScore[];
  /** The take, as the speech service keeps it. */
  audio?: string;
  /** From 0 to 1. */
  score?: number;
  /** How much longer than the line the take is: the film ran slower. Its mark of being dubbed. */
  timeMultiply?: number;
}

/** The lines in the order of the film, whatever order they came in. */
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
 * The cards that can be reached, up to `place` also without a take. The last one of all, after the
 * lines, has none: it closes the dub.
 */
export const openCards = (lines: readonly DubbedLine[], place = 0) =>
  [...lines, undefined].slice(
    0,
    lines.length && Math.max(lines.findLastIndex(isDubbed) + 2, place + 1),
  );

/** Milliseconds. No shorter take holds a word. */
const LEAST_WINDOW = 700;

/** For so long the learner is recorded. */
export const windowOf = ({ start_time, end_time }: DubbedLine, timeMultiply: number) =>
  Math.max(end_time - start_time, LEAST_WINDOW) * timeMultiply;

/**
 * Whether the film has played a line: it stops a little before the line's end, so that nothing of the
 * next one is heard. A line that is no longer than that plays to its end.
 */
export function hasPlayed(
  { start_time, end_time }: DubbedLine,
  position: number,
  stopsBefore: number,
) {
  const stop = end_time - stopsBefore;
  return position >= (stop > start_time ? stop : end_time);
}

/** From 0 to 100. A line that was left out counts as 0. */
export function totalOf(lines: readonly DubbedLine[]) {
  const sum = lines.reduce((total, { score = 0 }) => total + score, 0);
  // Fractions such as 0.57 come out of their product a hair too small.
  return Math.floor((sum / (lines.length || 1)) * 100 + 1e-6);
}

/** What is saved of the takes. The older kind of dub names no ends. */
export const speakDataOf = (lines: readonly DubbedLine[], hasEnds: boolean): DubSpeakItem[] =>
  lines.map(({ id, start_time, end_time, audio, timeMultiply = 1 }) => ({
    script_id: id,
    start_time: start_time / 1000,
    ...(hasEnds && { end_time: end_time / 1000 }),
    audio_dub: audio,
    speed: 1 / timeMultiply,
  }));
