/*
 * Plays whole lessons through the real screen, store and navigation, with only the transport, the
 * toasts and some native modules faked. `open` puts a lesson on the fake server and navigates to
 * it, `finish` and `press` act as the learner, and the tests then compare the stack of routes, the
 * progress bar and the bodies of the save requests. The store and the offered steps are set up
 * once for all tests, so `beforeEach` has to reset what a test may have changed. Time is fake and
 * moves only when a test passes it.
 */
import NetInfo from '@react-native-community/netinfo';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { pressBack } from '#/components/testing/fake-back-button';
import { showError } from '#/components/toasts/toast-facade';
import { WindowHost } from '#/components/windows/WindowHost';
import { MODAL_NAME, SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { retention } from '#/features/course/retention/feature';
import { feedback } from '#/features/feedback/reports-and-surveys/feature';
import { line, paramsInFront, stack } from '#/features/lessons/lesson-base/render-lesson';
import { micPermissionReducer } from '#/media/microphone/slice';
import { GlobalVariable } from '#/services/global-variable';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, navigate, navigationRef } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import { study } from '../feature';
import type { LessonData } from '../records';
import type { StudyScreenParams } from '../route-params';
import { stepFamily, type NextAction, type StudyStepProps } from '../step';
import { offerSteps } from '../step-table';
import { updateStatusLearningTrail } from '../store/actions';
import StudyScreen from './StudyScreen';

// Replaces the lowest layer only, so the code that builds requests and reads replies runs as
// usual.
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual('#/components/testing/fake-back-button'),
);

const { BOTTOM_TAB: TABS } = STACK_NAME;
const { STUDY_SCREEN: STUDY, OUTLINE_SCREEN: OUTLINE, SUMMARY_SCREEN: SUMMARY } = SCREEN_NAME;
const { USER_RANKING_ADD_EXP_SCREEN: POINTS } = SCREEN_NAME;
const { SITUATION_OUTLINE_FROM_LEARNFEED: SITUATION } = SCREEN_NAME;

/** The props of the step whose button was pressed last. */
let given: StudyStepProps;
/**
 * What the `level` slice holds. It is a variable so that `setLevel` can swap it without an action
 * of its own.
 */
let level: object;

/**
 * Stands in for the player of every offered type. A press hands its props to the test, which can
 * then end the step with any result. With `breaks` in its content it throws while rendering.
 */
function Step(step: StudyStepProps<{ breaks?: boolean }>) {
  if (step.data.data.breaks) throw new Error('Broken');
  return <GlobalButton text="Xem" onPress={() => (given = step)} />;
}

const Stack = createStackNavigator();
const Nothing = () => null;
/**
 * All routes except the lesson's own get an empty screen, so that navigation to them works and can
 * be read from the stack. The tabs come first because a stack starts with its first screen.
 */
const OTHERS = new Set<string>([TABS, ...Object.values({ ...SCREEN_NAME, ...MODAL_NAME })]);
OTHERS.delete(STUDY);

const pass = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * Time passes in two halves, because effects run when an `act` ends. A timer that such an effect
 * sets during the first half can then fire in the second.
 */
async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await pass(500);
  await pass(500);
}

/** Ends the current step. */
async function finish(...result: Parameters<NextAction>) {
  // Takes the first button, because the next step may already be rendered, and its button has the same name.
  fireEvent.press(screen.getAllByRole('button', { name: 'Xem' })[0]!);
  // `given` was set by the press above. It keeps the props of the finished step, so a test can
  // call its `onNext` again afterwards.
  act(() => given.onNext(...result));
  await pass();
}

/**
 * The bodies of all save requests in the order in which they were sent, repeated ones included.
 */
const saves = () => sent().flatMap(({ what, body }) => (/save_lesson/.test(what) ? [body] : []));

const SERVER = { saveStatus: 200, saveDelay: 0, isAway: false };
/**
 * `lesson` isn't among the defaults, so the reset before each test leaves it alone. `open`
 * overwrites it.
 */
const server = { ...SERVER, lesson: {} as LessonData | undefined };

type Content = [type: string, data?: object] | string;

/**
 * Serves a lesson and opens it. Steps get the ids 1, 2, 3 and so on by position, which the tests
 * look for in the saves. `record` is spread last, so it can replace any field of the lesson.
 */
async function open(steps: Content[], params: StudyScreenParams = {}, record: LessonData = {}) {
  const lesson_details = steps.map((each, index) => {
    const [type, data = {}] = typeof each === 'string' ? [each] : each;
    return { lesson_detail_id: index + 1, type, data };
  });
  server.lesson = { lesson_id: 101, lesson_turn_play: 7, lesson_details, ...record };
  render(
    <Provider store={store}>
      <WindowHost>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
            {[...OTHERS].map((name) => (
              <Stack.Screen key={name} name={name} component={Nothing} />
            ))}
            <Stack.Screen name={STUDY} component={StudyScreen} />
          </Stack.Navigator>
        </NavigationContainer>
      </WindowHost>
    </Provider>,
  );
  // The outline goes under the lesson, so that the stack shows whether leaving led one screen back
  // or all the way to the tabs.
  act(() => navigate(OUTLINE, { lesson_id: 101 }));
  act(() => navigate(STUDY, { lesson_id: 101, ...params }));
  await pass();
}

const inFront = <Params,>() => paramsInFront() as Params;
const MISSION = { data: { level_mission_user_id: 9 } };
const ONBOARDING = { is_onboard_lesson: true };

beforeAll(async () => {
  const steps = stepFamily(
    { BREAK: {}, INTERACTIVE_VIDEO: {}, MINI_PRODUCE: { hidesHeader: true } },
    async () => ({ default: { BREAK: Step, INTERACTIVE_VIDEO: Step, MINI_PRODUCE: Step } }),
  );
  // The types are offered without their real players. `MINI_PRODUCE` is the one among them that
  // hides the header.
  offerSteps([{ steps }]);
  const slices: object = {
    ...flagSlices,
    micPermission: micPermissionReducer,
    // Both reducers ignore actions. `user` keeps its state, while `level` returns whatever the
    // variable holds at the moment.
    user: (user = {}) => user,
    level: () => level,
  };
  level = {};
  await startStore([study, retention, feedback, { slices }]);
});

function setLevel(flags: object) {
  level = flags;
  // The store reads the variable only when a reducer runs, so any action will do to bring the new
  // value into the state.
  store.dispatch({ type: 'ANYTHING' });
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // Resets the state that the test before left in the shared store.
  store.dispatch(logoutUser());
  setLevel({});
  Object.assign(GlobalVariable, { accessToken: undefined, deviceId: 'd1' });
  Object.assign(server, SERVER);
  // A save fails in one of two ways. With `isAway` the transport itself reports a problem, while
  // `saveStatus` goes into the body of a reply that did arrive with status 200. The player treats
  // the two differently, as the tests of missions show.
  jest.mocked(transmit).mockImplementation(async ({ url }) => {
    const isSave = url.includes('save_lesson');
    if (isSave && server.isAway) {
      return { status: 503, problem: 'SERVER_AWAY', headers: {}, data: null };
    }
    // The delay runs on the fake clock, so the reply comes only when the test has let enough time
    // pass.
    if (isSave && server.saveDelay) await new Promise((go) => setTimeout(go, server.saveDelay));
    const data = /lesson_detail_data|learn-extend/.test(url) ? server.lesson : undefined;
    return { status: 200, headers: {}, data: { status: isSave ? server.saveStatus : 200, data } };
  });
});

describe('a lesson', () => {
  it('shows the next step without waiting for saves, and ends each step only once', async () => {
    server.saveDelay = 5000;
    // The third step leads back to the outline, so the fourth is cut off and the lesson has three.
    // After the first, the bar stands at 1 / 3, or 33.
    await open(['BREAK', 'NEW_KIND', ['BREAK', { is_back_to_outline: true }], 'BREAK']);
    await finish(undefined, { score: 3 }, false);
    // A second end of the same step must neither move the lesson on nor save again.
    act(() => given.onNext());
    expect(line()).toBe('33/100');
    await press('Câu tiếp theo');
    // A button may pass its press event as the first argument. It isn't a function, so it mustn't
    // be taken for the step's own way on.
    await finish({ pressEvent: true });
    expect(given.isLastLesson).toBe(true);

    const common = { lesson_id: 101, lesson_turn_play: 7, consecutive_correct_answers: 0 };
    expect(saves()).toMatchObject([
      { ...common, lesson_detail_id: 1, device_id: 'd1', score: 3, is_correct_at_first_try: false },
      { lesson_detail_id: 2 },
      { lesson_detail_id: 3 },
    ]);
    // The step was passed without a result, so the field is left out and not sent as false.
    expect(saves()[1]).not.toHaveProperty('is_correct_at_first_try');
    // The replies to the first two saves don't end the lesson.
    await pass(4500);
    // The press above took 1000 ms, so the first two saves were sent at about 0 ms and the third
    // at 1000. Their replies come at 5000 and 6000. The clock is at 5500 here, and the next 500 ms
    // bring the last reply.
    expect(stack()).toEqual([TABS, OUTLINE, STUDY]);
    await pass(500);
    expect(stack()).toEqual([TABS, OUTLINE, SUMMARY]);
  });

  it('offers a way past a step that fails to render', async () => {
    // React logs an error that is thrown while rendering, even when it is caught.
    jest.spyOn(console, 'error').mockImplementation(() => {});
    await open([['BREAK', { breaks: true }], 'BREAK']);
    await press('Câu tiếp theo');
    expect(line()).toBe('50/100');
    jest.mocked(console.error).mockRestore();
  });

  it.each([
    ['SURVEY', 'Dừng học'],
    ['PRACTICE', 'Quay lại'],
  ])('offers only one way out while the code of a %s step loads: "%s"', async (type, wayOut) => {
    // The promise never settles, so the step stays in its loading state however long the test
    // waits.
    const steps = stepFamily(
      { SURVEY: {}, PRACTICE: { hidesHeader: true } },
      () => new Promise(() => {}),
    );
    offerSteps([{ steps }]);
    await open([type]);
    await pass(20_000);
    // The pattern matches both labels, so the test also fails if the header and the loading view
    // each offer a way out.
    const waysOut = screen.queryAllByRole('button', { name: /^(Dừng học|Quay lại)$/ });
    expect(waysOut).toEqual([screen.getByRole('button', { name: wayOut })]);
  });

  it('saves a step that ends while the exit question is open, but shows the next one only after the question', async () => {
    await open(['BREAK', 'BREAK']);
    await press('Xem');
    pressBack();
    act(() => given.onNext());
    await pass(1000);
    // The save has gone out, but the bar still stands at the first step. After the answer it moves
    // to 1 / 2, or 50.
    expect([line(), saves().length]).toEqual(['0/100', 1]);
    await press('Học tiếp');
    expect(line()).toBe('50/100');
  });

  it('shows the right progress in the header after a step without a header', async () => {
    const progress_bar = { current_position: 2, elements: [{ description: 'Cụm', quantity: 5 }] };
    await open(['BREAK', 'MINI_PRODUCE', 'BREAK'], {}, { progress_bar });
    await finish();
    // The header is gone during this step, so the one that follows is mounted anew and must find
    // its place without having seen the step between.
    expect(screen.queryByRole('progressbar')).toBeNull();
    await finish();
    expect(screen.getByRole('progressbar')).toHaveAccessibilityValue({ now: 3, max: 5 });
  });
});

describe('a step on a screen of its own', () => {
  const card = { loading_screen: { image: 'card.png' } };

  it('opens only after the step before it, and closes all its screens when it ends', async () => {
    await open(['BREAK', ['GPT_PRODUCE', card], 'BREAK']);
    // The next step may be rendered ahead of time, but a step on its own screen would then cover
    // the current one. The wait shows that it doesn't open early.
    await pass(2000);
    expect(stack()).toEqual([TABS, OUTLINE, STUDY]);
    await finish();
    expect(stack()?.at(-1)).toBe(SCREEN_NAME.LOADING_POBO_SCREEN);

    const loading = inFront<{ onNext: () => void }>();
    // Closes the loading screen and moves on within one `act`, so no time passes in which the
    // lesson could ask whether to continue.
    act(() => (goBack(), loading.onNext()));
    const outline = inFront<{ onNext: NextAction; item: LessonData }>();
    expect(outline.item.lesson_details).toEqual([{ data: { ...card, lesson_detail_id: 2 } }]);
    // Puts another screen above the outline of the step, so that its end has to close two screens
    // to uncover the lesson.
    act(() => navigationRef.navigate(SCREEN_NAME.AI_TALKING_SCREEN));
    act(() => outline.onNext());
    await pass();
    expect(stack()).toEqual([TABS, OUTLINE, STUDY]);
    expect([line(), saves().length]).toEqual(['67/100', 2]);
  });

  it('lets the learner open it again, or leave the lesson, after they have closed it', async () => {
    await open(['GPT_PRODUCE']);
    // The lesson's own screen must cover the tabs before the step opens.
    expect(stack()?.at(-1)).toBe(STUDY);
    await pass(300);
    expect(stack()?.at(-1)).toBe(SITUATION);
    act(goBack);
    // Longer than the 500 ms that `RouteStep` waits before it asks the learner whether to
    // continue.
    await pass(1000);
    await press('Học tiếp');
    expect(stack()?.at(-1)).toBe(SITUATION);
    act(goBack);
    await pass(1000);
    await press('Tạm dừng');
    // The step never ended, so leaving saves nothing.
    expect([stack(), saves()]).toEqual([[TABS], []]);
  });
});

describe('the end of a lesson', () => {
  interface Run {
    last?: string;
    params?: StudyScreenParams;
    record?: LessonData;
    flags?: object;
    isSignedIn?: boolean;
  }
  /** Learners of this group get the return flow, which sums up their day after a lesson. */
  const RETURN_FLOW = { retention_ab_type: 'B' };
  // The stack if the screen that follows has taken the place of the lesson, with the outline still
  // below it.
  const inPlace = (route: string) => [TABS, OUTLINE, route];

  // Each row names what differs from the default: a guest who ends a lesson with one `BREAK` step,
  // without parameters or flags. The routes are the whole stack afterwards, so a row also tells
  // which screens the end has closed.
  it.each<[string, Run, string[]]>([
    ['the summary after a guest’s lesson', {}, inPlace(SUMMARY)],
    [
      'the league’s points after the lesson of a signed-in learner',
      { isSignedIn: true },
      inPlace(POINTS),
    ],
    [
      'the summary after a lesson that earns no points',
      { isSignedIn: true, params: { isCountScore: false } },
      inPlace(SUMMARY),
    ],
    [
      'the summary, without points, for a learner who gets plans by energy',
      { isSignedIn: true, flags: { learning_energy_ab_type: 'B' } },
      inPlace(SUMMARY),
    ],
    [
      'a separate summary after the extended part',
      { params: { learn_type: 'EXTEND' } },
      inPlace('SUMMARY_LEARN_EXTEND_SCREEN'),
    ],
    [
      'the progress of the plan after a lesson of a plan',
      { params: { fromLearningPlan: true } },
      [TABS, 'FINISH_PLAN_SCREEN'],
    ],
    [
      'the progress of the plan, even for a learner who gets the return flow',
      { isSignedIn: true, params: { fromLearningPlan: true }, flags: RETURN_FLOW },
      [TABS, 'FINISH_PLAN_SCREEN'],
    ],
    ['the tabs after a video', { last: 'INTERACTIVE_VIDEO' }, [TABS]],
    [
      'the summary after a video in a basic part',
      { last: 'INTERACTIVE_VIDEO', params: { learn_type: 'BASIC' } },
      inPlace(SUMMARY),
    ],
    [
      'the screen before the lesson if the return flow is empty',
      { isSignedIn: true, flags: RETURN_FLOW },
      [TABS, OUTLINE],
    ],
    ['the tabs after a mission', { params: MISSION }, [TABS]],
    [
      'the introduction of the hidden mission that a mission has revealed',
      { params: MISSION, flags: { haveMissionHidden: true } },
      inPlace('INTRO_SCREEN'),
    ],
    [
      'the progress towards the role-play after a mission of the first situation',
      { params: MISSION, flags: { is_first_situation: true } },
      inPlace('FINISH_STUDY_ROLE_PLAYING_SCREEN'),
    ],
    ['the tabs after the last onboarding lesson', { isSignedIn: true, record: ONBOARDING }, [TABS]],
    [
      'the next lesson’s outline after an onboarding lesson',
      { record: { ...ONBOARDING, next_lesson: { has_outline: true } } },
      inPlace(OUTLINE),
    ],
  ])(
    'leads to %s',
    async (_, { last = 'BREAK', params, record, flags = {}, isSignedIn }, routes) => {
      GlobalVariable.accessToken = isSignedIn ? 'token' : undefined;
      setLevel(flags);
      // Every row starts on the learning trail, so that the last check proves that the end of the
      // lesson has ended the trail too.
      store.dispatch(updateStatusLearningTrail({ data: { is_learning_trail: true } }));
      await open([last], params, record);
      await finish();
      expect(stack()).toEqual(routes);
      expect(store.getState().render.isRenderLearnFeed).toBe(true);
      expect(store.getState().gym.is_learning_trail).toBe(false);
    },
  );

  it("leads on from the points screen, although the lesson's screen has closed", async () => {
    GlobalVariable.accessToken = 'token';
    await open(['BREAK']);
    await finish();
    // By now the points screen has replaced the lesson's, so `handleNext` must work without a
    // mounted player. Its `id` is the 7 that `open` gives as `lesson_turn_play`.
    await pass(1000);
    const { handleNext, ...points } = inFront<{ handleNext: () => void }>();
    expect(points).toEqual({ id: 7, typeLearn: 'HOC_GIAO_TIEP', lessonId: 101 });
    act(handleNext);
    expect([stack(), paramsInFront()]).toEqual([inPlace(SUMMARY), { lesson_id: 101 }]);
  });

  it.each([
    ["calls the last step's own way on", {}, 1],
    ["ignores the last step's own way on after a mission", MISSION, 0],
  ])('shows the points first, and then %s', async (_, params, times) => {
    GlobalVariable.accessToken = 'token';
    const ownWay = jest.fn();
    await open(['BREAK'], params);
    await finish(ownWay);
    expect(stack()).toEqual(inPlace(POINTS));
    // The function that the step passed to `onNext` has to wait until the learner leaves the
    // points.
    expect(ownWay).not.toHaveBeenCalled();
    act(inFront<{ handleNext: () => void }>().handleNext);
    expect(ownWay).toHaveBeenCalledTimes(times);
  });
});

describe('a save that fails twice', () => {
  beforeEach(() => {
    // Applies to each save until a test sets the status back, so the automatic second try fails as
    // well.
    server.saveStatus = 500;
  });

  it('can be sent again from the error view if it belongs to the last step', async () => {
    await open(['BREAK', 'BREAK']);
    await finish();
    await finish(undefined, { score: 3 });
    await pass(1000);
    server.saveStatus = 200;
    await press('Thử lại');
    // Both steps are saved, then both are tried again, and the last 2 comes from the press. The
    // failed save of step 1 isn't repeated by it, and the result of step 2 has been kept for it.
    expect(saves().map(({ lesson_detail_id }) => lesson_detail_id)).toEqual([1, 2, 1, 2, 2]);
    expect(saves().at(-1)).toMatchObject({ score: 3 });
    expect(stack()?.at(-1)).toBe(SUMMARY);
  });

  // The second step is still open when the second try for the first one fails, yet the mission
  // closes at once and leads to the tabs.
  it('ends a mission', async () => {
    await open(['BREAK', 'BREAK'], MISSION);
    await finish();
    await pass(1000);
    expect(stack()).toEqual([TABS]);
  });
});

it('continues a mission while the server is away, and ends it when the last step has been saved', async () => {
  // Reports a connection, so that the failure counts as the server's and not as that of the
  // device.
  jest.mocked(NetInfo.addEventListener).mockImplementation((tell) => {
    tell({ isConnected: true } as never);
    return () => {};
  });
  await open(['BREAK', 'BREAK'], MISSION);
  server.isAway = true;
  await finish();
  await pass(3000);
  await finish();
  await pass(3000);
  // Both steps could be played although neither was saved. Only the end of the mission waits for
  // the server.
  expect(screen.getByRole('button', { name: 'Thử lại' })).toBeOnTheScreen();
  server.isAway = false;
  // Counts the failed tries so far, so that the check below sees only what is sent after the
  // server has come back. No button is pressed: both saves go out by themselves, in the order of
  // the steps.
  const before = saves().length;
  await pass(20_000);
  expect(stack()).toEqual([TABS]);
  expect(
    saves()
      .slice(before)
      .map(({ lesson_detail_id }) => lesson_detail_id),
  ).toEqual([1, 2]);
});

it.each([
  [200, {}],
  [500, MISSION],
])(
  'ignores a late reply to a save (status %i) when the learner has left',
  async (saveStatus, params) => {
    // The two presses below take 2000 ms, so the learner has left before the reply at 5000. The 15
    // seconds at the end leave room for a second try, which takes another 5000. Acted upon, a late
    // success would open the summary, and a late failure would close the outline of lesson 102.
    Object.assign(server, { saveStatus, saveDelay: 5000 });
    await open(['BREAK'], params);
    await finish();
    await press('Dừng học');
    await press('Tạm dừng');
    act(() => navigate(OUTLINE, { lesson_id: 102 }));
    await pass(15_000);
    expect(stack()).toEqual([TABS, OUTLINE]);
  },
);

describe('leaving a lesson', () => {
  it('starts with a question after a press on Back, and ends the learning trail', async () => {
    store.dispatch(updateStatusLearningTrail({ data: { is_learning_trail: true } }));
    await open(['BREAK'], {}, { is_show_drop_survey: true });
    // True tells the system that the press has been handled, so it doesn't close the screen
    // itself.
    expect(pressBack()).toBe(true);
    await pass(1000);
    expect(screen.getByText('Bạn thực sự muốn thoát?')).toBeOnTheScreen();
    await press('Tạm dừng');
    // The record asks for a survey, but after a press on Back the question alone is enough to
    // leave.
    expect(stack()).toEqual([TABS]);
    expect(store.getState().gym.is_learning_trail).toBe(false);
  });

  it('starts with a question and a survey after a press on the close icon, and the learner can still continue', async () => {
    await open(['BREAK', 'BREAK'], {}, { is_show_drop_survey: true });
    await press('Dừng học');
    expect(screen.getByText('Bạn muốn dừng học?')).toBeOnTheScreen();
    // Here the same answer opens the survey instead of leaving, and the survey has its own button
    // to continue.
    await press('Tạm dừng');
    await pass(1000);
    await press('Tiếp tục học');
    await finish();
    expect(line()).toBe('50/100');
  });
});

describe('a lesson without steps', () => {
  it('shows an error and leads home if it was requested by its id', async () => {
    // Nothing can be played, so the lesson closes by itself and the outline below it goes too.
    await open([]);
    expect(stack()).toEqual([TABS]);
    expect(showError).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['a mission', MISSION, OUTLINE],
    ['a lesson of an energy plan', { fromLearningPlan: true }, SCREEN_NAME.STUDY_PLAN_SCREEN],
  ])('can be loaded again, or left, if it is %s', async (_, params, back) => {
    await open([], params);
    // The first request has already found no steps. The new record is what the second one gets.
    server.lesson = { lesson_details: [{ type: 'BREAK', data: {} }] };
    await press('Thử lại');
    expect(line()).toBe('0/100');
    // `open` renders a whole app, so the first one has to go before the second half of the test.
    screen.unmount();

    await open([], params);
    await press('Quay lại');
    expect(stack()?.at(-1)).toBe(back);
  });
});

it('plays a lesson that it has received as a parameter, without a request', async () => {
  // The server's lesson has no steps here, so the bar at 0 can come only from the parameter.
  await open([], { dataSave: { lesson_details: [{ type: 'BREAK', data: {} }] } });
  expect([line(), sent()]).toEqual(['0/100', []]);
});
