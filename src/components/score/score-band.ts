import { CommonColors } from '#/theme/colors';

/** The lowest score, in percent, with which a pronunciation passes. */
export const PASS_SCORE = 75;
/** A pronunciation with a lower score is weak. */
export const WEAK_SCORE = 50;

interface Band {
  color: string;
  track: string;
  shadow: string;
}

const band = (color: string, shadow: string, track = shadow): Band => ({ color, track, shadow });

const NO_SCORE = band(CommonColors.gray6, 'rgba(0, 0, 0, 0.16)');
const WEAK = band(CommonColors.red4, 'rgba(255, 0, 0, 0.16)');
const MIDDLE = band(CommonColors.yellow2, 'rgba(255, 204, 0, 0.16)');
const GOOD = band(CommonColors.green, 'rgba(0, 192, 65, 0.16)', CommonColors.green2);

/** The colours for a score in percent. The score is `undefined` if there is none. */
export function scoreBand(score: number | undefined) {
  if (score === undefined) return NO_SCORE;
  if (score < WEAK_SCORE) return WEAK;
  return score < PASS_SCORE ? MIDDLE : GOOD;
}

export interface ScorePalette {
  weak: string;
  middle: string;
  good: string;
  /** The colour if the score is missing or above 100. */
  none: string;
}

/**
 * The colour for a score on screens that have a palette of their own. The score isn't rounded: 74.9 doesn't
 * pass.
 */
export function scoreColor(score: number | undefined, palette: ScorePalette) {
  if (score === undefined || score > 100) return palette.none;
  if (score < WEAK_SCORE) return palette.weak;
  return score < PASS_SCORE ? palette.middle : palette.good;
}
