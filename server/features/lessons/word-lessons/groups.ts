import type { LearnExercise } from '../../../../src/features/lessons/word-lessons/exercise';
import type { LessonMedia } from '../../../course/lesson-media';
import type { Term } from './common-exercises';
import { PHRASE_PRACTICES, phraseExercises } from './phrase-exercises';
import { WORD_PRACTICES, wordExercises } from './word-exercises';

/**
 * The exercises of a word or phrase. Each exercise is a list of its forms, such as one to answer by speaking
 * and one to answer by tapping.
 */
export type Group = LearnExercise[][];

export const learningGroup = (term: Term, media: LessonMedia): Group =>
  term.kind === 'WORD'
    ? wordExercises(term, media)
    : phraseExercises(term, media).map((exercise) => [exercise]);

const byStreak = <Practice>(practices: Practice[], streak: number) =>
  practices[Math.min(streak, practices.length - 1)] as Practice;

/**
 * One exercise that reviews a term. The better the learner knows the term, the harder the exercise. It has
 * only one form, because learners can't choose how to answer a review, and the phrase player would play each
 * form as a separate exercise.
 */
export function reviewGroup(term: Term, streak: number, media: LessonMedia): Group {
  const forms =
    term.kind === 'WORD'
      ? byStreak(WORD_PRACTICES, streak)(term, media)
      : byStreak(PHRASE_PRACTICES, streak)(term, media);
  return [forms.slice(0, 1)];
}
