/*
 * Checks where the learner lands when a lesson that was started from a study plan ends, is left or
 * hands over to another player. `open` sets up the navigation stack, and the tests then act
 * through the front screen and compare the stack. A fake transport answers requests from the
 * shared `server` object. The plan opens with the title `Cũ` and the server's copy is called
 * `Mới`, so the title tells whether the plan was loaded again.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { updateLearningByChoiceLevel } from '#/features/account/way-in/actions';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { learningPlans } from '#/features/course/learning-plans/feature';
import { feedback } from '#/features/feedback/reports-and-surveys/feature';
import { micPermissionReducer } from '#/media/microphone/slice';
import { transmit } from '#/services/http/transport';
import { goBack, navigationRef } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { study } from '../feature';
import { show } from '../leaving';
import type { LessonData } from '../records';
import type { ProduceVideoScreenParams, StudyScreenParams } from '../route-params';
import StudyScreen from './StudyScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');

const STUDY = 'COMMUNICATE_STUDY_SCREEN';
const SUMMARY = 'COMMUNICATE_PRODUCE_VIDEO_SUMMARY_SCREEN';
const OWN = 'PLAN_PROPOSAL_SCREEN';
const ENERGY = 'STUDY_PLAN_SCREEN';

/**
 * The fake transport reads this at the moment of each request, so `open` can still set the lesson
 * after `beforeEach` has installed the transport.
 */
const server = { lesson: undefined as LessonData | undefined, planStatus: 200 };

/**
 * Opens a lesson above its plan. `beneath` names the screens below the plan. It can be empty, because a
 * learner's own plan may be the first screen of the stack.
 */
async function open(
  beneath: string[],
  plan: string,
  steps: string[],
  params: StudyScreenParams,
  record?: LessonData,
) {
  const lesson_details = steps.map((type, index) => ({
    lesson_detail_id: index + 1,
    type,
    data: {},
  }));
  server.lesson = { lesson_id: 101, lesson_turn_play: 7, lesson_details, ...record };
  renderRoute(STUDY, StudyScreen);
  const routes = [
    ...beneath.map((name) => ({ name })),
    { name: plan, params: { data: { title: 'Cũ' } } },
    { name: STUDY, params: { lesson_id: 101, ...params } },
  ];
  // Replaces the whole stack and focuses its last route, the lesson. With nothing beneath, there
  // are two routes and the index is 1; with `BOTTOM_TAB` beneath, there are three and it is 2. A
  // second `open` in the same test therefore doesn't inherit the screens that the first one left.
  act(() => navigationRef.reset({ index: routes.length - 1, routes }));
  await wait(1000);
}

beforeAll(() => {
  const slices: object = {
    ...flagSlices,
    micPermission: micPermissionReducer,
    user: (user = {}) => user,
  };
  return startStore([{ slices }, learnFeed, learningPlans, feedback, study]);
});
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  const learning_by_choice_ab_type = 'B';
  store.dispatch(updateLearningByChoiceLevel({ data: { learning_by_choice_ab_type } }));
  server.planStatus = 200;
  // Only addresses with `learning_by_choice` get the plan. Everything else, saves included, gets
  // the lesson and the status 200, so the saves succeed.
  jest.mocked(transmit).mockImplementation(async ({ url }) => {
    const isPlan = url.includes('learning_by_choice');
    const data = isPlan ? { title: 'Mới' } : server.lesson;
    return {
      status: 200,
      headers: {},
      data: { status: isPlan ? server.planStatus : 200, data },
    };
  });
});
afterEach(() => jest.useRealTimers());

const shownPlan = () => (frontParams() as { data?: { title: string } } | undefined)?.data?.title;

// Each case is a list of arguments, hence the extra brackets: `beneath` is `[]` in the first run
// and `['BOTTOM_TAB']` in the second.
describe.each([[[]], [['BOTTOM_TAB']]])('with the screens %j below the plan', (beneath) => {
  it.each<[string, StudyScreenParams, string[]]>([
    [OWN, { fromLearningChoice: true }, [OWN]],
    [ENERGY, { fromLearningPlan: true }, [ENERGY, 'FINISH_PLAN_SCREEN']],
  ])('continues the plan of %s after a talk with a person on film', async (plan, params, end) => {
    await open(beneath, plan, ['CONVERSATION'], params);
    const { toNextModule } = frontParams() as ProduceVideoScreenParams;
    act(() => toNextModule(() => show(SUMMARY, {})));
    await wait(1000);
    // The lesson and the talk's own screen are both gone, so the summary lies directly on the
    // plan.
    expect(stack()).toEqual([...beneath, plan, SUMMARY]);

    // This time, the talk is skipped, so it has no summary.
    await open(beneath, plan, ['CONVERSATION'], params);
    act(() => (frontParams() as ProduceVideoScreenParams).toNextModule());
    await wait(1000);
    expect(stack()).toEqual([...beneath, ...end]);
    // The learner's own plan has been loaded again on the way back: its title was `Cũ` when the
    // stack was set up.
    if (plan === OWN) expect(shownPlan()).toBe('Mới');
  });

  it.each<[string, StudyScreenParams]>([
    [OWN, { fromLearningChoice: true }],
    [ENERGY, { fromLearningPlan: true }],
  ])('returns to %s when the learner leaves a talk with the tutor', async (plan, params) => {
    await open(beneath, plan, ['GPT_PRODUCE'], params);
    expect(frontParams()).toMatchObject(params);
    act(goBack);
    await wait(1000);
    fireEvent.press(screen.getByRole('button', { name: 'Tạm dừng' }));
    await wait();
    expect(stack()).toEqual([...beneath, plan]);
  });

  it('returns to the learner’s own plan, unchanged, when its lesson has no steps', async () => {
    await open(beneath, OWN, [], { fromLearningChoice: true });
    expect(stack()).toEqual([...beneath, OWN]);
    expect(shownPlan()).toBe('Cũ');
  });
});

describe('guided practice', () => {
  const steps = ['PRACTICE_INTRO', 'MIX_LISTEN'];
  const plan = { fromLearningChoice: true };

  it('opens in its own player, even if the caller doesn’t know the type, and keeps its plan', async () => {
    await open([], OWN, steps, plan);
    // The practice player takes the lesson's place instead of lying above it; otherwise `STUDY`
    // would stand between the two.
    expect(stack()).toEqual([OWN, 'PRACTICE_STACK']);
    expect(frontParams()).toMatchObject({ data: { lesson_id: 101 }, ...plan });
  });

  // The mission comes with the route's parameters and the onboarding with the lesson's record, so
  // each case fills only one of the two.
  it.each<[string, StudyScreenParams, LessonData]>([
    ['a mission', { data: { level_mission_user_id: 9 } }, {}],
    ['the onboarding', {}, { is_onboard_lesson: true }],
  ])('stays in the lesson player if it belongs to %s', async (_, params, record) => {
    await open(['BOTTOM_TAB'], OWN, steps, params, record);
    expect(stack()?.at(-1)).toBe(STUDY);
  });
});
