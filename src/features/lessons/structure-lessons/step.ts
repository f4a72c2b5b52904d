import type { Counter } from '#/components/steps/counters';
import type { STRUCT_LEARN } from '#/constants/word-lesson-codes';
import type { Id } from '#/utils/id';

/**
 * The parts of a structure, each between underscores, joined by " + ". "(b)" colours a part blue, "(g)"
 * green. An example is "_(b)S_ + _(g)V_".
 */
export type StructureText = string;

/** An example sentence in Vietnamese and in English. */
export type Example = [vi?: string | null, en?: string | null];

/** The content of a structure's introduction. The numbers in the names follow the order of appearance. */
export interface IntroductionData {
  video?: string;
  text_1_screen_1?: string[];
  emotion_1_screen_1?: string;
  text_2_screen_1?: string[];
  emotion_2_screen_1?: string;
  text_screen_2?: string;
  word_highlight?: StructureText;
  word_vi_highlight?: StructureText;
  text_1_screen_3?: Example;
  text_2_screen_3?: Example;
  text_1_screen_4?: string;
  text_2_screen_4?: string;
}

interface Drill {
  description?: string;
  answers?: string[];
}

/** The answers are URLs of pictures. */
export interface PictureChoiceData extends Drill {
  question?: string;
  question_audio?: string;
  true_answer?: string;
}

export interface WordChoiceData extends Drill {
  /** The structure, as two parts joined by "+". */
  word?: string;
  thumbnail?: string;
  question?: string;
  true_answer?: string;
}

export interface SentencesChoiceData extends Drill {
  word_id?: Id;
  question?: string;
  true_answers?: string[];
}

/** The answers are the words of the sentence, in the right order. */
interface ArrangeData extends Drill {
  sentence_vi?: string;
}

interface StepOf<Type extends keyof typeof STRUCT_LEARN, Data> {
  type: Type;
  data?: Data;
}

export type IntroductionStep = StepOf<'LEARN_INSTRUCTION_STRUCTURE', IntroductionData>;
export type ArrangeStep = StepOf<
  'LEARN_ARRANGE_STRUCTURE_1' | 'LEARN_ARRANGE_STRUCTURE_2',
  ArrangeData
>;

export type StructStep =
  | IntroductionStep
  | StepOf<'LEARN_CHOOSE_IMAGE_STRUCTURE', PictureChoiceData>
  | StepOf<'LEARN_CHOOSE_WORD_STRUCTURE', WordChoiceData>
  | StepOf<'LEARN_CHOOSE_MULTIPLE_STRUCTURE', SentencesChoiceData>
  | ArrangeStep;

export interface StructLessonData {
  /** One group of steps for each structure. */
  data_detail?: StructStep[][];
  turn_play?: number;
}

/** The props of a drill. */
export interface StructStepProps<Data> {
  data?: Data;
  /** Called when the step is done. It is called only once, and never after the step has unmounted. */
  onNext?: () => void;
  /** How many steps in a row the learner got right at the first try. */
  totalCorrect?: Counter;
}

/** A structure in the result of a lesson. */
export interface LearnedStructure {
  word_vi?: string;
  word_highlight?: StructureText;
}
