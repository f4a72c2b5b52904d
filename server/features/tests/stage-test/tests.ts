/*
 * Turns the content of a stage into its finished test, by running it with recipes for the given
 * media and numbering the drafts. Nothing is kept between calls, so the ids depend on the content
 * alone. A stage without content gets no sections.
 */
import type { TestQuestion } from '../../../../src/features/tests/stage-test/records';
import type { LessonMedia } from '../../../course/lesson-media';
import { stages } from '../../../course/levels';
import { stage1 } from './content/stage-1';
import { stage2 } from './content/stage-2';
import { stage3 } from './content/stage-3';
import type { Sections } from './draft';
import { passageNamed } from './listening-questions';
import { recipes, type TestContent } from './recipes';

const contents: Partial<Record<number, TestContent>> = { 1: stage1, 2: stage2, 3: stage3 };

export function testOf(stageId: number, media: LessonMedia): Sections {
  const drafts = contents[stageId]?.(recipes(media), passageNamed) ?? {};
  // The count runs on through all sections, so the first stage has 101 to 123. A stage has room
  // for 100 questions: the next would be 201, which belongs to the second stage.
  let id = stageId * 100;
  return Object.fromEntries(
    Object.entries(drafts).map(([section, questions]) => [
      section,
      questions.map((draft): TestQuestion => ({ question_id: (id += 1), ...draft })),
    ]),
  );
}

/** The tests of all stages, for generating and checking their pictures and sounds. */
export const everyStageTest = (media: LessonMedia) =>
  stages.map(({ id }) => ({ stageId: id, sections: testOf(id, media) }));
