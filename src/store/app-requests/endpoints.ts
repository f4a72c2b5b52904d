/*
 * Turns the data of a request into a call of the HTTP client, with the path and method that suit
 * it, and returns the promise of a reply. The worker hands most of these functions to `answer`.
 * Without an access token, some calls switch to another path or client method, or add the fields
 * of `guestDevice`. The two word translators go through `getOutside` and shape what comes back
 * like a reply of the client, with a `status` and `data`.
 */
import { settings } from '#/constants/settings';
import { appVersion } from '#/platform/device';
import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api, apiKeepingNulls, type Params } from '#/services/http/client';

import type { Campaign, RatingAnswer, Translation, TranslationRecord } from './actions';
import type { LearningPathResult, OnboardingQuestion } from './onboarding';

const endPoints = {
  REQUEST_RECOMMEND_RATING: '/learnext/api/v1/recommend-rating',
  STORE_RATING: '/learnext/api/v1/rating-store',
  TRANSLATE_WORD: '/learnext/api/v1/dictionary',
  GET_REPORT_LEARN: 'learnext/api/v1/issue',
  GET_REPORT_LEARN_OPEN: 'learnext/api/v1/kivo-open/issue',
  REPORT_LEARN: 'learnext/api/v1/issue',
  GET_CAMPAIGN: '/usersv/api/v1/campaign/1',
  GET_CAMPAIGN_2: '/usersv/api/v1/campaign/2',
  READ_NOTI_CAMPAIGN: '/usersv/api/v1/noti-campaign',
  ONBOARDING: '/kivo/api/v2/onboarding',
  ONBOARDING_OPEN: '/kivo/api/v2/kivo-open/onboarding',
  TEXT_TO_SPEECH: 'speech/api/v1/generate/text-to-speech',
  SENTENCE_AUDIO_EN: '/kivo/api/v1/personal/sentence_audio_en',
  COUNT_SPEAK: '/retention/speak',
  USER_HISTORY_TRANSLATE: 'personal/user_history_translate',
} as const;

/**
 * Reads the token at the time of the call, so a request sent after a sign-in already goes the
 * signed-in way. An empty token counts as none.
 */
const isGuest = () => !GlobalVariable.accessToken;

/** The service's replies have no status of their own; only an empty one is a failure. */
const translate =
  (sl: string, tl: string) =>
  async ({ word }: { word: string }) => {
    const query = { dt: 't', client: 'gtx', sl, tl, dj: 1, q: word };
    // `url` is taken out before the fields are counted, because it isn't part of the translation.
    // A result of `{ url, sentences }` leaves one field and gets status 200, while a bare `{ url
    // }` leaves none and gets `undefined`.
    const { url, ...reply } = await api.getOutside(settings.TRANSLATE_URL, query);
    const isEmpty = Object.keys(reply).length === 0;
    return { url, status: isEmpty ? undefined : 200, data: reply as Translation };
  };

/** The base follows the token by itself; a guest's variant is named only where the path differs. */
export const appEndPoints = {
  requestRecommendRating: () =>
    api.get<{ is_show_rating?: boolean }>(endPoints.REQUEST_RECOMMEND_RATING),

  storeRating: (data: RatingAnswer) => api.put(endPoints.STORE_RATING, data),

  // The chosen method is called detached from `api`, so it must not rely on `this`.
  translateWord: (data: Params) =>
    (isGuest() ? api.get : api.authGetLearn)(endPoints.TRANSLATE_WORD, data),

  ggTranslate: translate('en', 'vi'),
  translateTextToEn: translate('vi', 'en'),

  /** Whole phrases, by a second service. `language` is the code of what they are turned into. */
  async translatePhraseDictionary(data: { language: string; text: string }) {
    // Resolves to the bare text, not to a reply with a status, and to `undefined` if `result` is
    // absent.
    const { result } = (await api.getOutside(settings.TRANSLATE_PHRASE_URL, data)) as {
      result?: string;
    };
    return result;
  },

  sentenceAudioEn: (data: Params) =>
    api.authPostLearn<string | undefined>(endPoints.SENTENCE_AUDIO_EN, data),

  textToSpeech: (body: { text: string; source?: string }) =>
    api.postLearn<{ audio_url?: string } | undefined>(endPoints.TEXT_TO_SPEECH, body),

  // The order of the spreads matters: a field of `guestDevice` replaces one of the same name in
  // `data`, and `product` replaces both.
  getReportLearn: (data: Params) =>
    isGuest()
      ? api.getLearn(endPoints.GET_REPORT_LEARN_OPEN, { ...data, ...guestDevice(), product: 'KV' })
      : api.getLearn(endPoints.GET_REPORT_LEARN, data),

  // The form is passed on as it is. Spreading it like the plain objects here would lose its
  // entries.
  reportLearn: (form: FormData) =>
    api.authPostLearn(isGuest() ? endPoints.GET_REPORT_LEARN_OPEN : endPoints.REPORT_LEARN, form),

  getCampaign: (data: Params) => api.authGetLearn<Campaign>(endPoints.GET_CAMPAIGN, data),
  getCampaign2: (data: Params) => api.authGetLearn<Campaign>(endPoints.GET_CAMPAIGN_2, data),

  // The id is sent twice: 7 ends the path as `/7` and is also in the data.
  readNotiCampaign: (data: { id: Campaign['id'] }) =>
    api.authPutLearn(`${endPoints.READ_NOTI_CAMPAIGN}/${data.id}`, data),

  /** The learner speaks: that keeps the day's streak. */
  countSpeak: () =>
    api.put(endPoints.COUNT_SPEAK, { device_id: GlobalVariable.deviceId, app_v: appVersion }),

  sendUserHistoryTranslate: (data: TranslationRecord) =>
    api.post(endPoints.USER_HISTORY_TRANSLATE, { ...data, version: appVersion }),

  // The fields of `guestDevice` go along for signed-in learners too; only the path depends on the
  // token.
  getOnboarding: (data: Params) =>
    apiKeepingNulls('type').getLearn<OnboardingQuestion[]>(
      isGuest() ? endPoints.ONBOARDING_OPEN : endPoints.ONBOARDING,
      { ...data, ...guestDevice() },
    ),

  // Here only a guest's answers get the fields of `guestDevice`. Spread last, they replace fields
  // of the same name that the worker has merged in.
  postOnboarding: (data: object) =>
    isGuest()
      ? api.postLearn<LearningPathResult>(endPoints.ONBOARDING_OPEN, { ...data, ...guestDevice() })
      : api.authPostLearn<LearningPathResult>(endPoints.ONBOARDING, data),
};
