import type { ScreenType } from '../../../../../src/constants/study-step-codes';
import type {
  LearnTypeOutline,
  LessonData,
} from '../../../../../src/features/study/study-lessons/records';
import type { IfUnclear } from '../../../../speech/expected';

/** Something that the bot says, with its translation and its voice. */
export interface Line {
  en: string;
  vi: string;
  audio: string;
  /** Tells what to say, half in Vietnamese: nothing to learn by. */
  isTask?: true;
}

export interface TalkQuestion {
  /** In speaking order. */
  ask: Line[];
  /** What counts as right. The first is the one that the lesson has taught. */
  answers: string[];
  /** What the bot says to a right answer. */
  right: Line[];
  /** To a wrong one and to silence: both end with the answer, to be said after it. */
  wrong: Line[];
  silent: Line[];
}

/** A word that the cards at a talk's end offer to practise. */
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
  /** At least one. */
  questions: TalkQuestion[];
  /** Said when the bot gives up on a question. */
  moveOn: Line[];
  closing: Line[];
  /** With it the talk ends with the word and video cards, without it with `summary_result`. */
  practice_data?: PracticeData;
}

/** Steps that only guided practice has: the app plays them apart from all others. */
type GuidedStepType =
  'PRACTICE_INTRO' | 'MIX_LISTEN' | 'PRACTICE_REFLEX' | 'PRACTICE_SPEAKING_SENTENCE';

/** Families of steps add what the server alone needs of them. */
export interface StudyStep {
  /** `lessonIdOf` tells its lesson. */
  lesson_detail_id: number;
  type: ScreenType | GuidedStepType;
  data: object;
  /** For the server only: what speech-to-text listens for, the step's own sentence first. */
  expected?: string[];
  /** For the server only: the learner answers in their own words. */
  ifUnclear?: IfUnclear;
  /**
   * For the server only: it asks for what is expected in turn, and moves on when this share of the
   * words was heard.
   */
  enough?: number;
  /** For the server only: of MINI_PRODUCE and PRACTICE. */
  talk?: Talk;
}

export interface TaskDetail {
  sentence_en: string;
  sentence_vi: string;
  audio?: string;
  /** The task is the closing talk, which is the step `mark_lesson_detail_id`. */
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
  /** The part's own id in the outline: no step has it. */
  lesson_detail_id: number;
  steps: StudyStep[];
  /** What the outline shows. None in a lesson without one. */
  tasks: Task[];
  /** With it the header shows the part's phases: a cell for each of `steps`. */
  progress_bar?: LessonData['progress_bar'];
}

export interface StudyLesson {
  lesson_id: number;
  lesson_name_en: string;
  lesson_name_vi: string;
  lesson_thumbnail: string;
  has_outline: boolean;
  is_show_drop_survey: boolean;
  /** It belongs to a newcomer's onboarding, and to no road. */
  is_onboard_lesson?: true;
  /** Of an onboarding lesson. */
  next_lesson?: LessonData['next_lesson'];
  /** The basic part, and perhaps the extended one. */
  parts: [LessonPart, ...LessonPart[]];
}

/** A step before it has its place in a lesson. */
export type Draft = Omit<StudyStep, 'lesson_detail_id'>;
