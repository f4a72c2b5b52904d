import type { OnboardType } from '#/constants/onboarding-codes';
import type { KnowledgeItem } from '#/features/account/way-in/levels';

export interface OnboardingChoice {
  /** What the learner reads. */
  answer?: string;
  /** What is kept and sent for it. */
  submit_answer?: string;
  /** The age groups that are offered it. */
  display_object?: string[];
}

/** The question that the learner answers aloud. */
export interface SpokenQuestion {
  text?: string;
  question_en?: string;
  question_vi?: string;
  audio_en?: string;
  audio_vi?: string;
  lesson_detail_id?: number | string;
}

/** One item of the onboarding that the server leads. */
export interface OnboardingQuestion {
  /** Null and absent mean different things to the bar of steps. Other types only say their text. */
  type?: OnboardType | (string & {}) | null;
  /** It may hold "%username%", and "<g>" around what stands out. */
  text?: string;
  /** The picture of who asks. */
  character?: string;
  data?: SpokenQuestion & {
    icon?: string;
    /** Words that nobody is called by. */
    black_list_word?: string[];
    answers?: OnboardingChoice[];
  };
}

/** An answer as it is posted. */
export interface OnboardingAnswerItem {
  type: OnboardType;
  answer?: string;
}

/** The first topic, as the second proposal shows it. */
export interface SituationIntroCard {
  thumbnail?: string;
  sub_title?: string;
  title?: string;
  groups?: { icon?: string; sub_title?: string; topic_name?: string }[];
  button?: string;
  image?: string;
  sentence?: string;
}

/** The learning path that the server has made of the answers. */
export interface LearningPathResult {
  title?: string;
  personalized_texts?: { text?: string }[];
  /** An empty list counts: the second proposal then has an empty card. */
  screen_situation_intro?: { data?: SituationIntroCard }[];
  common_media_url?: { url?: string[]; version?: number | string };
  knowledge?: KnowledgeItem[];
  topic?: { topic?: string; thumbnail?: string }[];
}
