import { LESSON_LEARN, type LessonLearn } from '#/constants/word-lesson-codes';

/**
 * One variant of an exercise. The server sends a lesson as a list of items, which are words or phrases. An
 * item is a list of exercises, and an exercise is a list of variants, one for each answer mode.
 *
 * The player needs a list of groups instead: one for each item, and a last one for the videos of all items.
 * Each group has four phases: an easy pass, a harder one, the videos, and the reviews. A phase can be empty.
 */
interface Variant {
  type: string;
}
type Exercise<V> = V[];
type Phase<V> = Exercise<V>[];
export type ShapedLesson<V extends Variant = Variant> = Phase<V>[][];

/** The player's position in a lesson: the group, the phase and the exercise. */
export interface LearnWordIndex {
  indexNow: number;
  step: number;
  flow: number;
}

type Kinds = readonly LessonLearn[];

const FIRST_PASS: Kinds[] = [
  [
    LESSON_LEARN.LEARN_SENTENCE_CODE_SWITCHING_WORD,
    LESSON_LEARN.LEARN_SENTENCE_CODE_SWITCHING_PHRASE,
  ],
  [
    LESSON_LEARN.LEARN_LISTEN_ARRANGE_WORD,
    LESSON_LEARN.LEARN_LISTEN_ARRANGE_WORD_SPEAK_MODE,
    LESSON_LEARN.LEARN_CHOOSE_MEANING_PHRASE,
  ],
  [
    LESSON_LEARN.LEARN_SPEAKING_WORD,
    LESSON_LEARN.LEARN_SPEAKING_WORD_TYPE_MODE,
    LESSON_LEARN.LEARN_SPEAKING_PHRASE,
  ],
];

const SECOND_PASS: Kinds[] = [
  [LESSON_LEARN.LEARN_DRAG_DROP_WORD, LESSON_LEARN.LEARN_CHOOSE_EXAMPLE_PHRASE],
  [
    LESSON_LEARN.LEARN_GUESSING_IMAGE_WORD,
    LESSON_LEARN.LEARN_GUESSING_IMAGE_WORD_SPEAK_MODE,
    LESSON_LEARN.LEARN_CHOOSE_SENTENCE_PHRASE,
  ],
  [
    LESSON_LEARN.LEARN_GUESSING_SENTENCE_WORD,
    LESSON_LEARN.LEARN_GUESSING_SENTENCE_WORD_SPEAK_MODE,
    LESSON_LEARN.LEARN_LISTEN_ARRANGE_PHRASE,
  ],
];

const VIDEO: Kinds[] = [
  [
    LESSON_LEARN.LEARN_LISTEN_VIDEO_WORD,
    LESSON_LEARN.LEARN_LISTEN_VIDEO_WORD_TYPE_MODE,
    LESSON_LEARN.LEARN_LISTEN_VIDEO_WORD_SPEAK_MODE,
  ],
];

const REVIEWS: Kinds = Object.values(LESSON_LEARN).filter((kind) => kind.startsWith('PRACTICE_'));

const isOf = (kinds: Kinds, exercise: Exercise<Variant>) =>
  (kinds as readonly (string | undefined)[]).includes(exercise[0]?.type);

/** The item's first exercise for each set of kinds. Sets without an exercise are left out. */
const firstOfEach = <V extends Variant>(sets: Kinds[], item: Exercise<V>[]) =>
  sets.flatMap((kinds) => {
    const exercise = item.find((candidate) => isOf(kinds, candidate));
    return exercise ? [exercise] : [];
  });

/** Puts the exercises of a lesson into teaching order. The videos of all items come at the very end. */
export function handleFormatDataLearnFeed<V extends Variant>(
  items?: Exercise<V>[][] | null,
): ShapedLesson<V> {
  const known = items ?? [];
  const groups = known.map((item) => [
    firstOfEach(FIRST_PASS, item),
    firstOfEach(SECOND_PASS, item),
    [],
    item.filter((exercise) => isOf(REVIEWS, exercise)),
  ]);
  return [...groups, [[], [], known.flatMap((item) => firstOfEach(VIDEO, item)), []]];
}

/**
 * The position of the next exercise, beginning with the given phase. If no exercise is left, the position is
 * behind the last group.
 */
function firstFrom(lesson: ShapedLesson, group: number, phase: number): LearnWordIndex {
  for (let indexNow = group; indexNow < lesson.length; indexNow++) {
    const phases = lesson[indexNow]!;
    const from = indexNow === group ? phase : 0;
    const step = phases.findIndex((exercises, index) => index >= from && exercises.length > 0);
    if (step >= 0) return { indexNow, step, flow: 0 };
  }
  return { indexNow: lesson.length, step: 0, flow: 0 };
}

const START: LearnWordIndex = { indexNow: 0, step: 0, flow: 0 };

export const getFirstIndex = (lesson: ShapedLesson) => firstFrom(lesson, 0, 0);

export function indexUpLearWord(lesson: ShapedLesson, { indexNow, step, flow } = START) {
  const exercises = lesson[indexNow]?.[step] ?? [];
  if (flow + 1 < exercises.length) return { indexNow, step, flow: flow + 1 };
  return firstFrom(lesson, indexNow, step + 1);
}

/**
 * The player's next position when the learner skips an item. It leaves out the rest of the current phase,
 * and the item's next phase.
 */
export const indexUpStepLearnWord = (lesson: ShapedLesson, { indexNow, step } = START) =>
  firstFrom(lesson, indexNow, step + 2);
