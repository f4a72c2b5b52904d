import type { LessonLearn } from '#/constants/word-lesson-codes';
import type { LearnedKind } from '#/features/lessons/lesson-base/requests';

import type { LearnExercise } from '../exercise';

/** A type of exercise without the suffix for its answer mode. */
type BaseType = Exclude<LessonLearn, `${string}_${'SPEAK' | 'TYPE'}_MODE`>;

/** What the learner does in each type of exercise, in any answer mode. */
const KINDS = {
  LEARN_SENTENCE_CODE_SWITCHING_WORD: 'codeSwitching',
  LEARN_SENTENCE_CODE_SWITCHING_PHRASE: 'codeSwitching',
  CODE_SWITCHING_WORD: 'codeSwitching',
  LEARN_LISTEN_ARRANGE_WORD: 'recognise',
  LEARN_CHOOSE_MEANING_PHRASE: 'recognise',
  LEARN_SPEAKING_WORD: 'speak',
  LEARN_SPEAKING_PHRASE: 'speak',
  PRACTICE_WORD_LEVEL_3: 'speak',
  PRACTICE_PHRASE_LEVEL_3: 'speak',
  LEARN_DRAG_DROP_WORD: 'moveToBlank',
  LEARN_CHOOSE_EXAMPLE_PHRASE: 'chooseExample',
  LEARN_GUESSING_IMAGE_WORD: 'guessPicture',
  LEARN_GUESSING_SENTENCE_WORD: 'finishSentence',
  PRACTICE_WORD_LEVEL_4: 'finishSentence',
  PRACTICE_PHRASE_LEVEL_4: 'finishSentence',
  LEARN_LISTEN_ARRANGE_PHRASE: 'arrange',
  PRACTICE_WORD_LEVEL_2: 'arrange',
  PRACTICE_PHRASE_LEVEL_2: 'arrange',
  LEARN_LISTEN_VIDEO_WORD: 'inContext',
  LEARN_CHOOSE_SENTENCE_PHRASE: 'inContext',
  LEARN_TRANSLATE_WORD: 'translate',
  PRACTICE_WORD: 'review',
  PRACTICE_PHRASE: 'review',
} as const satisfies Record<BaseType, string>;

export type ExerciseKind = (typeof KINDS)[BaseType];

export const baseTypeOf = (type: LessonLearn) =>
  type.replace(/_(SPEAK|TYPE)_MODE$/, '') as BaseType;

export const kindOf = (type: LessonLearn): ExerciseKind => KINDS[baseTypeOf(type)];

/**
 * Whether this version of the app can play an exercise. The server may send an empty record, or a newer
 * type.
 */
export const isPlayable = (exercise?: Partial<LearnExercise>): exercise is LearnExercise =>
  typeof exercise?.type === 'string' && Object.hasOwn(KINDS, baseTypeOf(exercise.type));

/** Whether an exercise came without content. Such exercises are left out. */
export const lacksContent = ({ type, data }: LearnExercise) => !!type && data === undefined;

/** Whether a type is answered by touch and not by voice. Undefined if the type names no answer mode. */
export function isTypingForm(type: LessonLearn) {
  return type === baseTypeOf(type) ? undefined : type.endsWith('_TYPE_MODE');
}

/** Whether a practice exercise is about a word or a phrase. Undefined for other exercises. */
export function practisedIn(type: LessonLearn): LearnedKind | undefined {
  if (type.startsWith('PRACTICE_PHRASE')) return 'PHRASE';
  return type.startsWith('PRACTICE_WORD') ? 'WORD' : undefined;
}
