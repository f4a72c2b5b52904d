import { CommonColors } from '#/theme/colors';

const EASY = { level: 'Dễ', color: 'rgba(0, 132, 70, 0.8)' };
const MIDDLE = { level: 'Vừa', color: 'rgba(255, 175, 20, 0.8)' };
const HARD = { level: 'Khó', color: 'rgba(231, 59, 48, 0.8)' };

/** The name and colour of a video's difficulty, by its level from A1 to C2. */
export function convertLevel(code?: string | null) {
  if (code === 'A1' || code === 'A2') return EASY;
  if (code === 'B1' || code === 'B2') return MIDDLE;
  return HARD;
}

/** The colour for a pronunciation score from 0 to 100. Grey if there is no score. */
export function getColorPronunciation(score?: number | null) {
  if (typeof score !== 'number' || !(score <= 100)) return CommonColors.shadow3;
  if (score < 50) return '#FF3A30';
  return score < 75 ? CommonColors.orange : 'rgb(91,180,98)';
}
