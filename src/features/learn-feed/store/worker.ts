import { put } from 'redux-saga/effects';

import { guestDevice, notificationFact } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { answer, latest } from '#/store/requests';

import * as actions from './actions';

const getLevels = (data: object) =>
  api.get<actions.LevelListResponse>('/learnfeed/level', {
    ...data,
    version: 'v4',
    ...notificationFact(),
    ...guestDevice(),
  });

/** An experiment that the reply doesn't name keeps its group. */
function* keepLevels(data?: actions.LevelListResponse) {
  if (!data) return;
  if (data.flexible_onboard_topic_ab_type) {
    yield put(actions.updateFlexibleOnboardTopicABType({ data }));
  }
  if (data.retention_ab_type) yield put(actions.updateRetentionABType({ data }));
  if (data.learning_by_choice_ab_type) yield put(actions.updateLearningByChoiceLevel({ data }));
  yield put(
    actions.updateStatusAbTestingTuVung({ data: { abTestingTuVung: data.course_combo_ab_type } }),
  );
  yield put(actions.updateLevelInfo(data));
}

export const levelSaga = latest(actions.getLevelAction, answer(getLevels, { keep: keepLevels }));
