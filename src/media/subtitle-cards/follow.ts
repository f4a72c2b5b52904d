export interface SubtitleLine {
  id?: number | string;
  /** Both times are in milliseconds from the start of the film. */
  start_time: number;
  end_time: number;
  script_en?: string;
  script_vi?: string;
}

/** A line as the server sends it. Its times may be strings. */
export type RawSubtitleLine = Omit<SubtitleLine, 'start_time' | 'end_time'> & {
  start_time?: number | string;
  end_time?: number | string;
};

/** Turns the times of the lines into numbers, and sorts the lines by them. */
export const inOrder = (lines: readonly RawSubtitleLine[] = []): SubtitleLine[] =>
  lines
    .map((line) => ({
      ...line,
      start_time: Number(line.start_time) || 0,
      end_time: Number(line.end_time) || 0,
    }))
    .sort((a, b) => a.start_time - b.start_time);

/** How early a card appears, in milliseconds. The learner should see the line before they hear it. */
const AHEAD = 300;

/**
 * The index of the last card that the arrows lead to. A line that lasts until the film's end doesn't count,
 * because the film returns to its start as soon as the line is over. Returns -1 if there is no such card,
 * for example while the film's length is unknown.
 */
export function lastReachable(lines: readonly SubtitleLine[], duration: number) {
  const atEnd = lines.findIndex(({ end_time }) => end_time >= duration * 1000);
  return (atEnd < 0 ? lines.length : atEnd) - 1;
}

/** Whether a position in seconds is before the first line. */
export const isBeforeAll = ([first]: readonly SubtitleLine[], position: number) =>
  first !== undefined && position * 1000 < first.start_time;

/**
 * The index of the card for a position in seconds. Undefined if the current card should stay, for example
 * between two lines.
 */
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
