import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { lessonMedia } from '../../../course/lesson-media';

/** The gestures that the animated figures can make. Their animations use the same names. */
const GESTURES = ['wave', 'think', 'thumbs_up'] as const;
export type Gesture = (typeof GESTURES)[number];

const files = lessonMedia((path) => join(__dirname, '../../../course/media', path));

/** The gesture that a figure makes as it begins a line, and the movements of its mouth. */
export function actingOf(text: string, voice: 'woman' | 'man', how?: string) {
  const cmus = JSON.parse(readFileSync(files.lips(text, voice), 'utf8')) as unknown[];
  return { action: GESTURES.filter((gesture) => gesture === how), words: [{ cmus }] };
}
