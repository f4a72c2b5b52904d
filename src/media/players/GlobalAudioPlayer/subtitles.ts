export interface SubtitleLine {
  /** Both times are in milliseconds. */
  start_time: number;
  end_time: number;
  script_en?: string;
}

/**
 * How early a line appears, and disappears, in milliseconds. The learner should see it before they hear it.
 */
const AHEAD = 250;

/** The index of the line at a position in seconds, or -1 between lines. */
export const lineAt = (lines: readonly SubtitleLine[], time: number) =>
  lines.findIndex(
    ({ start_time, end_time }) =>
      start_time - AHEAD < time * 1000 && time * 1000 < end_time - AHEAD,
  );
