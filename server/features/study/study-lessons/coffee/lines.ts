import type { DialogueLine } from '../../../../../src/features/talks/chunking-steps/content';
import type { Sentence } from '../../../../course/content/types';
import type { CourseMedia } from '../../../../course/media-for';

/** Who speaks. */
export type Side = (media: CourseMedia, line: Sentence) => DialogueLine;

/** Nora stands behind the counter. The learner's side has a man's voice, so that nobody mixes them up. */
export const nora: Side = (media, [en]) => ({
  character_1: en,
  audio: media.line(en, 'woman'),
  icon: media.picture('lesson-barista'),
});

export const guest: Side = (media, [en]) => ({
  character_2: en,
  audio: media.line(en, 'man'),
  icon: media.picture('lesson-colleague'),
});
