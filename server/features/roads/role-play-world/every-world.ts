import type { CourseMedia } from '../../../course/media-for';
import { buildWorld } from './build-world';
import { island } from './island';
import { town } from './town';

/** By their topics' ids. */
export const worlds = new Map([
  [1, town],
  [2, island],
]);

/** All that the worlds can ask for, for making its media and for checking it. */
export const everyWorld = (media: CourseMedia) =>
  [...worlds.values()].map((written) => {
    const world = buildWorld(written, media);
    const stages = Object.values(world.dialogues?.dialogues ?? {})
      .flatMap(({ conditions = [] }) => conditions)
      .flatMap(({ stages = [] }) => stages);
    // Nobody says them but the learner. The ear is tried with these voices.
    for (const { asr_text } of stages) if (asr_text) media.line(asr_text, 'woman');
    return world;
  });
