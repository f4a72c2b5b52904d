import type { LevelInfo, RoadType } from '#/features/account/way-in/levels';
import { levelShape, roadApi } from '#/features/account/way-in/requests';
import { attributionFields } from '#/services/attribution';
import { device, guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { answer } from '#/store/answer';
import type { Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { store } from '#/store/store';
import type { Id } from '#/utils/id';

import { updateStateLevel } from './store/actions';
import { REQUEST_BRANCHES, updateBranches, type Branch } from './store/branches';
import type { CompleteStageData, StageListResponse } from './store/road';
import {
  stageActions,
  stageWordsActions,
  updateBranchType,
  type RoadActions,
} from './store/road-actions';

interface StageRating {
  device_id?: string;
  level_mission_user_id?: Id;
  /** From 1 to 5. */
  star: number;
  description: string;
  level_id?: Id | null;
  stage_id?: Id | null;
}

const records: Shape = (v) => v.array(v.object({}));

const stageList: Shape = (v) => {
  const list = { stages: v.nullish(records(v)) };
  return v.optional(v.object({ ...list, data: v.optional(v.object(list)) }));
};

/**
 * Makes the requests of one road. Both roads have the same ones, but with different action types, and their
 * replies go into different slices.
 */
const roadRequests = (words: '' | '_WORDS', road: RoadActions) => ({
  getStageInfoAction: request(`GET_STAGE${words}`, {
    send: afterSaves((data: { device_id?: string; branch_type?: RoadType }) =>
      roadApi.get<StageListResponse | undefined>('/learnfeed/stage', {
        ...data,
        api_version: 'v4',
      }),
    ),
    tellsOf: 'road',
    shape: stageList,
    keep(stages) {
      if (stages) store.dispatch(road.responseGetStageInfoAction(stages));
    },
  }),

  getDataCompleteStageAction: request(`GET_DATA_COMPLETE_STAGE${words}`, {
    send: afterSaves(({ stage_id, device_id }: { stage_id?: Id | null; device_id?: string }) =>
      api.get<CompleteStageData | undefined>(
        `/learnfeed/stage/${encodeURIComponent(stage_id ?? '')}/review-stage`,
        { device_id },
      ),
    ),
    // A new request replaces all earlier ones, so that the store keeps the summary that was requested last.
    replaces: 'all',
    // If the server has no summary, an empty one is stored. Without it, the summary's screen would lead
    // home, and the learner would never rate the stage.
    keepAfter(summary = {}) {
      store.dispatch(road.responseGetDataCompleteStageAction(summary));
    },
  }),

  ratingStage: request(`RATING_STAGE${words}`, {
    send: (rating: StageRating) => api.post('/learnfeed/stage/stage-rating', rating),
  }),
});

export type RoadRequests = ReturnType<typeof roadRequests>;

/** The requests for the road in the Learn tab. */
export const stageRequests = roadRequests('', stageActions);
/** The requests for the vocabulary road outside the Learn tab. */
export const stageWordsRequests = roadRequests('_WORDS', stageWordsActions);

interface LevelInfoRequest {
  level_id?: Id | null;
  stage_id?: Id;
  device_id?: string;
}

export const getInfoLevelAction = request('GET_INFO_LEVEL', {
  send: afterSaves((data: LevelInfoRequest) =>
    api.get<LevelInfo | undefined>(
      `/learnfeed/level/${encodeURIComponent(data.level_id ?? '')}`,
      data,
    ),
  ),
  tellsOf: 'road',
  shape: (v) => v.optional(levelShape(v)),
  keepAfter(level, { data: asked }) {
    const is_first_situation = level?.is_first_situation ?? false;
    const current_level_id = asked?.level_id ?? null;
    store.dispatch(updateStateLevel({ is_first_situation, current_level_id }));
  },
});

export interface RoadReply {
  branches?: Branch[];
  cur_branch_id?: number;
  is_use_socket?: boolean;
  is_use_asr_offline?: boolean;
}

const askForBranches = answer(
  // The request also tells the server where the install came from.
  async (data: object) =>
    api.get<RoadReply | undefined>('learnfeed/branches', {
      ...data,
      ...device(),
      ...(await attributionFields()),
    }),
  {
    tellsOf: 'road',
    shape: (v) => v.optional(v.object({ branches: v.optional(records(v)) })),
    keep(reply) {
      const { branches, is_use_socket: isUseSocket } = reply ?? {};
      store.dispatch(updateBranches({ branches, isUseSocket }));
    },
  },
);

/** The latest request for the list of roads. */
let latest: object;

/**
 * Requests the list of roads. If that fails, an empty list is stored. This ends the loading state, so that
 * the button that switches between the roads appears.
 */
const loadBranches: typeof askForBranches = (asked) => {
  latest = asked;
  return askForBranches({
    ...asked,
    onFail(failure) {
      // Only the latest request may empty the list: an older one may be about the previous learner.
      if (latest === asked) store.dispatch(updateBranches({}));
      asked.onFail?.(failure);
    },
  });
};

export const requestBranches = request(REQUEST_BRANCHES, { run: loadBranches, replaces: 'none' });

export const requestSwapBranch = request('REQUEST_SWAP_BRANCH', {
  isChange: true,
  changes: 'road',
  send: (data: { branch_id?: number }) =>
    api.put<{ current_branch_type?: RoadType } | undefined>('learnfeed/branch', {
      ...data,
      ...guestDevice(),
    }),
  replaces: 'none',
  // This also runs if the screen has closed, because the server has already changed the road.
  keep(swapped) {
    store.dispatch(updateBranchType({ branch_type: swapped?.current_branch_type }));
  },
});
