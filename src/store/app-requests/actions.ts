import type { ApiResponse } from '#/services/http/types';

import { requestAction } from '../requests';
import type { LearningPathResult, OnboardingAnswerItem, OnboardingQuestion } from './onboarding';

/** An update of the app, or a banner that leads into it. */
export interface Campaign {
  /** Goes back to the server when the learner has taken notice. */
  id: number | string;
  type?: 'UPDATE' | 'ROUTE';
  version_app_update?: string;
  /** The update can't be put off. */
  is_required?: boolean;
  is_open?: boolean;
  title?: string;
  content?: string;
  banner_url?: string;
  /** Where a banner leads: a tab ("tab_learnfeed") or the name of a route. */
  router_button_tab?: string;
  /** The page that the banner of an update opens. */
  post_url?: string;
}

export interface RatingAnswer {
  action_rating: 'like' | 'sent' | 'ask_later' | 'dislike';
  screen: string;
}

/** One element for each sentence of the text. */
export interface Translation {
  sentences?: { trans?: string; orig?: string }[];
}

export interface TranslationRecord {
  from: string;
  to: string;
  lesson_id?: number | string;
  device_id?: string;
  feature?: string;
  conversation_id?: number | string;
}

/** Onboarding answers; the worker adds the device and where the install came from. */
export interface OnboardingAnswers {
  onboarding_answers: OnboardingAnswerItem[];
}

export const getRecommendRating = requestAction<void, { is_show_rating?: boolean }>(
  'GET_RECOMMEND_RATING',
);
export const storeRating = requestAction<RatingAnswer>('STORE_RATING');
/** Answered with the whole reply, whose `data` is scrambled when `encrypt` is set. */
export const translateWord = requestAction<{ word: string; encrypt?: boolean }, ApiResponse>(
  'TRANSLATE_WORD',
);
/** English to Vietnamese, by an outside service; answered with its whole reply. */
export const ggTranslate = requestAction<{ word: string }, Translation>('GG_TRANSLATE_TEXT');
/** Vietnamese to English, by the same service. */
export const translateTextToEn = requestAction<{ word: string }, Translation>(
  'GG_TRANSLATE_TEXT_TO_EN',
);
/** Has a translation read aloud; answered with the whole reply, whose `data` is the address. */
export const getSentenceAudioEn = requestAction<
  { sentence: string; conversation_id?: number | string; feature?: string },
  ApiResponse<string | undefined>
>('SENTENCE_AUDIO_EN');
/** Has an English text spoken; answered with the whole reply. */
export const getTextToSpeech = requestAction<
  { text: string; source?: string },
  ApiResponse<{ audio_url?: string } | undefined>
>('REQUEST_TEXT_TO_SPEECH');
/** The kinds of problem that a learner can pick from; answered with the whole reply. */
export const getReportLearnAction = requestAction<
  { feature?: string; screen?: string },
  ApiResponse
>('GET_REPORT_LEARN');
export const reportLearnAction = requestAction<FormData, ApiResponse>('REPORT_LEARN');
export const getCampaign = requestAction<object, Campaign>('GET_CAMPAIGN');
export const getCampaign2 = requestAction<object, Campaign>('GET_CAMPAIGN_2');
export const readNotiCampaign = requestAction<{ id: Campaign['id'] }>('READ_NOTI_CAMPAIGN');
export const sendUserTranslateHistory = requestAction<TranslationRecord>(
  'SEND_USER_TRANSLATE_HISTORY',
);
export const getOnboarding = requestAction<object, OnboardingQuestion[]>('GET_ONBOARDING');
export const postOnboarding = requestAction<OnboardingAnswers, LearningPathResult>(
  'POST_ONBOARDING',
);
