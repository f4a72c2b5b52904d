import type { DialogueLine } from '../../../../../src/features/talks/chunking-steps/content';
import type { Sentence } from '../../../../course/content/types';
import type { CourseMedia } from '../../../../course/media-for';

/** A speaker of a dialogue, as a function that turns a sentence into one of their lines. */
export type Side = (media: CourseMedia, line: Sentence) => DialogueLine;

/** Nora, the barista. Her guest has a man's voice, so that the learner can tell them apart. */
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
