import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';

import { showError } from '#/components/toasts/toast-facade';
import { userReducer } from '#/features/account/accounts/store/slice';
import { getLevelAction } from '#/features/account/way-in/requests';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { learnTabRoad, vocabularyOnlyRoad, type Road } from '#/features/course/learn-feed/roads';
import { updateNavigationToScreen } from '#/features/course/learn-feed/store/road-actions';
import '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { ask } from '#/store/ask';
import { actionRenderLearnfeed, flagSlices, onUpdateLoadingHome, reloadRoad } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import { VocabularyRoad } from './VocabularyRoad';

let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused,
  useNavigation: () => ({}),
}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade', () => ({ showError: jest.fn() }));

/** The test's road has two stages with three levels each. The last level of each stage is locked. */
const level = (id: number) => ({
  id,
  stage_id: Math.ceil(id / 3),
  level_order: id,
  level_view_id: `LEVEL ${id}`,
  level_name: `Tên ${id}`,
  is_lock: id % 3 === 0,
});
const stages = [1, 2].map((id) => ({ id, name: `Chặng ${id}` }));
const levelsOf = (stage: number) => [1, 2, 3].map((place) => level(place + (stage - 1) * 3));

const answers: Record<string, (query: URLSearchParams, id: number) => unknown> = {
  stage: () => ({ branch_type: 'TU_VUNG', stages, current_stage_id: 1, ...special }),
  level: (query) => {
    const stage_id = Number(query.get('stage_id') ?? 1);
    return { levels: levelsOf(stage_id), stage_id, current_level_id: stage_id * 3 - 2, ...special };
  },
  details: (_, id) => ({
    ...level(id),
    mission: [
      {
        type_learn: `Nhiệm vụ ${id}`,
        type_learn_symbol: 'hoc_tu',
        level_mission_user_id: id,
        is_done_mission: false,
        current_quantity: 0,
        total_quantity: 5,
      },
    ],
  }),
};

/**
 * `asked` lists the requests that were sent, such as "level/2 of 1" for level 2 of stage 1. The replies to
 * the requests in `held` are held back, and the requests in `failing` fail.
 */
let asked: string[];
let held: Record<string, (() => void)[]>;
let failing: string[];
/** Extra fields for the replies with levels or stages. They override the usual ones. */
let special: object;

beforeAll(() => startStore([learnFeed, { slices: { ...flagSlices, user: userReducer } }]));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  [asked, held, failing, special] = [[], {}, [], {}];
  jest.mocked(transmit).mockImplementation(async ({ url }) => {
    const { pathname, searchParams } = new URL(url);
    const what = pathname.replace(/.*learnfeed\//, '');
    const stage = searchParams.get('stage_id');
    asked.push(stage ? `${what} of ${stage}` : what);
    if (held[what]) await new Promise<void>((go) => held[what]?.push(go));
    if (failing.includes(what)) {
      return { status: 500, problem: 'SERVER_ERROR', data: { message: 'Bận' }, headers: {} };
    }
    const [kind = '', id] = what.split('/');
    const data = answers[id ? 'details' : kind]?.(searchParams, Number(id));
    return { status: 200, data: { status: 200, data }, headers: {} };
  });
  store.dispatch(logoutUser());
});
afterEach(() => jest.useRealTimers());

const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));

const homes = (...roads: Road[]) => (
  <Provider store={store}>
    {roads.map((road) => (
      <View key={road.slice} testID={road.slice}>
        <VocabularyRoad road={road} modalHighLightRef={createRef()} covered={0} />
      </View>
    ))}
  </Provider>
);

async function open(...roads: Road[]) {
  render(homes(...roads));
  await settle();
}

const press = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

/** Calls `step`, and returns the requests that were sent because of it. */
async function during(step: () => unknown) {
  asked = [];
  act(() => void step());
  await settle();
  return asked;
}

const road = (slice: Road['slice'] = 'stage') => store.getState()[slice];
const pickStage = (stageId: number) =>
  store.dispatch(learnTabRoad.actions.updateSelectedStageId({ data: { stageId } }));
const pressTab = () => store.dispatch(onUpdateLoadingHome({ data: { isLoadingHome: true } }));

it("opens at the learner's current level", async () => {
  await open(learnTabRoad);
  expect(asked).toEqual(['level', 'stage', 'level/1 of 1']);
  screen.getByText('Chặng 1');
  screen.getByText('Nhiệm vụ 1');
});

it("loads a stage that the learner picks, and returns to the learner's own stage when reloaded", async () => {
  await open(learnTabRoad);
  expect(await during(() => pickStage(2))).toEqual(['level of 2', 'stage', 'level/4 of 2']);
  expect(road().selectedStageIndex).toBe(2);
  screen.getByText('Chặng 2');

  // The reply with the levels also selects the learner's own stage again. This must not request the levels a
  // second time, as it would if the learner had picked the stage.
  expect(await during(pressTab)).toEqual(['level', 'stage', 'level/1 of 1']);
  expect(road()).toMatchObject({ selectedStageId: 1, selectedStageIndex: 1 });
  screen.getByText('Chặng 1');
});

it('stays at the level that the learner has picked during a reload', async () => {
  await open(learnTabRoad);
  await during(() => pickStage(2));
  held.level = [];
  await during(pressTab);
  await during(() => press('LEVEL 5'));
  held.level.forEach((go) => go());
  await settle(1000);
  // The reload's reply is about the first stage, because the server has the learner there.
  screen.getByText('Chặng 2');
  screen.getByText('Nhiệm vụ 5');
  expect(road().levels).toHaveLength(3);
  screen.getByRole('tab', { name: 'LEVEL 5', selected: true });
});

it.each([
  ['comes late', () => (held.level = [])],
  ['was lost', () => (failing = ['level'])],
  ['was lost with all other replies', () => (failing = ['level', 'stage', 'level/2'])],
])("selects a picked level's stage, even if the list of levels %s", async (_, spoil) => {
  // The levels are already known from the start of the app. Since then, the learner has reached stage 2.
  await during(() => ask(getLevelAction, {}));
  special = { stage_id: 2, current_stage_id: 2 };
  spoil();
  await open(learnTabRoad);
  await during(() => press('LEVEL 2'));
  held.level?.forEach((go) => go());
  failing = [];
  // If the level has failed to load, this loads it again.
  await during(() => press('LEVEL 2'));
  await settle(1000);
  screen.getByText('Chặng 1');
  screen.getByText('Nhiệm vụ 2');
});

it.each([
  ['ignores the late levels of a reload, which may be of another stage', pressTab, 4],
  ['stores the late levels of the stage that was picked last', () => pickStage(1), 1],
])('after the road has closed, %s', async (_, ask, first) => {
  await open(learnTabRoad);
  await during(() => pickStage(2));
  held.level = [];
  await during(ask);
  screen.unmount();
  held.level.forEach((go) => go());
  await settle();
  expect(road().levels[0]?.id).toBe(first);
});

it('keeps late details of the previous level off the card of a locked level', async () => {
  await open(learnTabRoad);
  held['level/2'] = [];
  await during(() => press('LEVEL 2'));
  expect(await during(() => press('LEVEL 3, chưa mở khoá'))).toEqual([]);
  held['level/2'].forEach((go) => go());
  await settle(1000);
  screen.getByText(/Hãy hoàn thành nhiệm vụ các level trước/);
  expect(screen.queryByText('Nhiệm vụ 2')).toBeNull();
});

it("shows a level's name without missions while its details are slow to load", async () => {
  await open(learnTabRoad);
  held['level/2'] = [];
  await during(() => press('LEVEL 2'));
  await settle(1000);
  screen.getByText('Chặng 1');
  screen.getByText('Tên 2');
  expect(screen.queryByText('Nhiệm vụ 1')).toBeNull();
});

it('reloads the selected level when it is pressed, but only if it failed to load', async () => {
  await open(learnTabRoad);
  expect(await during(() => press('LEVEL 1'))).toEqual([]);

  failing = ['level/2'];
  await during(() => press('LEVEL 2'));
  expect(showError).toHaveBeenCalledWith({ title: 'Bận' });
  failing = [];
  expect(await during(() => press('LEVEL 2'))).toEqual(['stage', 'level/2 of 1']);
  screen.getByText('Nhiệm vụ 2');
});

it('offers a reload if no levels could be loaded', async () => {
  failing = ['level'];
  await open(learnTabRoad);
  failing = [];
  fireEvent.press(screen.getByRole('button', { name: 'Thử lại' }));
  await settle();
  screen.getByText('Nhiệm vụ 1');
});

it('shows no levels of the previous stage if the new one could not be loaded', async () => {
  await open(learnTabRoad);
  failing = ['level'];
  await during(() => pickStage(2));
  screen.getByText('Chặng 2');
  expect(screen.queryAllByRole('tab')).toEqual([]);

  failing = [];
  const retry = screen.getByRole('button', { name: 'Thử lại' });
  expect(await during(() => fireEvent.press(retry))).toEqual([
    'level of 2',
    'stage',
    'level/4 of 2',
  ]);
  screen.getByRole('tab', { name: 'LEVEL 4' });
});

it('keeps two open roads apart, and reloads both after a lesson', async () => {
  await open(learnTabRoad, vocabularyOnlyRoad);
  expect(screen.getAllByText('Nhiệm vụ 1')).toHaveLength(2);

  const flag = actionRenderLearnfeed({ data: { isRenderLearnFeed: true } });
  const requests = await during(() => store.dispatch(flag));
  expect(requests.filter((what) => what === 'level')).toHaveLength(2);
  expect(screen.getAllByText('Nhiệm vụ 1')).toHaveLength(2);
  expect(store.getState().render.isRenderLearnFeed).toBe(false);

  await during(() => pickStage(2));
  expect([road().levels[0]?.id, road('stageWords').levels[0]?.id]).toEqual([4, 1]);
});

it('waits until the learner comes back from lessons, and then reloads once', async () => {
  await open(learnTabRoad);
  const comeOrGo = (isFocused: boolean) =>
    during(() => {
      mockIsFocused = isFocused;
      screen.rerender(homes(learnTabRoad));
    });
  const finishLesson = () => store.dispatch(reloadRoad());

  await comeOrGo(false);
  expect([await during(finishLesson), await during(finishLesson)]).toEqual([[], []]);
  expect(await comeOrGo(true)).toEqual(['level', 'stage', 'level/1 of 1']);
  expect([await comeOrGo(false), await comeOrGo(true)]).toEqual([[], []]);
});

it("shows the card of the learner's level even if the loaded levels don't include it", async () => {
  special = { current_level_id: 7 };
  await open(learnTabRoad);
  screen.getByText('Nhiệm vụ 7');
  screen.getByRole('button', { name: 'Bắt đầu' });
});

it.each([
  [learnTabRoad, 'TU_VUNG'],
  [vocabularyOnlyRoad, undefined],
])(
  "has the Learn tab open the list of stages if the server asks, but only on the tab's own road (case %#)",
  async (home, forward) => {
    special = { is_forward_to_stage_screen: true };
    await open(home);
    expect(road().navigationToScreen.is_forward_to_stage_screen).toBe(forward);
    expect(road('stageWords').navigationToScreen).toEqual({});
  },
);

it('opens no list of stages for a stage that the learner has chosen there', async () => {
  special = { is_forward_to_stage_screen: true };
  await open(learnTabRoad);
  const opened = { data: { is_forward_to_stage_screen: null } };
  await during(() => store.dispatch(updateNavigationToScreen(opened)));
  await during(() => pickStage(2));
  screen.getByText('Nhiệm vụ 4');
  expect(road().navigationToScreen.is_forward_to_stage_screen).toBeNull();
});
