import type { Id } from '#/features/learn-feed/store/road';

export interface ShuffledSentence {
  description?: string;
  sentence_vi?: string;
  /** In the right order. */
  words?: string[];
}

export interface HeardSentence {
  title?: string;
  audio?: string;
  sentence?: string;
  /** The sentence with a "_" in the place of each missing word. */
  question?: string;
  /** The missing words, and others. */
  words?: string[];
}

export interface MeaningAnswer {
  text?: string;
  answer?: string;
  is_true_answer?: boolean;
  /** What explains a wrong answer, with tags. */
  description?: string;
  title?: string;
  teacher_avatar?: string;
  sentence_en_example?: string;
  sentence_vi_example?: string;
  sentence_example_description?: string;
}

export interface MeaningQuestion {
  description?: string;
  /** The phrase stands between "<b>" and "</b>". */
  sentence?: string;
  answers?: MeaningAnswer[] | Record<string, MeaningAnswer>;
}

interface Exercises {
  SHUFFLE_SENTENCE: ShuffledSentence;
  LISTENING: HeardSentence;
  LEARNING_MEANING: MeaningQuestion;
}

export type ExerciseType = keyof Exercises;

export interface ExerciseOf<Type extends ExerciseType> {
  practice_detail_id?: Id;
  type: Type;
  data?: Exercises[Type];
}

/** One exercise of a topic's review. */
export type PracticeDetail = { [Type in ExerciseType]: ExerciseOf<Type> }[ExerciseType];
