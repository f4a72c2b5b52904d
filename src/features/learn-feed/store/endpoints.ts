import { guestDevice, notificationFact } from '#/services/device-facts';
import { api } from '#/services/http/client';

import type { LevelInfoRequest } from './actions';
import type { LevelListRequest } from '#/features/way-in/actions';
import type {
  CompleteStageData,
  Id,
  LevelInfo,
  LevelListResponse,
  RoadType,
  StageListResponse,
} from './road';
import type { StageRating } from './road-actions';

const endPoints = { LEVEL: '/learnfeed/level', STAGE: '/learnfeed/stage' } as const;

/** Both carry "v4", under keys of their own. */
export const statging = {
  getStages: (params: { device_id?: string; branch_type?: RoadType }) =>
    api.get<StageListResponse | undefined>(endPoints.STAGE, { ...params, api_version: 'v4' }),

  getDataCompleteStages: ({ stage_id, device_id }: { stage_id?: Id | null; device_id?: string }) =>
    api.get<CompleteStageData | undefined>(
      `${endPoints.STAGE}/${encodeURIComponent(stage_id ?? '')}/review-stage`,
      { device_id },
    ),

  ratingStages: (body: StageRating) => api.post(`${endPoints.STAGE}/stage-rating`, body),
};

export const level = {
  getLevels: (params: LevelListRequest) =>
    api.get<LevelListResponse>(endPoints.LEVEL, {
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
