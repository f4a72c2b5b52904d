import { put } from 'redux-saga/effects';

import { getLevelAction, type LevelListPayload } from '#/features/account/way-in/actions';
import { answer, latest, latestOfEach, worker } from '#/store/requests';

import * as actions from './actions';
import { level, statging } from './endpoints';
import type { LevelListResponse } from './road';
import { stageActions, stageWordsActions, type RoadActions } from './road-actions';
import * as shapes from './shapes';

const stageWorker = (road: RoadActions) =>
  worker(
    latestOfEach(
      road.getStageInfoAction,
      answer(statging.getStages, {
        shape: shapes.stageList,
        *keep(data) {
          if (data) yield put(road.responseGetStageInfoAction(data));
        },
      }),
    ),
    latest(
      road.getDataCompleteStageAction,
      answer(statging.getDataCompleteStages, {
        // Without a page it still leads on to the rating.
        *keepAfter(data = {}) {
          yield put(road.responseGetDataCompleteStageAction(data));
        },
      }),
    ),
    latest(road.ratingStage, answer(statging.ratingStages)),
  );

/** An experiment that the reply doesn't name keeps its group. */
function* keepExperiments(data?: LevelListResponse) {
  if (data?.flexible_onboard_topic_ab_type) {
    yield put(actions.updateFlexibleOnboardTopicABType({ data }));
  }
  if (data?.retention_ab_type) yield put(actions.updateRetentionABType({ data }));
  if (data?.learning_by_choice_ab_type) yield put(actions.updateLearningByChoiceLevel({ data }));
}

function* keepLevels(data: LevelListResponse | undefined, { isOnlyTuVung }: LevelListPayload) {
  if (!data) return;
  const abTestingTuVung = data.course_combo_ab_type;
  yield put(actions.updateStatusAbTestingTuVung({ data: { abTestingTuVung } }));
  yield put((isOnlyTuVung ? stageWordsActions : stageActions).updateLevelInfo(data));
}

/** Several screens ask for levels at once: each gets its own answer. */
const levelSaga = worker(
  latestOfEach(
    getLevelAction,
    answer(level.getLevels, {
      shape: shapes.levelList,
      keep: keepExperiments,
      keepAfter: keepLevels,
    }),
  ),
  latestOfEach(
    actions.getInfoLevelAction,
    answer(level.getInfoLevel, {
      shape: shapes.levelInfo,
      *keepAfter(data, { data: asked }) {
        const is_first_situation = data?.is_first_situation ?? false;
        const current_level_id = asked?.level_id ?? null;
        yield put(actions.updateStateLevel({ is_first_situation, current_level_id }));
      },
    }),
  ),
);

export const roadSaga = worker(
  stageWorker(stageActions),
  stageWorker(stageWordsActions),
  levelSaga,
);
