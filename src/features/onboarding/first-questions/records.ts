import type { OnboardType } from '#/constants/onboarding-codes';
import type { KnowledgeItem } from '#/features/account/way-in/levels';

export interface OnboardingChoice {
  /** The text that the learner reads. */
  answer?: string;
  /** The code that is stored and sent when the learner chooses this answer. */
  submit_answer?: string;
  /** The age groups to which this answer is offered. */
  display_object?: string[];
}

/** The question at the end of the newer onboarding, which the learner answers aloud. */
export interface SpokenQuestion {
  text?: string;
  question_en?: string;
  question_vi?: string;
  audio_en?: string;
  audio_vi?: string;
  lesson_detail_id?: number | string;
}

/** An item of the newer onboarding: a question, or only a text that Quibo says. */
export interface OnboardingQuestion {
  /**
   * Items of an unknown type only show their text. The progress bar is hidden while the type is null, but
   * shown if it is absent.
   */
  type?: OnboardType | (string & {}) | null;
  /** May contain "%username%", and <g> tags around highlighted words. */
  text?: string;
  /** The picture of the character who asks. */
  character?: string;
  data?: SpokenQuestion & {
    icon?: string;
    /** Forbidden words, which are masked in the learner's name. */
    black_list_word?: string[];
    answers?: OnboardingChoice[];
  };
}

/** An answer as it is sent to the server. */
export interface OnboardingAnswerItem {
  type: OnboardType;
  answer?: string;
}

/** The first topic, as `RegistrationProposalScreenFlowB` presents it. */
export interface SituationIntroCard {
  thumbnail?: string;
  sub_title?: string;
  title?: string;
  groups?: { icon?: string; sub_title?: string; topic_name?: string }[];
  button?: string;
  image?: string;
  sentence?: string;
}

/** The learning path that the server has made from the learner's answers. */
export interface LearningPathResult {
  title?: string;
  personalized_texts?: { text?: string }[];
  /**
   * If this is present, even if it is empty, `RegistrationProposalScreenFlowB` follows the animation of the
   * learning path.
   */
  screen_situation_intro?: { data?: SituationIntroCard }[];
  common_media_url?: { url?: string[]; version?: number | string };
  knowledge?: KnowledgeItem[];
  topic?: { topic?: string; thumbnail?: string }[];
}
