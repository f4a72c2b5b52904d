import type { ScreenType } from '../../../../../src/constants/study-step-codes';
import type {
  LearnTypeOutline,
  LessonData,
} from '../../../../../src/features/study/study-lessons/records';
import type { IfUnclear } from '../../../../speech/expected';

/** Something that the bot says in a talk, with its translation and its voice. */
export interface Line {
  en: string;
  vi: string;
  audio: string;
  /**
   * Set if the line tells the learner what to say. It is partly in Vietnamese, so it can't be saved to a
   * lesson set.
   */
  isTask?: true;
}

export interface TalkQuestion {
  /** The lines that ask the question, in speaking order. */
  ask: Line[];
  /** The answers that count as right. The first one is the sentence that the lesson has taught. */
  answers: string[];
  /** What the bot says after a right answer. */
  right: Line[];
  /**
   * What the bot says after a wrong answer (`wrong`) or after silence (`silent`). The last line is the right
   * answer, for the learner to repeat.
   */
  wrong: Line[];
  silent: Line[];
}

/** A word that the learner can practise on the cards at the end of a talk. */
export interface PracticeData {
  word: string;
  ipa: string;
  meaning_vi: string;
  audio: string;
  video: string;
  thumbnail: string;
}

export interface Talk {
  /** The card at the top of the chat, in Vietnamese, and the voice that goes with it. */
  introduction: { text: string; audio: string };
  /** At least one question. */
  questions: TalkQuestion[];
  /** Said when the bot gives up on a question. */
  moveOn: Line[];
  closing: Line[];
  /**
   * The word to practise at the end of the talk if the learner has said it badly. Otherwise the talk ends
   * with a summary.
   */
  practice_data?: PracticeData;
}

/** The types of steps that only guided practice has. The app has a separate player for them. */
type GuidedStepType =
  'PRACTICE_INTRO' | 'MIX_LISTEN' | 'PRACTICE_REFLEX' | 'PRACTICE_SPEAKING_SENTENCE';

/** A step of a lesson. Features add fields that only the server needs, by declaration merging. */
export interface StudyStep {
  /** `lessonIdOf` gets the lesson's id from this one. */
  lesson_detail_id: number;
  type: ScreenType | GuidedStepType;
  data: object;
  /**
   * For the server only: the sentences that speech-to-text expects. If the step asks for one of them, it
   * comes first.
   */
  expected?: string[];
  /**
   * For the server only: set if the learner answers in their own words. It decides what happens if they
   * aren't understood.
   */
  ifUnclear?: IfUnclear;
  /**
   * For the server only: set if the step asks for the `expected` sentences one after another. It moves on
   * when this share of a sentence's words has been heard.
   */
  enough?: number;
  /** For the server only: the talk of a MINI_PRODUCE or PRACTICE step. */
  talk?: Talk;
}

interface TaskDetail {
  sentence_en: string;
  sentence_vi: string;
  audio?: string;
  /**
   * Set if the task is the talk at the end of the lesson. `mark_lesson_detail_id` is then the id of the
   * talk's step.
   */
  is_mini_produce?: true;
  lesson_detail_type?: ScreenType;
  mark_lesson_detail_id?: number;
}

export interface Task {
  task_description: string;
  task_details: TaskDetail[];
}

export interface LessonPart {
  learn_type: LearnTypeOutline;
  /** The part's own id in the outline. It differs from the ids of all steps. */
  lesson_detail_id: number;
  steps: StudyStep[];
  /** The tasks that the outline shows. */
  tasks: Task[];
  /** The part's phases, with a cell for each step. If given, the header shows them. */
  progress_bar?: LessonData['progress_bar'];
}

export interface StudyLesson {
  lesson_id: number;
  lesson_name_en: string;
  lesson_name_vi: string;
  lesson_thumbnail: string;
  has_outline: boolean;
  is_show_drop_survey: boolean;
  /** Set if the lesson belongs to a newcomer's onboarding. Such a lesson isn't on any road. */
  is_onboard_lesson?: true;
  /** The lesson that follows an onboarding lesson. Absent after the last one. */
  next_lesson?: LessonData['next_lesson'];
  /** The basic part, followed by the extended part if the lesson has one. */
  parts: [LessonPart, ...LessonPart[]];
}

/** A step without an id. It gets one from its place in a lesson. */
export type Draft = Omit<StudyStep, 'lesson_detail_id'>;
