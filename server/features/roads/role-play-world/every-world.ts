import type { Dialogue } from '../../../../src/features/roads/role-play-world/records';
import type { CourseMedia } from '../../../course/media-for';
import { buildWorld } from './build-world';
import { island } from './island';
import { town } from './town';

/** By their topics' ids. */
export const worlds = new Map([
  [1, town],
  [2, island],
]);

/** All that is said in a world, stage by stage. */
export const stagesOf = (dialogues: Record<string, Dialogue>) =>
  Object.values(dialogues)
    .flatMap(({ conditions = [] }) => conditions)
    .flatMap(({ stages = [] }) => stages);

/** All that the worlds can ask for, for making its media and for checking it. */
export const everyWorld = (media: CourseMedia) =>
  [...worlds.values()].map((written) => {
    const world = buildWorld(written, media);
    // Nobody says them but the learner. The ear is tried with these voices.
    for (const { asr_text } of stagesOf(world.dialogues?.dialogues ?? {})) {
      if (asr_text) media.line(asr_text, 'woman');
    }
    return world;
  });
