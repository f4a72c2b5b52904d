import { LESSON_LEARN, type LessonLearn } from '#/constants/word-lesson-codes';
import {
  getFirstIndex,
  handleFormatDataLearnFeed,
  type LearnWordIndex,
  type ShapedLesson,
} from '#/utils/word-lesson-order';

import type { LearnExercise } from '../exercise';
import type { LearnWordLesson } from '../requests';
import { isPlayable, lacksContent } from './exercise-kinds';

type Groups = ShapedLesson<LearnExercise>;

export type AnswerMode = Required<Pick<LearnWordLesson, 'current_learn_mode' | 'mode_index'>>;

export interface WordLesson {
  groups: Groups;
  /** The number of exercises. All forms of an exercise count as one. */
  length: number;
  first: LearnWordIndex;
  turnPlay?: number;
  /** The answer mode that the learner used last. */
  mode: AnswerMode;
}

export const SPEAKING: AnswerMode = { current_learn_mode: 'SPEAKING', mode_index: 0 };

/** Turns the server's reply into a lesson. Returns undefined if it has no exercises. */
export function shapeWordLesson(reply: LearnWordLesson): WordLesson | undefined {
  const words = reply.data_detail?.map((word) =>
    word.map((forms) => forms.filter((form) => !lacksContent(form))),
  );
  const groups = handleFormatDataLearnFeed(words);
  const { length } = groups.flat(2);
  if (!length) return undefined;
  const mode = {
    current_learn_mode: reply.current_learn_mode ?? SPEAKING.current_learn_mode,
    mode_index: reply.mode_index ?? SPEAKING.mode_index,
  };
  return { groups, length, first: getFirstIndex(groups), turnPlay: reply.turn_play, mode };
}

/** Returns the forms of the exercise at a position, or undefined past the end of the lesson. */
export const variantsAt = (groups: Groups, { indexNow, step, flow }: LearnWordIndex) =>
  groups[indexNow]?.[step]?.[flow];

/** The number of the exercise at a position, counted from 1. */
export function placeOf(groups: Groups, { indexNow, step, flow }: LearnWordIndex) {
  const passesBefore = [
    ...groups.slice(0, indexNow).flat(),
    ...(groups[indexNow] ?? []).slice(0, step),
  ];
  return passesBefore.flat().length + flow + 1;
}

/** Returns the form for the learner's answer mode, or the first one if that form is missing. */
export function variantFor(variants: LearnExercise[] | undefined, { mode_index }: AnswerMode) {
  const own = variants?.[mode_index];
  return isPlayable(own) ? own : variants?.[0];
}

export const otherMode = ({ current_learn_mode, mode_index }: AnswerMode): AnswerMode => ({
  current_learn_mode: current_learn_mode === 'SPEAKING' ? 'TYPING' : 'SPEAKING',
  mode_index: mode_index ? 0 : 1,
});

const SWITCHABLE: LessonLearn[] = [
  LESSON_LEARN.LEARN_LISTEN_ARRANGE_WORD,
  LESSON_LEARN.LEARN_LISTEN_ARRANGE_WORD_SPEAK_MODE,
  LESSON_LEARN.LEARN_SPEAKING_WORD,
  LESSON_LEARN.LEARN_SPEAKING_WORD_TYPE_MODE,
  LESSON_LEARN.LEARN_DRAG_DROP_WORD,
  LESSON_LEARN.LEARN_GUESSING_IMAGE_WORD,
  LESSON_LEARN.LEARN_GUESSING_IMAGE_WORD_SPEAK_MODE,
  LESSON_LEARN.LEARN_GUESSING_SENTENCE_WORD,
  LESSON_LEARN.LEARN_GUESSING_SENTENCE_WORD_SPEAK_MODE,
  LESSON_LEARN.LEARN_LISTEN_VIDEO_WORD,
  LESSON_LEARN.LEARN_LISTEN_VIDEO_WORD_SPEAK_MODE,
];

/**
 * Whether the learner can change the answer mode in an exercise. They can't if the other mode would show the
 * same form.
 */
export function isShowChangeStatus(variants: LearnExercise[] | undefined, mode: AnswerMode) {
  const shown = variantFor(variants, mode);
  const other = variantFor(variants, otherMode(mode));
  return !!shown && other !== shown && SWITCHABLE.includes(shown.type);
}
