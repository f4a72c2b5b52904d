/*
 * Ties the actions to the endpoint functions that carry them out. The wrapper around each pair
 * decides how overlapping requests of the same action are treated, and `answer` sends the data and
 * hands the outcome to the sender. Onboarding answers take an extra step: `installFacts` is
 * awaited first, and its fields replace answers of the same name.
 */
import { installFacts } from '#/services/device-facts';
import type { ApiResponse } from '#/services/http/types';

import { answer, every, latest, latestOfEach, worker } from '../requests';
import * as actions from './actions';
import { appEndPoints } from './endpoints';

/**
 * For requests whose sender needs the reply itself, not just its `data`. The audio requests write
 * the function inline instead, which keeps the endpoint's own type of `data`, such as `string |
 * undefined`.
 */
const whole = { give: (reply: ApiResponse) => reply };

/** The requests that belong to no single feature. Their results reach only who has asked. */
export const appSaga = worker(
  latest(actions.getRecommendRating, answer(appEndPoints.requestRecommendRating)),
  latest(actions.storeRating, answer(appEndPoints.storeRating)),
  latest(actions.translateWord, answer(appEndPoints.translateWord, whole)),
  latest(actions.ggTranslate, answer(appEndPoints.ggTranslate)),
  latest(actions.translateTextToEn, answer(appEndPoints.translateTextToEn)),
  latest(
    actions.getSentenceAudioEn,
    answer(appEndPoints.sentenceAudioEn, { give: (reply) => reply }),
  ),
  latestOfEach(
    actions.getTextToSpeech,
    answer(appEndPoints.textToSpeech, { give: (reply) => reply }),
  ),
  latest(actions.getReportLearnAction, answer(appEndPoints.getReportLearn, whole)),
  every(actions.reportLearnAction, answer(appEndPoints.reportLearn, whole)),
  latest(actions.getCampaign, answer(appEndPoints.getCampaign)),
  latest(actions.getCampaign2, answer(appEndPoints.getCampaign2)),
  latest(actions.readNotiCampaign, answer(appEndPoints.readNotiCampaign)),
  latest(actions.sendUserTranslateHistory, answer(appEndPoints.sendUserHistoryTranslate)),
  latest(actions.getOnboarding, answer(appEndPoints.getOnboarding)),
  latest(
    actions.postOnboarding,
    answer(async (data: actions.OnboardingAnswers) =>
      appEndPoints.postOnboarding({ ...data, ...(await installFacts()) }),
    ),
  ),
);
