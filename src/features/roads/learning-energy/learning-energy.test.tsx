/*
 * Drives the choice of plans and the progress of a plan from the outside: by presses, shown texts,
 * requests and the stack of screens. The transport, the signup popup and the device's storage are
 * replaced, while the store is started once and shared by the tests. An answer is usually prepared
 * with `serve` before the step that asks for it, and `wait` then moves the work along under fake
 * timers. Several tests hold back or fail a switch of plans, to check that the last choice still
 * reaches the server last.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { navigationRef } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { watchLearner } from '#/store/saves/watch-learner';
import { startStore } from '#/store/store';

import StudyPlanScreen from './choice/StudyPlanScreen';
import { swipeWay } from './choice/swipe-way';
import FinishPlanScreen from './progress/FinishPlanScreen';
import type { LearningEnergySummary, LearningMode } from './records';

// Requests end at this stub, so a test must prepare an answer before it opens a screen or presses
// a button that sends something.
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/windows/popup-facade');

/**
 * Jest lifts the mock below above this line, and lets its factory use an outer variable only
 * because the name starts with "mock". The map is first touched when `read` or `write` is called,
 * by which time it exists.
 */
const mockDevice = new Map<string, string>();
jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: {
    read: async (name: string) => mockDevice.get(name) ?? null,
    write: async (name: string, text: string) => void mockDevice.set(name, text),
  },
}));

const PLANS = 'STUDY_PLAN_SCREEN';
const PROGRESS = 'FINISH_PLAN_SCREEN';
const OUTLINE = 'COMMUNICATE_OUTLINE_SCREEN';
const LESSON = 'COMMUNICATE_STUDY_SCREEN';

// The store starts once for all tests here, so what one test leaves in it can be seen by the next.
beforeAll(() => startStore([{ slices: flagSlices }, learnFeed]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // Clearing the mocks only forgets their calls. The reset also drops prepared answers and
  // implementations, such as the one from `failSwitches`, which would otherwise answer the next
  // test's requests.
  jest.mocked(transmit).mockReset();
  GlobalVariable.accessToken = 'token';
});
afterEach(() => jest.useRealTimers());

/** Presses a button twice, like an impatient finger. */
async function press(button: ReturnType<typeof screen.getByText>) {
  // Both presses happen within one `act`, so the screen isn't drawn anew between them, and a
  // handler has to ignore the second press by itself.
  act(() => [button, button].forEach((each) => fireEvent.press(each)));
  await wait();
}

describe('the choice of plans', () => {
  const MODES: LearningMode[] = ['LOW_ENERGY', 'MEDIUM_ENERGY', 'HIGH_ENERGY'];
  // The place of a plan is also its lesson id, and the middle plan is the current one. Pressing
  // card 2 should therefore open lesson 2 and switch to high energy.
  const plans = (access_type?: 'USER') =>
    MODES.map((learning_mode, place) => ({
      learning_mode,
      is_current: place === 1,
      lesson_data: { lesson_id: place, access_type },
    }));
  const open = async () => {
    renderRoute(PLANS, StudyPlanScreen);
    await wait(100);
  };
  /**
   * Starts the plan of a card. The cards at the sides, which are only partly visible, can be pressed too.
   */
  const start = (place: number) =>
    press(screen.getAllByText('Bắt đầu học', { includeHiddenElements: true })[place]!);
  // Keeps the bodies of the PUT requests in the order of sending, so the last entry is the choice
  // that the server heard last.
  const switches = () => sent().flatMap(({ what, body }) => (what.startsWith('PUT') ? [body] : []));

  /** Makes the next switches to another plan fail. All other requests are answered with the plans. */
  const failSwitches = (failures: number) =>
    jest
      .mocked(transmit)
      .mockImplementation(async ({ method }) =>
        method === 'PUT' && failures-- > 0
          ? { status: 500, problem: 'SERVER_AWAY', data: {}, headers: {} }
          : { status: 200, data: { status: 200, data: { plans: plans() } }, headers: {} },
      );

  it.each([
    [1, []],
    [2, [{ learning_mode: 'HIGH_ENERGY' }]],
  ])(
    'starts the pressed plan, and switches to it unless it is the current one (index %s)',
    async (place, told) => {
      serve({ plans: plans() });
      await open();
      serve();
      await start(place);
      // `toMatchObject` also compares the length of arrays, so the empty list for card 1 proves
      // that no switch was sent.
      expect(switches()).toMatchObject(told);
      expect(stack()).toEqual(['BOTTOM_TAB', PLANS, LESSON]);
      expect(frontParams()).toMatchObject({ lesson_id: place, fromLearningPlan: true });
    },
  );

  it('asks a guest to sign up at each press, and switches to the plan that was pressed last', async () => {
    GlobalVariable.accessToken = undefined;
    serve({ plans: plans('USER') });
    await open();
    serve();
    serve();
    await start(2);
    await start(1);
    expect(handleShowPopupRegister).toHaveBeenCalledTimes(2);
    expect(stack()).toEqual(['BOTTOM_TAB', PLANS]);
    // Only the last switch counts here. The guest has pressed high and then medium energy, and the
    // screen has stayed open after both presses.
    expect(switches().at(-1)).toMatchObject({ learning_mode: 'MEDIUM_ENERGY' });
  });

  it('switches back to a plan that only seems to be the current one, after the switch before', async () => {
    serve({ plans: plans() });
    await open();
    // Will hold the function that answers the first switch. A promise runs its executor at once,
    // so `answer` is already replaced before the card is pressed.
    let answer = () => {};
    const reply = { status: 200, data: { status: 200 }, headers: {} };
    jest.mocked(transmit).mockReturnValueOnce(
      new Promise((resolve) => {
        answer = () => resolve(reply);
      }),
    );
    await start(2);
    // These plans still call medium energy the current one, although the switch to high energy is
    // on its way. Trusting `is_current` alone would skip the switch back.
    serve({ greeting: 'Lại chào bạn', plans: plans() });
    act(() => navigationRef.goBack());
    await wait(9000);
    screen.getByText('Lại chào bạn');

    await start(1);
    // The second choice has to wait: while the first switch is unanswered, just one PUT has gone
    // out. Sent side by side, the two could arrive in the wrong order.
    expect(switches()).toMatchObject([{ learning_mode: 'HIGH_ENERGY' }]);
    serve();
    answer();
    await wait();
    expect(switches()).toMatchObject([
      { learning_mode: 'HIGH_ENERGY' },
      { learning_mode: 'MEDIUM_ENERGY' },
    ]);
  });

  it('keeps the last choice even if an earlier switch couldn’t be sent at first', async () => {
    // The first three PUT requests fail, whichever plan they carry. The waits of 4 and 10 seconds
    // leave time for repeats, after which medium energy must be the last one sent.
    failSwitches(3);
    await open();
    await start(2);
    act(() => navigationRef.goBack());
    await wait(4000);
    await start(1);
    await wait(10_000);
    expect(switches().at(-1)).toMatchObject({ learning_mode: 'MEDIUM_ENERGY' });
  });

  it('keeps the last choice even if an earlier switch is still unsent after a restart', async () => {
    const request = {
      call: { method: 'PUT', base: 'learner' },
      path: 'learning_energy/switch_plan',
      body: { learning_mode: 'HIGH_ENERGY' },
      keptNulls: [],
    };
    const thing = 'REQUEST_CHANGE_LEARNING_PLAN plan';
    // Imitates a switch to high energy that an earlier run of the app has left on the device. Its
    // learner "1" matches the user id set below, and it must be stored before `watchLearner`
    // starts.
    mockDevice.set('unsent', JSON.stringify([{ thing, learner: '1', time: Date.now(), request }]));
    GlobalVariable.userId = 1;
    failSwitches(2);
    const stop = watchLearner();
    await wait(1000);
    await open();
    await start(1);
    await wait(10_000);
    // Stops the watcher before the check, so that it doesn't run on into other tests if the check
    // fails.
    stop();
    expect(switches().at(-1)).toMatchObject({ learning_mode: 'MEDIUM_ENERGY' });
  });

  it('can be loaded again after a failure, and reloads after each lesson', async () => {
    serveFailure();
    await open();
    serve({ greeting: 'Chào bạn', plans: plans() });
    fireEvent.press(screen.getByRole('button', { name: 'Thử lại' }));
    await wait();
    screen.getByText('Chào bạn');
    await start(1);
    serve({ greeting: 'Lại chào bạn', plans: plans() });
    act(() => navigationRef.goBack());
    await wait(100);
    screen.getByText('Lại chào bạn');
  });

  it('leads home if there are no plans', async () => {
    // An answer without data gives no plans, so the screen counts as empty and offers the way
    // back.
    serve();
    await open();
    await press(screen.getByText('Quay lại'));
    expect(stack()).toEqual(['BOTTOM_TAB']);
  });

  // The circle closes between cards 2 and 0. From 2 to 0 the difference `from - to` is 2, which
  // means "R"; from 0 to 2 it is -2, which leaves "L".
  it.each([
    [0, 1, 'R'],
    [2, 0, 'R'],
    [1, 0, 'L'],
    [0, 2, 'L'],
  ])('reports a swipe from card %s to card %s as "%s"', (from, to, way) => {
    expect(swipeWay(from, to)).toBe(way);
  });
});

describe('the progress of a plan', () => {
  const open = async (summary?: LearningEnergySummary) => {
    serve(summary);
    // Puts the choice of plans below the progress screen, so that going back to it has a screen to
    // land on.
    renderRoute(PROGRESS, FinishPlanScreen, undefined, [PLANS]);
    await wait(600);
  };

  // The last column lists the screens expected above the tabs. A lesson or its outline takes the
  // place of the progress screen, whereas a talk opens on top of it.
  it.each<[string, LearningEnergySummary | undefined, string[]]>([
    ['the next lesson', { next_lesson: { lesson_id: 3 } }, [PLANS, LESSON]],
    [
      'the outline of the next lesson',
      { next_lesson: { lesson_id: 3, has_outline: true } },
      [PLANS, OUTLINE],
    ],
    [
      'the next talk',
      { next_lesson: { lesson_id: 3, type: 'GPT_PRODUCE' } },
      [PLANS, PROGRESS, 'SITUATION_OUTLINE_FROM_LEARNFEED'],
    ],
    ['the choice of plans if there is no next lesson', { tasks: [] }, [PLANS]],
    ['the choice of plans if the progress is empty', undefined, [PLANS]],
    [
      'the choice of plans after a finished plan',
      { is_completed: true, is_enable_new_plan: true },
      [PLANS],
    ],
    ['the Learn tab after the last plan of the day', { is_completed: true }, []],
  ])('leads to %s', async (_, summary, above) => {
    await open(summary);
    await press(screen.getByText('Tiếp tục học'));
    expect(stack()).toEqual(['BOTTOM_TAB', ...above]);
  });

  it('asks guests to sign up only if the next lesson is paid', async () => {
    GlobalVariable.accessToken = undefined;
    await open({ next_lesson: { lesson_id: 3, access_type: 'PRO' } });
    await press(screen.getByText('Tiếp tục học'));
    await press(screen.getByText('Tiếp tục học'));
    // Each `press` taps twice, so four taps must lead to just two popups. The second popup also
    // shows that the button works again after a guest was stopped.
    expect(handleShowPopupRegister).toHaveBeenCalledTimes(2);
    expect(stack()).toEqual(['BOTTOM_TAB', PLANS, PROGRESS]);
    await press(screen.getByText('Chọn cách học khác'));
    expect(stack()).toEqual(['BOTTOM_TAB', PLANS]);

    await open({ next_lesson: { lesson_id: 3, access_type: 'USER' } });
    await press(screen.getByText('Tiếp tục học'));
    expect(stack()).toEqual(['BOTTOM_TAB', PLANS, LESSON]);
  });

  it('shows how far each task has come', async () => {
    await open({
      tasks: [{ completed_quantity: 2, total_quantity: 3 }, { completed_quantity: 0 }],
    });
    screen.getByText('2/3');
    // Two of three is 66.7 percent, reported as 67. The second task has no total, and its bar must
    // still report 0.
    const bars = screen.getAllByRole('progressbar').map((bar) => bar.props['aria-valuenow']);
    expect(bars).toEqual([67, 0]);
  });
});
