import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { mediaAddress, pictureOf, type Asker } from '../core/media';
import { ownName, withoutName } from '../core/own-name';
import { lessonMedia, type LessonMedia } from './lesson-media';

export interface CourseMedia extends LessonMedia {
  /** One of the road's own pictures. */
  picture(name: string): string;
  /** The film of a talk with somebody who listens. */
  filmedTalk(name: string): string;
  /** The address of the survey form. */
  survey(): string;
}

export const mediaFor = (asker: Asker): CourseMedia => ({
  ...lessonMedia((path) => mediaAddress(asker, path)),
  picture: (name) => pictureOf(asker, name),
  filmedTalk: (name) => mediaAddress(asker, `${name}.mp4`),
  survey: () => `http://${asker.headers.host}/survey`,
});

const paths = lessonMedia((below) => below);

/** The voice of a sentence or a word of the course, whatever its capitals and signs. */
export function voicePath(text: string) {
  const voices = [paths.voice(text), paths.line(text, 'woman'), paths.line(text, 'man')];
  return voices.find((each) => existsSync(join(__dirname, 'media', each)));
}

/** No voice has the learner's own name: one that leaves it out says the rest. */
export function voiceOf(asker: Asker, text: string) {
  const path = voicePath(text) ?? voicePath(withoutName(text, ownName(asker.learner)));
  return path && mediaAddress(asker, path);
}
