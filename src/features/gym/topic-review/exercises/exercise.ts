import type { MeaningQuestion } from '#/features/study/drill-steps/meaning/answers';
import type { Id } from '#/utils/id';

interface ShuffledSentence {
  description?: string;
  sentence_vi?: string;
  /** The words of the English sentence, in the right order. */
  words?: string[];
}

export interface HeardSentence {
  title?: string;
  audio?: string;
  sentence?: string;
  /** The sentence with a "_" in the place of each missing word. */
  question?: string;
  /** The words to choose from: the missing ones and some wrong ones. */
  words?: string[];
}

interface Exercises {
  SHUFFLE_SENTENCE: ShuffledSentence;
  LISTENING: HeardSentence;
  LEARNING_MEANING: MeaningQuestion;
}

export type ExerciseType = keyof Exercises;

interface ExerciseOf<Type extends ExerciseType> {
  practice_detail_id?: Id;
  type: Type;
  data?: Exercises[Type];
}

/** One exercise of a topic's review. */
export type PracticeDetail = { [Type in ExerciseType]: ExerciseOf<Type> }[ExerciseType];

export interface ExerciseProps<Type extends ExerciseType> {
  data: ExerciseOf<Type>;
  /** Called once, when the learner has finished the exercise. */
  toNextModule: () => void;
}
