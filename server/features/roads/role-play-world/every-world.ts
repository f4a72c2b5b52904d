import type { Dialogue } from '../../../../src/features/roads/role-play-world/records';
import type { CourseMedia } from '../../../course/media-for';
import { buildWorld } from './build-world';
import { island } from './island';
import { town } from './town';

/** The worlds by the ids of their topics. */
export const worlds = new Map([
  [1, town],
  [2, island],
]);

/** All stages of a world's dialogues. */
export const stagesOf = (dialogues: Record<string, Dialogue>) =>
  Object.values(dialogues)
    .flatMap(({ conditions = [] }) => conditions)
    .flatMap(({ stages = [] }) => stages);

/** Builds all worlds, and so asks `media` for every file that they need. */
export const everyWorld = (media: CourseMedia) =>
  [...worlds.values()].map((written) => {
    const world = buildWorld(written, media);
    // In the app, only the learner says these sentences. Their recordings are for testing the ear.
    for (const { asr_text } of stagesOf(world.dialogues?.dialogues ?? {})) {
      if (asr_text) media.line(asr_text, 'woman');
    }
    return world;
  });
