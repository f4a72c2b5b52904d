export interface SubtitleLine {
  /** Milliseconds. */
  start_time: number;
  end_time: number;
  script_en?: string;
}

/** Milliseconds that a line shows ahead of its own times, so that the eye is there before the voice. */
const AHEAD = 250;

/** The index of the line that belongs to a position in seconds; -1 between lines. */
export const lineAt = (lines: readonly SubtitleLine[], time: number) =>
  lines.findIndex(
    ({ start_time, end_time }) =>
      start_time - AHEAD < time * 1000 && time * 1000 < end_time - AHEAD,
  );
