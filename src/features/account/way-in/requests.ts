import { put } from 'redux-saga/effects';

import { afterSaves } from '#/components/saves/after-saves';
import { guestDevice, notificationFact } from '#/services/device-facts';
import { apiKeepingNulls } from '#/services/http/client';
import { answer, type RequestPayload } from '#/store/answer';
import type { Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

import * as actions from './actions';
import type { LevelListResponse, RoadType } from './levels';

interface LevelListRequest {
  stage_id?: Id;
  branch_type?: RoadType;
}

interface LevelListPayload extends RequestPayload<LevelListRequest, LevelListResponse> {
  /** For the vocabulary road outside the Learn tab, whose slice then takes the levels. */
  isOnlyTuVung?: boolean;
  /** False where the road is to keep the levels that it has. */
  isWanted?: () => boolean;
}

/**
 * The lists of stages and of levels are laid over the road, where a null takes back what an earlier
 * one has said. For the first of these it is an answer of its own: neither "under way" nor "comes
 * next".
 */
export const roadApi = apiKeepingNulls(
  'is_continue_current_situation',
  'current_stage_id',
  'current_stage_index',
  'current_situation_id',
  'current_situation_index',
  'current_level_id',
  'situation_id',
  'number_practice_word_and_phrase',
  'stages',
  'levels',
  'progress.*',
);

const getLevels = afterSaves((params: LevelListRequest) =>
  roadApi.get<LevelListResponse>('/learnfeed/level', {
    ...params,
    version: 'v4',
    ...notificationFact(),
    ...guestDevice(),
  }),
);

export const levelShape: Shape = (v) => v.object({ mission: v.optional(v.array(v.object({}))) });

/** Whoever only asks where the learner stands can do without an answer. */
const levelList: Shape = (v) => v.nullish(v.object({ levels: v.nullish(v.array(levelShape(v))) }));

/** An experiment that the reply doesn't name keeps its group. */
function* keepExperiments(data?: LevelListResponse) {
  if (data?.flexible_onboard_topic_ab_type) {
    yield put(actions.updateFlexibleOnboardTopicABType({ data }));
  }
  if (data?.retention_ab_type) yield put(actions.updateRetentionABType({ data }));
  if (data?.learning_by_choice_ab_type) yield put(actions.updateLearningByChoiceLevel({ data }));
}

function* keepLevels(
  data: LevelListResponse | undefined,
  { isOnlyTuVung, isWanted }: LevelListPayload,
) {
  if (!data) return;
  const abTestingTuVung = data.course_combo_ab_type;
  yield put(actions.updateStatusAbTestingTuVung({ data: { abTestingTuVung } }));
  if (isWanted?.() === false) return;
  yield put((isOnlyTuVung ? actions.updateWordsLevelInfo : actions.updateLevelInfo)(data));
}

/** The levels of a stage. The reply also tells whether the onboarding is done. */
export const getLevelAction = request<LevelListPayload>('GET_LEVEL', {
  run: answer(getLevels, {
    tellsOf: 'road',
    shape: levelList,
    keep: keepExperiments,
    keepAfter: keepLevels,
  }),
});
