import type { ScoreDetail } from '../messages';

const GREEN = '#1EB91A';
const AMBER = '#E5A72B';
const RED = '#E6592C';

export function colorOf({ type, value = 0 }: ScoreDetail) {
  if (type === 'ACCURACY') return GREEN;
  if (type === 'PRONOUNCE') return value >= 75 ? GREEN : value >= 50 ? AMBER : RED;
  return value < 3 ? GREEN : value <= 7 ? AMBER : RED;
}
