import type { LevelListRequest } from '#/features/account/way-in/actions';
import { guestDevice, notificationFact } from '#/services/device-facts';
import { api, apiKeepingNulls } from '#/services/http/client';
import type { Id } from '#/utils/id';

import type { LevelInfoRequest } from './actions';
import type {
  CompleteStageData,
  LevelInfo,
  LevelListResponse,
  RoadType,
  StageListResponse,
} from './road';
import type { StageRating } from './road-actions';

const endPoints = { LEVEL: '/learnfeed/level', STAGE: '/learnfeed/stage' } as const;

/**
 * Both lists are laid over the road, where a null takes back what an earlier one has said. For the
 * first of these it is an answer of its own: neither "under way" nor "comes next".
 */
const listApi = apiKeepingNulls(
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

/** Both carry "v4", under keys of their own. */
export const statging = {
  getStages: (params: { device_id?: string; branch_type?: RoadType }) =>
    listApi.get<StageListResponse | undefined>(endPoints.STAGE, { ...params, api_version: 'v4' }),

  getDataCompleteStages: ({ stage_id, device_id }: { stage_id?: Id | null; device_id?: string }) =>
    api.get<CompleteStageData | undefined>(
      `${endPoints.STAGE}/${encodeURIComponent(stage_id ?? '')}/review-stage`,
      { device_id },
    ),

  ratingStages: (body: StageRating) => api.post(`${endPoints.STAGE}/stage-rating`, body),
};

export const level = {
  getLevels: (params: LevelListRequest) =>
    listApi.get<LevelListResponse>(endPoints.LEVEL, {
      ...params,
      version: 'v4',
      ...notificationFact(),
      ...guestDevice(),
    }),

  getInfoLevel: (params: LevelInfoRequest) =>
    api.get<LevelInfo | undefined>(
      `${endPoints.LEVEL}/${encodeURIComponent(params.level_id ?? '')}`,
      params,
    ),
};
