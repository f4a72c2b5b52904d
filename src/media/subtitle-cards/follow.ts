/** A line of a film. */
export interface SubtitleLine {
  id?: number | string;
  /** Milliseconds from the start of the film. */
  start_time: number;
  end_time: number;
  script_en?: string;
  script_vi?: string;
}

/** As a lesson gives it: its times may be texts. */
export type RawSubtitleLine = Omit<SubtitleLine, 'start_time' | 'end_time'> & {
  start_time?: number | string;
  end_time?: number | string;
};

/** Lines in the order in which they are spoken. */
export const inOrder = (lines: readonly RawSubtitleLine[] = []): SubtitleLine[] =>
  lines
    .map((line) => ({
      ...line,
      start_time: Number(line.start_time) || 0,
      end_time: Number(line.end_time) || 0,
    }))
    .sort((a, b) => a.start_time - b.start_time);

/** Milliseconds that a card comes ahead of its line, so that the eye is there before the voice. */
const AHEAD = 300;

/**
 * The last card that a press leads to. A line that goes on to the film's end is none: it would be over
 * at once. -1 where there is no such card, as before the film's length is known.
 */
export function lastReachable(lines: readonly SubtitleLine[], duration: number) {
  const atEnd = lines.findIndex(({ end_time }) => end_time >= duration * 1000);
  return (atEnd < 0 ? lines.length : atEnd) - 1;
}

/** Whether no line has begun at a position in seconds. */
export const isBeforeAll = ([first]: readonly SubtitleLine[], position: number) =>
  first !== undefined && position * 1000 < first.start_time;

/** The card for a position in seconds; none where the one in view stays, as between two lines. */
export function cardAt(lines: readonly SubtitleLine[], position: number, last: number) {
  if (isBeforeAll(lines, position)) return 0;

  const time = position * 1000 + AHEAD;
  const spoken = lines.findIndex(
    ({ start_time, end_time }) => start_time <= time && time <= end_time,
  );
  if (spoken >= 0) return spoken;
  const end = lines[last]?.end_time;
  return end !== undefined && time >= end ? last : undefined;
}
