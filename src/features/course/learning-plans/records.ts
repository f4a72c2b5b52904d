import type { NamedLesson } from '#/features/course/learn-feed/open-lesson';
import type { Id } from '#/utils/id';

/** A question that makes up a plan, and its answers. */
export interface LearningChoiceStep {
  type: 'LEARNING_PACE' | 'SPEAKING_INTENSITY' | 'SKILL_TO_IMPROVE' | 'INTERESTED_TOPIC';
  /** A small line above the question. */
  title?: string;
  text?: string;
  /** Above a list of options. */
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
  /** Takes the question's place once the answer is chosen. */
  response?: string;
  /** Anything else leads home. */
  redirect_screen?: 'LEARNING_CHOICE_PROGRESS_SCREEN' | 'CURRENT_LESSON_SCREEN' | (string & {});
}

/** The lessons that the server has made up from the learner's choices. */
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
  /** Asked when the learner leaves the lesson before its end. */
  exit_feedback?: LearningChoiceFeedback;
  /** For any other value, the lesson's own type counts. */
  type?: 'NGHE_HIEU' | 'IPA' | (string & {});
  lesson_data?: NamedLesson;
}
