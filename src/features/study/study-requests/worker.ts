/*
 * Connects the study actions to their server calls and puts parts of some replies into the store.
 * Each entry of the saga pairs an action with a handler, which calls an endpoint and may check the
 * reply against a shape. Small generators such as keepOffers and keepLockStatus then pick the
 * fields that the store needs and dispatch them. Most requests go through the plain answer
 * handler, the saves of results through saveProgress, and a few that a lesson depends on through
 * retried.
 */
import { put } from 'redux-saga/effects';

import { saveProgress } from '#/components/saves/save-progress';
import { updateStatusNewYearProfile } from '#/features/account/new-year/store/actions';
import {
  saveFeedbackData,
  saveLearningChoiceEntry,
  saveSituation,
  updateComboLockStatus,
} from '#/features/study/study/store/actions';
import type { GymHub } from '#/features/gym/gym/records';
import type { ApiResponse } from '#/services/http/types';
import { modalSagaRecall } from '#/store/recall';
import {
  afterPause,
  answer,
  every,
  isSuccess,
  latest,
  latestOfEach,
  worker,
  type RequestPayload,
} from '#/store/requests';

import * as actions from './actions';
import { gymEndPoints } from './endpoints';
import type { LessonData } from './lesson';
import * as shapes from './shapes';
import type { SituationHomeReply } from './topics';

/** The road comes with the lessons of where the learner stands, or not at all. */
async function fetchHome(data: actions.HomeRequest) {
  // Both requests start at once, so the road waits for the slower one and not for their sum. The
  // lessons are asked for with an empty object: the fields of the home request go to the topics
  // alone.
  const [topics, lessons] = await Promise.all([
    gymEndPoints.requestSituation(data),
    gymEndPoints.requestTopicDetail({}),
  ]);
  // One failed half is enough to throw, even if the other has come. After this check the joined
  // reply keeps the status and other fields of the topics reply, and only its data is replaced by
  // the pair.
  const isWhole = isSuccess(topics) && isSuccess(lessons);
  if (!isWhole) throw {};
  return { ...topics, data: { lessonSituation: topics.data, lessonTopicDetail: lessons.data } };
}

/**
 * The server's flag says that the signal is to be shown, while the profile stores that it has been
 * read, hence the negation: true becomes isReadNewYear false, and a missing flag becomes true. The
 * same situation object then goes to two more actions.
 */
function* keepOffers({ lessonSituation }: { lessonSituation: SituationHomeReply }) {
  const isReadNewYear = !lessonSituation.is_show_year_end_review_signal;
  yield put(updateStatusNewYearProfile({ data: { isReadNewYear } }));
  yield put(saveSituation(lessonSituation));
  yield put(saveLearningChoiceEntry(lessonSituation));
}

/**
 * With never as the type of what is sent in, a generator fits here whatever it expects back from
 * its yields.
 */
type Steps = Generator<unknown, void, never>;
type Handler<Payload> = (payload: Payload) => Steps;

/** For what a lesson can't go on without: asked for twice, and reported when it doesn't come. */
const retried = <Data, Reply>(
  apiCall: (data: Data) => Promise<ApiResponse<Reply>>,
  keep?: Handler<Reply>,
): Handler<RequestPayload<Data, Reply>> =>
  function* insist({ data, onSuccess, onFail }): Steps {
    // Delegating with yield* keeps the recall inside this saga, so insist ends when the recall
    // does.
    yield* modalSagaRecall({
      apiCall,
      dataPassingApi: data,
      *onSuccess(reply): Steps {
        // The store is filled before the screen's own callback runs, so a screen that reads the
        // store there finds the new values. A reply without data skips keep, but onSuccess is
        // still called, with that missing data.
        if (keep && reply.data) yield* keep(reply.data);
        onSuccess?.(reply.data);
      },
      onFail,
    });
  };

/**
 * Takes one field out of the whole lesson. A lesson without feedback dispatches undefined.
 */
function* keepFeedback({ feedback_data }: LessonData) {
  yield put(saveFeedbackData({ data: { feedback_data } }));
}

/**
 * Runs as the keep step of updateLessonLearn and takes nothing from the reply.
 */
function* forgetPlaceOnRoad() {
  yield put(actions.resetIndexFocusing());
}

/** The hub only ever shuts the vocabulary course: opening it takes a request of its own. */
function* keepCourseLock(hub?: GymHub) {
  // The first course of that type counts. A missing hub, list, course or popup ends in undefined,
  // which differs from the lock type, so nothing is dispatched and the stored status stays as it
  // was.
  const course = hub?.course_foundation?.data?.find(({ type }) => type === 'TU_VUNG');
  if (course?.lock_popup?.type !== 'VOCAB_COURSE_LOCK_ONBOARD') return;
  yield put(updateComboLockStatus({ data: { combo_lock_status: true } }));
}

/**
 * Unlike keepCourseLock this dispatches on every run, so it can store false as well as true.
 * Without a status it stores undefined.
 */
function* keepLockStatus(status?: { is_lock?: boolean }) {
  yield put(updateComboLockStatus({ data: { combo_lock_status: status?.is_lock } }));
}

/**
 * The wrapper around each action decides what happens when requests of one type overlap. Saves and
 * removals use every, because each of them carries work of its own that a later one doesn't
 * replace. Reads mostly use latest, where the newest request is the one that matters. Changing a
 * save to latest could cost a learner the outcome of an earlier one.
 */
export const gymSaga = worker(
  latest(actions.requestSituation, answer(gymEndPoints.requestSituation, { shape: shapes.road })),
  // The road may be open in the Learn tab and on a screen of its own.
  latestOfEach(
    actions.requestSituationHome,
    answer(fetchHome, { shape: shapes.home, keep: keepOffers }),
  ),
  every(
    actions.requestTopicDetail,
    answer(gymEndPoints.requestTopicDetail, { shape: shapes.topicLessons }),
  ),
  latest(actions.requestLockState, answer(gymEndPoints.requestLockState)),
  latest(
    actions.requestSearchTopic,
    afterPause(answer(gymEndPoints.requestSearchTopic, { shape: shapes.search })),
  ),

  // An outline may be open as a screen, and once more as a step above it.
  latestOfEach(
    actions.requestOutLine,
    answer(gymEndPoints.requestOutLine, { shape: shapes.outline }),
  ),
  latest(actions.requestLessonDetail, retried(gymEndPoints.requestLessonDetail, keepFeedback)),
  latest(
    actions.updateLessonLearn,
    answer(gymEndPoints.updateCurrentLesson, { keep: forgetPlaceOnRoad }),
  ),
  every(actions.requestSaveResult, saveProgress(gymEndPoints.requestSaveResult)),
  every(actions.requestSavePronounResult, saveProgress(gymEndPoints.requestSavePronounResult)),
  every(actions.requestSavePronounQAResult, saveProgress(gymEndPoints.requestSavePronounQAResult)),
  // Any reply leads on, whatever its status.
  every(actions.saveOnBoardAnswer, answer(gymEndPoints.saveOnBoard, { isJudgedByScreen: true })),
  latest(
    actions.saveLessonDetailCompleteStatus,
    answer(gymEndPoints.saveLessonDetailCompleteStatus),
  ),
  latest(
    actions.pronunciationGuideIPA,
    answer(gymEndPoints.requestPronunciationGuideIPA, { shape: shapes.ipaGuide }),
  ),
  latest(actions.requestWeakCard, answer(gymEndPoints.requestWeakCard, { shape: shapes.weakCard })),
  latest(actions.createConverstation, retried(gymEndPoints.requestCreateConversation)),
  latest(actions.getNextMessageConversation, retried(gymEndPoints.requestNextMessage)),
  latest(
    actions.requestProduceVideoSummary,
    answer(gymEndPoints.requestProduceVideoSummary, { shape: shapes.videoSummary }),
  ),
  latest(
    actions.requestLessonResult,
    answer(gymEndPoints.requestLessonResult, { shape: shapes.summary }),
  ),
  latest(
    actions.requestLessonExtendResult,
    answer(gymEndPoints.requestLessonExtendResult, { shape: shapes.extendedResult }),
  ),

  latest(
    actions.requestDataGym,
    answer(gymEndPoints.requestDataGym, { keepAfter: keepCourseLock }),
  ),
  latest(actions.requestLessonSuggest, answer(gymEndPoints.requestLessonSuggest)),
  latest(
    actions.comboLockStatus,
    afterPause(answer(gymEndPoints.requestComboLockStatus, { keepAfter: keepLockStatus })),
  ),
  latest(
    actions.requestPersonalVocabBucket,
    answer(gymEndPoints.requestPersonalVocabBucket, { shape: shapes.lessonSets }),
  ),
  latest(
    actions.requestPersonalVocabBucketAudio,
    answer(gymEndPoints.requestPersonalVocabBucketAudio),
  ),
  every(
    actions.requestRemovePersonalVocabBucket,
    answer(gymEndPoints.requestRemovePersonalVocabBucket),
  ),
  latest(actions.requestDataTranslate, answer(gymEndPoints.requestDataTranslate)),
  latest(actions.translateVi, answer(gymEndPoints.requestTranslate)),
  latest(actions.audioTranslate, answer(gymEndPoints.requestAudioTranslate)),
);
