import { guestDevice, notificationFact } from '#/services/device-facts';
import { apiKeepingNulls } from '#/services/http/client';
import { answer, type RequestPayload } from '#/store/answer';
import type { Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { store } from '#/store/store';
import type { Id } from '#/utils/id';

import * as actions from './actions';
import type { LevelListResponse, RoadType } from './levels';

interface LevelListRequest {
  stage_id?: Id;
  branch_type?: RoadType;
}

interface LevelListPayload extends RequestPayload<LevelListRequest, LevelListResponse> {
  /** Stores the levels in the vocabulary road that has its own screen, not in the road of the Learn tab. */
  isOnlyTuVung?: boolean;
  /** If this returns false, the levels aren't stored, and the road stays as it is. */
  isWanted?: () => boolean;
}

/**
 * Keeps the nulls in these fields. The lists of stages and levels are merged into the stored road, where a
 * null clears an old value. In `is_continue_current_situation`, a null means that the topic is neither under
 * way nor the next one.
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

/** An empty reply is allowed. Each caller decides whether it can do without the levels. */
const levelList: Shape = (v) => v.optional(v.object({ levels: v.nullish(v.array(levelShape(v))) }));

/**
 * Stores the learner's groups. A group that isn't in the reply stays the same. `learning_energy_ab_type` is
 * only stored if `flexible_onboard_topic_ab_type` is in the reply, too.
 */
function keepExperiments(data?: LevelListResponse) {
  if (data?.flexible_onboard_topic_ab_type) {
    store.dispatch(actions.updateFlexibleOnboardTopicABType({ data }));
  }
  if (data?.retention_ab_type) store.dispatch(actions.updateRetentionABType({ data }));
  if (data?.learning_by_choice_ab_type)
    store.dispatch(actions.updateLearningByChoiceLevel({ data }));
}

function keepLevels(
  data: LevelListResponse | undefined,
  { isOnlyTuVung, isWanted }: LevelListPayload,
) {
  if (!data) return;
  const abTestingTuVung = data.course_combo_ab_type;
  store.dispatch(actions.updateStatusAbTestingTuVung({ data: { abTestingTuVung } }));
  if (isWanted?.() === false) return;
  store.dispatch((isOnlyTuVung ? actions.updateWordsLevelInfo : actions.updateLevelInfo)(data));
}

/** Loads the levels of a stage. The reply also says whether the learner has finished the onboarding. */
export const getLevelAction = request<LevelListPayload>('GET_LEVEL', {
  run: answer(getLevels, {
    tellsOf: 'road',
    shape: levelList,
    keep: keepExperiments,
    keepAfter: keepLevels,
  }),
});
