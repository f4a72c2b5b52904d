import { put, take } from 'redux-saga/effects';

import { saveProgress } from '#/components/saves/save-progress';
import { learnFeedEndPoints } from '#/features/course/learn-feed/learning/endpoints';
import { reloadRoad } from '#/store/flags';
import type { Shape } from '#/store/reply-shape';
import { answer, every, latest, latestOfEach, worker, type RequestPayload } from '#/store/requests';

import type { ListenFinish, ListenFinishResult, ListenStepResult } from '../lesson';
import * as actions from './actions';
import { listenEndPoints } from './endpoints';

type Steps = Generator<unknown, void, never>;

const records: Shape = (v) => v.optional(v.array(v.object({})));
const lesson: Shape = (v) => v.object({ lesson_data: records(v) });

const SAVE_ENDED = 'LISTEN_SAVE_ENDED';
let savesUnderWay = 0;

const save = saveProgress(listenEndPoints.saveLearnListen);

function* saveStep(payload: RequestPayload<ListenStepResult>): Steps {
  savesUnderWay += 1;
  try {
    yield* save(payload);
  } finally {
    savesUnderWay -= 1;
    yield put({ type: SAVE_ENDED });
  }
}

const finish = answer(listenEndPoints.requestResultFinishLearn, {
  shape: (v) => v.object({}),
  // Whatever the learner does next, the mission is done there.
  *keepAfter(_, { data }: RequestPayload<ListenFinish, ListenFinishResult>) {
    if (data?.level_mission_user_id) yield put(reloadRoad());
  },
});

/** The server makes the lesson's score of the saved steps, so these must have come first. */
function* finishLesson(payload: RequestPayload<ListenFinish, ListenFinishResult>): Steps {
  while (savesUnderWay) yield take(SAVE_ENDED);
  yield* finish(payload);
}

export const listenSaga = worker(
  latest(
    actions.onRequestGetListen,
    answer(listenEndPoints.requestDataListening, { shape: lesson }),
  ),
  latest(
    actions.onRequestGetListening,
    answer(listenEndPoints.requestListListening, {
      shape: (v) => v.object({ stages: records(v) }),
    }),
  ),
  latest(
    actions.onRequestGetListLevel,
    answer(listenEndPoints.requestListLevel, {
      shape: (v) => v.object({ stage_data: records(v) }),
    }),
  ),
  every(actions.onSaveResultLearnListen, saveStep),
  latest(actions.onRequestResultFinishLearn, finishLesson),
  latest(
    actions.requestDataFromLearnFeed,
    answer(learnFeedEndPoints.requestDataListen, {
      give: ({ data, status }) => ({ ...data, status }),
    }),
  ),
  // Several stages may be opened one after the other, and each waits for its own lessons.
  latestOfEach(
    actions.onRequestGetListeningDetail,
    answer(listenEndPoints.requestListeningDetail, {
      shape: (v) => v.object({ lessons: records(v) }),
    }),
  ),
);
