import { call, delay, put } from 'redux-saga/effects';

import { updateStatusNewYearProfile } from '#/features/new-year/store/actions';
import {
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
import * as shapes from './shapes';
import type { SituationHomeReply } from './topics';

/** The road comes with the lessons of where the learner stands, or not at all. */
async function fetchHome(data: actions.HomeRequest) {
  const [topics, lessons] = await Promise.all([
    gymEndPoints.requestSituation(data),
    gymEndPoints.requestTopicDetail({}),
  ]);
  const isWhole = isSuccess(topics) && isSuccess(lessons);
  if (!isWhole) throw {};
  return { ...topics, data: { lessonSituation: topics.data, lessonTopicDetail: lessons.data } };
}

function* keepOffers({ lessonSituation }: { lessonSituation: SituationHomeReply }) {
  const isReadNewYear = !lessonSituation.is_show_year_end_review_signal;
  yield put(updateStatusNewYearProfile({ data: { isReadNewYear } }));
  yield put(actions.saveSituation(lessonSituation));
  yield put(actions.saveLearningChoiceEntry(lessonSituation));
}

/** Milliseconds without another letter before the server is asked. */
const TYPING_PAUSE = 300;

function* searchTopics(
  payload: RequestPayload<actions.TopicSearch, actions.TopicSearchReply>,
): Generator<unknown, void, never> {
  yield delay(TYPING_PAUSE);
  yield call(answer(gymEndPoints.requestSearchTopic, { shape: shapes.search }), payload);
}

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
  latest(actions.requestSearchTopic, searchTopics),
);
