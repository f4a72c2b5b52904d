import type { NamedLesson } from '#/features/course/learn-feed/open-lesson';
import type { Id } from '#/utils/id';

/** One of the questions that the learner answers to get a plan. */
export interface LearningChoiceStep {
  type: 'LEARNING_PACE' | 'SPEAKING_INTENSITY' | 'SKILL_TO_IMPROVE' | 'INTERESTED_TOPIC';
  /** Small text above the question. */
  title?: string;
  text?: string;
  /** The heading of the options. */
  text_option?: string;
  options: LearningChoiceOption[];
}

export interface LearningChoiceOption {
  choice_answer?: string;
  icon?: string;
  text?: string;
}

export interface ChoiceAnswer {
  type: LearningChoiceStep['type'];
  choice_answer?: string;
}

/** A question about a lesson, or about the plan. */
export interface LearningChoiceFeedback {
  title?: string;
  subtitle?: string;
  options?: FeedbackOption[];
}

export interface FeedbackOption {
  answer?: string;
  /** Replaces the question once the learner has chosen this answer. */
  response?: string;
  /** Where the answer leads: to the plan with either of these two values, home with any other. */
  redirect_screen?: 'LEARNING_CHOICE_PROGRESS_SCREEN' | 'CURRENT_LESSON_SCREEN' | (string & {});
}

/** The lessons that the server has picked to match the learner's choices. */
export interface LearningChoicePlan {
  learning_by_choice_id?: Id;
  status?: 'COMPLETED' | (string & {});
  title?: string;
  description?: string;
  plan_details?: PlanDetail[];
  progress_feedback?: LearningChoiceFeedback;
}

export interface PlanDetail {
  title?: string;
  /** In minutes. */
  duration?: number;
  sentence_en?: string;
  sentence_vi?: string;
  is_completed?: boolean;
  is_current?: boolean;
  /** The question for a learner who leaves the lesson. */
  exit_feedback?: LearningChoiceFeedback;
  /** The course whose player opens the lesson. With any other value, the lesson's own type decides. */
  type?: 'NGHE_HIEU' | 'IPA' | (string & {});
  lesson_data?: NamedLesson;
}

/** Whether the server has sent a plan or a question. An empty record means that there is none. */
export const isSomething = <Sent extends object>(record: Sent | null | undefined): record is Sent =>
  !!record && Object.keys(record).length > 0;
