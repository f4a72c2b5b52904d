import type { Sentence } from '../../course/content/types';
import type { StudyMedia } from '../course/types';

/** Nora stands behind the counter. The learner's side has a man's voice, so that nobody mixes them up. */
export const nora = (media: StudyMedia, [en]: Sentence) => ({
  character_1: en,
  audio: media.line(en, 'woman'),
  icon: media.picture('lesson-barista'),
});

export const guest = (media: StudyMedia, [en]: Sentence) => ({
  character_2: en,
  audio: media.line(en, 'man'),
  icon: media.picture('lesson-colleague'),
});
