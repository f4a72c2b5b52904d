import type { EmotionOption } from '#/features/course/retention/records';

interface Mood {
  isPositive: boolean;
  color: string;
  /** The mood's name in analytics. */
  name: string;
}

const MOODS = new Map<string | undefined, Mood>([
  ['POSITIVE_HIGH_ENERGY', { isPositive: true, color: '#FDB022', name: 'yellow' }],
  ['NEGATIVE_HIGH_ENERGY', { isPositive: false, color: '#F97066', name: 'red' }],
  ['POSITIVE_LOW_ENERGY', { isPositive: true, color: '#47CD89', name: 'green' }],
  ['NEGATIVE_LOW_ENERGY', { isPositive: false, color: '#8098F9', name: 'blue' }],
]);

/**
 * Returns the mood's colour and its other data. Undefined for a kind of mood that this version of the app
 * doesn't know.
 */
export const moodOf = ({ type }: EmotionOption) => MOODS.get(type);
