import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { mediaAddress, pictureOf, type Asker } from '../core/media';
import { ownName, withoutName } from '../core/own-name';
import { lessonMedia, type LessonMedia } from './lesson-media';

export interface CourseMedia extends LessonMedia {
  /** One of the course's pictures, such as that of a lesson or a person. */
  picture(name: string): string;
  /** The film of a talk with a person who listens and answers. */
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

/** The path of the voice that says a text of the course, whatever its capitals and punctuation. */
export function voicePath(text: string) {
  const voices = [paths.voice(text), paths.line(text, 'woman'), paths.line(text, 'man')];
  return voices.find((each) => existsSync(join(__dirname, 'media', each)));
}

/**
 * The address of the voice that says a text. If no recording contains the learner's own name, the voice
 * leaves the name out.
 */
export function voiceOf(asker: Asker, text: string) {
  const path = voicePath(text) ?? voicePath(withoutName(text, ownName(asker.learner)));
  return path && mediaAddress(asker, path);
}
