import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { lessonMedia } from '../../../course/lesson-media';

/** Triggers of the figures that talk. */
const GESTURES = ['wave', 'think', 'thumbs_up'] as const;
export type Gesture = (typeof GESTURES)[number];

const files = lessonMedia((path) => join(__dirname, '../../../course/media', path));

/** The gesture with which a figure begins a line, and how its mouth moves. */
export function actingOf(text: string, voice: 'woman' | 'man', how?: string) {
  const cmus = JSON.parse(readFileSync(files.lips(text, voice), 'utf8')) as unknown[];
  return { action: GESTURES.filter((gesture) => gesture === how), words: [{ cmus }] };
}
