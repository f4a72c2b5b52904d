/*
 * Connects the learning actions to their endpoints as one saga. Most replies pass through
 * `answer`, in several cases with a shape for the reply, while two kinds of progress go through
 * `saveProgress`. Two requests need more than one endpoint call and get their own function: the
 * word lesson is merged from two replies, and the list of roads updates the store even on failure.
 * State is shared through the store and the session.
 */
import { put } from 'redux-saga/effects';

import { saveProgress } from '#/components/saves/save-progress';
import { getStatistic } from '#/features/account/accounts/store/actions';
import { GlobalVariable } from '#/services/global-variable';
import { currentSession, isSessionOver } from '#/services/http/session';
import type { ApiResponse } from '#/services/http/types';
import { answer, every, isSuccess, latest, worker, type RequestPayload } from '#/store/requests';

import { updateBranchType } from '../store/road-actions';
import * as actions from './actions';
import { learnFeedEndPoints } from './endpoints';
import * as shapes from './shapes';

/** The lesson and the learner's way of answering come together, or not at all. */
async function fetchWordLesson(
  data: actions.LessonRequest,
): Promise<ApiResponse<actions.LearnWordLesson>> {
  // Both requests get the same data and run side by side, so neither may depend on the other's
  // result.
  const [lesson, mode] = await Promise.all([
    learnFeedEndPoints.requestDataLearnWord(data),
    learnFeedEndPoints.requestPracticeTyping(data),
  ]);
  // The lesson is checked first, so its failure is the one returned if both requests fail.
  if (!isSuccess(lesson)) return lesson;
  if (!isSuccess(mode)) throw lesson;
  // The mode's fields are spread last and win where both replies have the same key. Everything
  // outside `data` comes from the lesson's reply.
  return { ...lesson, data: { ...lesson.data, ...mode.data } };
}

/** Whatever becomes of the request, the road switch must not wait for it any longer. */
function* loadBranches({
  onFail,
  ...request
}: RequestPayload<object, actions.RoadReply | undefined>): Generator<unknown, void, never> {
  // Must be taken before the request starts. Taken afterwards, it would already be the new
  // learner's session, and the check below would compare that session with itself.
  const session = currentSession();
  // The failure is held back here, so that the store is updated before the caller's `onFail` runs.
  let failure: Parameters<NonNullable<typeof onFail>>[0] | undefined;
  yield* answer(learnFeedEndPoints.requestBranches, {
    shape: shapes.branches,
    *keep(data) {
      // A reply may be null or undefined, and then both fields are undefined: the reducer stores
      // an empty list, keeps the earlier socket flag and ends the loading state.
      const { branches, is_use_socket: isUseSocket } = data ?? {};
      yield put(actions.updateBranches({ branches, isUseSocket }));
    },
  })({ ...request, onFail: (reason) => void (failure = reason) });
  if (!failure) return;
  // After a sign-out the roads are somebody else's.
  if (!isSessionOver(session)) yield put(actions.updateBranches({}));
  // The caller hears of the failure even if the session is over; only the store update is skipped
  // then.
  onFail?.(failure);
}

/**
 * Word lessons use `lessonInForms` because their exercises are nested one level deeper than in the
 * other lessons. Both result actions ask the same endpoint, but only `requestResultWord` refreshes
 * the statistics.
 */
export const learnWordSaga = worker(
  latest(
    actions.requestDataLearning,
    answer(learnFeedEndPoints.requestDataLearning, { shape: shapes.lesson }),
  ),
  every(actions.requestDataLearnWord, answer(fetchWordLesson, { shape: shapes.lessonInForms })),
  latest(actions.createPhrase, answer(learnFeedEndPoints.createPhrase, { shape: shapes.lesson })),
  latest(
    actions.requestPracticeLevel,
    answer(learnFeedEndPoints.requestPracticeLevel, { shape: shapes.lesson }),
  ),

  latest(
    actions.requestResultWord,
    answer(learnFeedEndPoints.requestResultLearn, {
      *keep() {
        // Guests have no access token, so no statistics are requested for them.
        if (GlobalVariable.accessToken) yield put(getStatistic({}));
      },
    }),
  ),
  latest(actions.requestResultStruct, answer(learnFeedEndPoints.requestResultLearn)),
  latest(actions.saveResultPracticeWord, answer(learnFeedEndPoints.saveResultPracticeWord)),
  every(actions.submitSpeakNewWord, saveProgress(learnFeedEndPoints.submitSpeakNewWord)),
  every(actions.updateLearnAction, saveProgress(learnFeedEndPoints.updateLearn)),
  every(actions.updatePracticeTyping, answer(learnFeedEndPoints.updatePracticeTyping)),
  latest(actions.getCertificate, answer(learnFeedEndPoints.getCertificate)),

  every(actions.requestBranches, loadBranches),
  every(
    actions.requestSwapBranch,
    answer(learnFeedEndPoints.requestSwapBranch, {
      // Whether or not the screen that asked is still there: for the server it is the road now.
      *keep(data) {
        yield put(updateBranchType({ branch_type: data?.current_branch_type }));
      },
    }),
  ),
  latest(actions.updateSituation, answer(learnFeedEndPoints.updateSituation)),
  latest(
    actions.requestSituationSummary,
    answer(learnFeedEndPoints.requestSituationSummary, { shape: shapes.situationSummary }),
  ),

  every(actions.requestVocabOutline, answer(learnFeedEndPoints.requestVocabOutline)),
  latest(actions.requestPopupWord, answer(learnFeedEndPoints.requestPopupWord)),
  every(
    actions.requestListTopicAI,
    answer(learnFeedEndPoints.requestListTopicsAI, { shape: shapes.situations }),
  ),
  latest(
    actions.requestSituationOutline,
    answer(learnFeedEndPoints.requestSituationOutLine, { shape: shapes.situation }),
  ),
);
