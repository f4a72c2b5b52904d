import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { popupNoAccountRef } from '#/components/overlay-refs';
import { showError } from '#/components/toasts/toast-facade';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { removeWindow, showWindow } from '#/components/windows/window-stack';
import type { LearnType } from '#/constants/server-codes';
import { accounts } from '#/features/account/accounts/feature';
import type { LevelMission } from '#/features/account/way-in/levels';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { learnTabRoad, vocabularyOnlyRoad } from '#/features/course/learn-feed/roads';
import { updateBranchType } from '#/features/course/learn-feed/store/road-actions';
import { ratings } from '#/features/feedback/ratings/feature';
import { listeningLessons } from '#/features/listening/listening-lessons/feature';
import { pronunciation } from '#/features/sounds/pronunciation/feature';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { navigate } from '#/services/navigation';
import { logoutUser, startStore, store } from '#/store/store';

import { useLearnAction } from '../routing/use-learn-action';
import { ContentLevel } from './ContentLevel';

const mockHome = { isInFront: true };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => mockHome.isInFront }),
  useIsFocused: () => mockHome.isInFront,
}));
jest.mock('#/platform/push/push-topics', () => ({}));
jest.mock('#/platform/drawing/place-on-screen', () => ({
  measureOnScreen: (_view: unknown, tell: (place: object) => void) => tell({ px: 40, py: 300 }),
}));
jest.mock('#/features/tests/certificates/ShotShareScreen', () => ({
  ShotShareScreen: ({ ref, data }: { ref: (handle: object) => void; data: unknown }) => {
    jest
      .requireActual('react')
      .useImperativeHandle(ref, () => ({ handleShare: () => mockShare(data) }));
    return null;
  },
}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/navigation', () => ({ navigate: jest.fn(), getCurrentRoute: () => '' }));
jest.mock('#/components/toasts/toast-facade', () => ({ showError: jest.fn() }));
jest.mock('#/components/windows/popup-facade', () => ({ handleShowPopupRegister: jest.fn() }));

const showNoAccount = jest.fn();
const reload = jest.fn();
const handleUpdateItem = jest.fn();
const mockShare = jest.fn();

beforeAll(async () => {
  popupNoAccountRef({ onShow: showNoAccount });
  await startStore([learnFeed, accounts, listeningLessons, pronunciation, ratings]);
});

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(transmit).mockReset();
  store.dispatch(logoutUser());
  store.dispatch(updateBranchType({ branch_type: 'TU_VUNG' }));
  Object.assign(GlobalVariable, { accessToken: null, deviceId: 'd1' });
  mockHome.isInFront = true;
});

let lastId = 0;
const mission = (type: LearnType, fields: Partial<LevelMission> = {}): LevelMission => ({
  type_learn: type,
  type_learn_symbol: type,
  level_mission_user_id: (lastId += 1),
  is_done_mission: false,
  current_quantity: 0,
  total_quantity: 5,
  ...fields,
});
const done = (type: LearnType) => mission(type, { is_done_mission: true, current_quantity: 5 });

type HomeProps = Partial<Parameters<typeof useLearnAction>[0]>;

function Home({ road = learnTabRoad, levelInfo = null, levelItem }: HomeProps) {
  const learn = useLearnAction({ road, levelInfo, levelItem, reload });
  return (
    <ContentLevel
      road={road}
      levelInfo={levelInfo}
      isLoadingContentLevel={false}
      isFailed={false}
      onReload={() => {}}
      handleLearnOne={learn.handleLearn}
      loadingDataCompleteStage={learn.loadingDataCompleteStage}
      modalHighLightRef={{ current: { handleUpdateItem } }}
    />
  );
}

const inApp = (home: HomeProps) => (
  <Provider store={store}>
    <Home {...home} />
  </Provider>
);
const open = (missions: LevelMission[], home: HomeProps = {}) =>
  render(inApp({ levelInfo: { level_view_id: 'LEVEL 1', mission: missions }, ...home }));

const settle = () => act(() => new Promise(setImmediate));
async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
}

const routes = () => jest.mocked(navigate).mock.calls.map(([route]) => route);
const toasts = () => jest.mocked(showError).mock.calls.map(([toast]) => toast);
const buttons = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);
const pass = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
const TRY_AGAIN = { title: 'Đã có lỗi xảy ra bạn vui lòng thử lại nhé!' };

describe('the card of a level', () => {
  const hidden = { is_hidden: true };
  it.each<[string, LevelMission[], string[], string?]>([
    [
      'only a start button if the level is new',
      [mission('hoc_tu'), mission('on_tu')],
      [],
      'Bắt đầu',
    ],
    [
      'only a continue button if the level is under way',
      [done('hoc_tu'), mission('on_tu')],
      [],
      'Tiếp tục',
    ],
    [
      'only a continue button if just a hidden mission is under way',
      [mission('hoc_tu'), mission('xem_video', { current_quantity: 1, ...hidden })],
      [],
      'Tiếp tục',
    ],
    [
      'buttons to repeat all missions except reviews if the level is done',
      [done('hoc_tu'), done('on_tu'), done('nghe_hieu')],
      ['hoc_tu', 'nghe_hieu'],
    ],
    [
      'buttons to repeat and to continue if a mission doesn’t say whether it is done',
      [done('hoc_tu'), mission('on_tu', { is_done_mission: undefined })],
      ['hoc_tu'],
      'Tiếp tục',
    ],
  ])('has %s', (_, missions, again, main = '') => {
    open(missions);
    const labels = again.map((type) => `Học lại: ${type}`);
    expect(buttons()).toEqual(main ? [...labels, main] : labels);
    if (main) screen.getByRole('button', { name: main });
  });
});

describe('a guest who presses the main button', () => {
  it.each([
    [
      'the popup for guests if level 3 needs an account',
      { level_view_id: 'LEVEL 3', is_lock_register: true },
      'no account',
    ],
    [
      'the sign-up popup if another level needs an account',
      { level_view_id: 'LEVEL 4', is_lock_register: true },
      'sign up',
    ],
    ['the lesson if the level is open to guests', { is_lock_register: false }, 'TRANSITION_SCREEN'],
    ['the lesson if the level is not in the row of levels', undefined, 'TRANSITION_SCREEN'],
  ])('sees %s', async (_, item, expected) => {
    const levelItem = item && { id: 3, ...item };
    open([mission('hoc_tu')], { levelItem });
    await press('Bắt đầu');
    const popups = [
      ...showNoAccount.mock.calls.map(() => 'no account'),
      ...jest.mocked(handleShowPopupRegister).mock.calls.map(() => 'sign up'),
    ];
    expect([...popups, ...routes()]).toEqual([expected]);
  });
});

describe('a mission that sends a request before it opens', () => {
  const content = { course_ipa_id: 7, id: 4 };

  it('opens a pronunciation lesson, stores which one it is, and reloads the levels', async () => {
    serve(content);
    open([mission('ipa_div_pair')]);
    await press('Bắt đầu');
    expect(routes()).toEqual(['LEARN_IPA_SCREEN']);
    expect(store.getState().ipa.ipaSeleted).toMatchObject({ type_learn: 'CAP_TU', id: 7 });
    expect(reload).toHaveBeenCalledTimes(1);
  });

  it("marks the video library's mission as under way, but only after a successful reply", async () => {
    const isTold = () =>
      store.getState().externalMissionLearnfeed.isExternalMissionVideoLibraryLearnfeed;
    open([mission('xem_video')]);
    serveFailure();
    await press('Bắt đầu');
    expect([isTold(), toasts()]).toEqual([false, [TRY_AGAIN]]);
    serve({});
    await press('Bắt đầu');
    expect([isTold(), routes()]).toEqual([true, ['LIBRARY_VIDEO_SCREEN']]);
  });

  it.each(['xem_video', 'danh_gia_chang', 'chung_chi_hoan_thanh'] as const)(
    'opens nothing if the learner has left the screen: %s',
    async (type) => {
      open([done('hoc_tu'), mission(type)]);
      serve({ ...content, stage_summary_data: [{}] });
      mockHome.isInFront = false;
      await press('Tiếp tục');
      expect(sent()).toHaveLength(1);
      expect(routes()).toEqual([]);
    },
  );

  it('opens only the mission that was pressed last, and nothing if the learner has switched levels meanwhile', async () => {
    const answers: (() => void)[] = [];
    const reply = { status: 200, data: { status: 200, data: content }, headers: {} };
    jest
      .mocked(transmit)
      .mockImplementation(() => new Promise((go) => answers.push(() => go(reply))));
    const answer = async () => {
      answers.shift()!();
      await settle();
      return routes();
    };
    open([done('xem_video'), done('nghe_hieu')]);
    await press('Học lại: xem_video');
    await press('Học lại: nghe_hieu');
    expect(await answer()).toEqual([]);
    expect(await answer()).toEqual(['LISTENING_SCREEN']);
    screen.unmount();

    open([mission('xem_video')]);
    await press('Bắt đầu');
    store.dispatch(learnTabRoad.actions.updateSelectedLevelId({ data: { levelId: 2 } }));
    expect(await answer()).toHaveLength(1);
  });

  it.each([
    [{ status: 201, message: 'Chưa có tổng kết' }, 'Chưa có tổng kết'],
    [{ status: 452 }, 'Bạn chưa có quyền truy cập vào đây rồi :('],
  ])('shows why a stage has no review, and stays on the screen: %j', async (body, title) => {
    serve(undefined, body);
    open([done('danh_gia_chang')]);
    await press('Học lại: danh_gia_chang');
    expect(toasts()).toEqual([{ title }]);
    expect(routes()).toEqual([]);
  });

  it("stops a mission's spinner when another mission is pressed", async () => {
    open([done('ai_lumora'), { ...done('ai_lumora'), type_learn: 'second' }]);
    jest.mocked(transmit).mockReturnValue(new Promise(() => {}));
    const button = (name: string) => screen.getByRole('button', { name });
    await press('Học lại: ai_lumora');
    expect(button('Học lại: ai_lumora')).toBeBusy();
    await press('Học lại: second');
    expect(button('Học lại: ai_lumora')).not.toBeBusy();
    expect(button('Học lại: second')).toBeBusy();
  });
});

it('opens the level that is selected on the road outside the Learn tab, not the one selected in the tab', async () => {
  const { actions } = vocabularyOnlyRoad;
  store.dispatch(learnTabRoad.actions.updateSelectedLevelId({ data: { levelId: 1 } }));
  store.dispatch(actions.updateSelectedLevelId({ data: { levelId: 6 } }));
  store.dispatch(actions.updateSelectedStageId({ data: { stageId: 2 } }));
  open([done('hoc_tu'), done('danh_gia_chang')], { road: vocabularyOnlyRoad });
  await press('Học lại: hoc_tu');
  const paramsToScreen = expect.objectContaining({ level_id: 6 });
  const params = expect.objectContaining({ toScreen: 'LEARN_WORD_SCREEN', paramsToScreen });
  expect(navigate).toHaveBeenCalledWith('TRANSITION_SCREEN', params);

  const review = { stage_summary_data: [{ type: 'vocab_reward', data: 1 }] };
  serve(review);
  await press('Học lại: danh_gia_chang');
  expect(lastSent().what).toMatch(/stage\/2\/review-stage$/);
  expect(store.getState().stageWords.completeStage).toEqual(review);
  expect(store.getState().stage.completeStage).toBeNull();
});

describe('the certificate', () => {
  const certificate = { name: 'B1' };

  it('is shared once, as soon as its picture has been laid out', async () => {
    serve(certificate);
    open([mission('chung_chi_hoan_thanh')]);
    await press('Chia sẻ ngay');
    await press('Chia sẻ ngay');
    await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
    expect(mockShare.mock.calls).toEqual([[certificate]]);
    expect(screen.getByRole('button', { name: 'Chia sẻ ngay' })).toBeEnabled();
  });

  it('opens instead if the learner changes their mind about sharing it', async () => {
    open([mission('chung_chi_hoan_thanh')]);
    jest.mocked(transmit).mockReturnValueOnce(new Promise(() => {}));
    await press('Chia sẻ ngay');
    serve(certificate);
    await press('Xem chi tiết');
    expect(navigate).toHaveBeenCalledWith('CONGRATULATIONS_SCREEN', { data: certificate });
    expect(screen.getByRole('button', { name: 'Chia sẻ ngay' })).toBeEnabled();
  });
});

it('points out the first review once, while the learner is on the road and no window has just closed', () => {
  jest.useFakeTimers();
  showWindow('league', { isVisible: true, children: null });
  removeWindow('league');
  const review = mission('on_tu');
  const levelInfo = { level_view_id: 'LEVEL 2', mission: [mission('hoc_tu'), review] };
  mockHome.isInFront = false;
  const { rerender, unmount } = render(inApp({ levelInfo }));
  pass(5000);
  expect(handleUpdateItem).not.toHaveBeenCalled();

  const come = (mission: LevelMission[]) => {
    rerender(inApp({ levelInfo: { ...levelInfo, mission } }));
    pass(5000);
  };
  mockHome.isInFront = true;
  come([...levelInfo.mission]);
  expect(handleUpdateItem).not.toHaveBeenCalled();

  pass(60_000);
  come(levelInfo.mission);
  come([review]);
  expect(handleUpdateItem.mock.calls).toEqual([[review, { fx: 40, fy: 300 }]]);
  unmount();
  jest.useRealTimers();
});
