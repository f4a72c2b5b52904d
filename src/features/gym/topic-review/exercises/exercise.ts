import type { ExerciseOf, ExerciseType } from '#/features/gym/practice-requests/exercises';

export interface ExerciseProps<Type extends ExerciseType> {
  data: ExerciseOf<Type>;
  /** Called once, when the learner is done with it. */
  toNextModule: () => void;
}
