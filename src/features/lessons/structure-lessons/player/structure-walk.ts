import { isRight } from '../drills/choices';
import type { StructLessonData, StructStep } from '../step';

/** Whether a step can be played. An introduction needs content, and a drill needs a right answer. */
function isPlayable(step: StructStep) {
  switch (step.type) {
    case 'LEARN_INSTRUCTION_STRUCTURE':
      return !!step.data;
    case 'LEARN_CHOOSE_IMAGE_STRUCTURE':
    case 'LEARN_CHOOSE_WORD_STRUCTURE':
    case 'LEARN_CHOOSE_MULTIPLE_STRUCTURE':
      return !!step.data?.answers?.some((answer) => isRight(answer, step.data));
    case 'LEARN_ARRANGE_STRUCTURE_1':
    case 'LEARN_ARRANGE_STRUCTURE_2':
      return !!step.data?.answers?.length;
    default:
      return false;
  }
}

/** Lists the playable steps of all groups. Returns undefined if there are none. */
export function shapeStructureLesson({ data_detail, turn_play }: StructLessonData) {
  const turns = (data_detail ?? [])
    .flatMap((group, indexNow) =>
      group.map((record, step) => ({ record, cursor: { indexNow, step } })),
    )
    .filter(({ record }) => isPlayable(record));
  return turns.length ? { turns, turnPlay: turn_play } : undefined;
}

export function picturesOf(step?: StructStep) {
  if (step?.type === 'LEARN_CHOOSE_IMAGE_STRUCTURE') return step.data?.answers ?? [];
  return step?.type === 'LEARN_CHOOSE_WORD_STRUCTURE' ? [step.data?.thumbnail] : [];
}
