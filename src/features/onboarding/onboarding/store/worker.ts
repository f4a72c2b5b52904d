/*
 * Handles three onboarding requests by calling their endpoints and reporting to whoever dispatched
 * them. The questions go into the store, the learning path goes to the caller's `onSuccess`, and
 * the home entry also leaves its summary bottle with the retention feature.
 */
import { call, put } from 'redux-saga/effects';

import { HOME_ENTRY_TYPE } from '#/constants/server-codes';
import { saveRetentionSummary } from '#/features/course/retention/store/actions';
import { installFacts } from '#/services/device-facts';
import type { LearningPathResult } from '#/store/app-requests/onboarding';
import { modalSagaRecall } from '#/store/recall';
import { answer, latest, worker } from '#/store/requests';

import * as actions from './actions';
import { onboardingEndPoints } from './endpoints';

export const onboardingSaga = worker(
  latest(actions.getDataOnboarding, function* ({ onSuccess, onFail }) {
    yield call(modalSagaRecall<void, actions.OnboardingStageQuestion[]>, {
      apiCall: onboardingEndPoints.getDataOnboarding,
      *onSuccess({ data }) {
        // Must come before `onSuccess`, which carries no data: the caller reads the questions from
        // the store. A reply without data is stored as an empty list.
        yield put(actions.getDataOnboardingSuccess({ value: data ?? [] }));
        onSuccess?.();
      },
      onFail,
    });
  }),
  latest(actions.sendOnboardingAnswer, function* ({ data, onSuccess, onFail }) {
    // Spread after the answers below, so a fact replaces a field of the same name in them.
    const facts = (yield call(installFacts)) as object;
    yield call(modalSagaRecall<object, LearningPathResult>, {
      apiCall: onboardingEndPoints.learningPath,
      dataPassingApi: { ...data, ...facts },
      onSuccess: (reply) => onSuccess?.(reply.data),
      onFail,
    });
  }),
  latest(
    actions.requestHomeEntryScreen,
    answer(onboardingEndPoints.requestHomeEntryScreen, {
      // The endpoint has already turned a missing list into an empty one, so `find` needs no
      // check. Without a bottle, null is saved.
      *keep({ screens }) {
        const bottle = screens.find(
          ({ screen_type }) => screen_type === HOME_ENTRY_TYPE.RETENTION_SUMMARY_BOTTLE,
        );
        yield put(saveRetentionSummary({ data: bottle ?? null }));
      },
    }),
  ),
);
