import { updateLevelInfo } from '#/features/account/way-in/actions';
import { getLevelAction } from '#/features/account/way-in/requests';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { ask } from '#/store/ask';
import { logoutUser, startStore, store } from '#/store/store';

import { learnFeed } from '../feature';
import { getInfoLevelAction, stageRequests } from '../requests';
import * as actions from './actions';
import type { StageListResponse } from './road';
import { stageWordsActions, updateBranchType } from './road-actions';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const { dispatch, getState } = store;

beforeAll(() => startStore([learnFeed]));

beforeEach(() => {
  jest.mocked(transmit).mockReset();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
  dispatch(logoutUser());
});

it.each<[string, StageListResponse, object]>([
  [
    'under `data`',
    { branch_type: 'TU_VUNG', data: { stages: [{ id: 5 }], current_stage_id: 5 } },
    { branch_type: 'TU_VUNG', stages: [{ id: 5 }], current_stage_id: 5 },
  ],
  [
    'at the top, and keeps the type of the road if the reply lacks it',
    { stages: [{ id: 1 }] },
    { branch_type: 'GIAO_TIEP', stages: [{ id: 1 }] },
  ],
])('accepts a reply with its stages %s', async (_, reply, kept) => {
  dispatch(updateLevelInfo({ levels: [{ id: 9 }] }));
  dispatch(updateBranchType({ branch_type: 'GIAO_TIEP' }));
  serve(reply);
  await ask(stageRequests.getStageInfoAction, {});
  expect(getState().stage).toMatchObject({ ...kept, levels: [{ id: 9 }] });
});

it.each([
  [{ stageId: 7, indexStage: 0 }, 7, 1],
  [undefined, 1, 1],
  [{ stageId: 3, indexStage: 2 }, 3, 2],
])(
  'selects the stage in %j, with 1 as the default for its id and its place',
  (data, selectedStageId, selectedStageIndex) => {
    dispatch(stageWordsActions.updateSelectedStageId({ data }));
    expect(getState().stageWords).toMatchObject({ selectedStageId, selectedStageIndex });
    expect(getState().stage.selectedStageId).toBeNull();
  },
);

it('stores the experiment groups for lessons before `onSuccess` runs, and everything else after it', async () => {
  serve({ levels: [{ id: 1 }], learning_by_choice_ab_type: 'B', course_combo_ab_type: 'B' });
  const found = await new Promise((resolve) =>
    dispatch(
      getLevelAction({
        data: {},
        onSuccess: () => {
          const { stage, ab, level } = getState();
          resolve([stage.levels, ab.abTestingTuVung, level.learning_by_choice_ab_type]);
        },
      }),
    ),
  );
  expect(found).toEqual([[], 'A', 'B']);
  expect(getState().stage.levels).toEqual([{ id: 1 }]);
  expect(getState().ab.abTestingTuVung).toBe('B');
});

it('loads the levels of both roads at once, each into its own slice', async () => {
  serve({ levels: [{ id: 1 }] });
  serve({ levels: [{ id: 2 }] });
  const asking = ['tab', 'words'].map(
    (requester) =>
      new Promise((onSuccess) =>
        dispatch(getLevelAction({ requester, isOnlyTuVung: requester === 'words', onSuccess })),
      ),
  );
  await Promise.all(asking);
  expect(getState().stage.levels).toEqual([{ id: 1 }]);
  expect(getState().stageWords.levels).toEqual([{ id: 2 }]);
});

it('escapes a level’s id in the path', async () => {
  serve({ is_first_situation: true });
  await ask(getInfoLevelAction, { level_id: '../stage?x', stage_id: 1 });
  expect(lastSent().what).toBe('GET /kivo/api/v1/learnfeed/level/..%2Fstage%3Fx');
  expect(getState().level).toMatchObject({
    is_first_situation: true,
    current_level_id: '../stage?x',
  });
});

it.each([undefined, { stage_summary_data: [] }])(
  'stores the summary of a stage, even if it has no pages: %j',
  async (summary) => {
    serve(summary);
    await ask(stageRequests.getDataCompleteStageAction, { stage_id: 2, device_id: 'd1' });
    expect(lastSent()).toMatchObject({
      what: 'GET /kivo/api/v1/learnfeed/stage/2/review-stage',
      query: { device_id: 'd1' },
    });
    expect(getState().stage.completeStage).toEqual(summary ?? {});
  },
);

it('keeps the type of the last hidden mission after it has been shown', () => {
  for (const type_learn_symbol of ['xem_video', 'tra_tu'] as const) {
    dispatch(actions.checkMissionHidden({ data: { haveMissionHidden: true, type_learn_symbol } }));
  }
  dispatch(actions.updateMissionHidden());
  expect(getState().level).toMatchObject({
    haveMissionHidden: false,
    type_learn_symbol: 'tra_tu',
  });
});

it("doesn't change the road if the request fails", async () => {
  serveFailure(500, { message: 'Máy chủ bận' });
  await expect(ask(getLevelAction as never, {} as never)).rejects.toMatchObject({
    message: 'Máy chủ bận',
  });
  expect(sent()).toHaveLength(1);
  expect(getState().stage.levels).toEqual([]);
});
