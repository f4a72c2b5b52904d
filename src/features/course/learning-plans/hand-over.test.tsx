import { act } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { showFailure } from '#/components/toasts/show-failure';
import { updateLearningByChoiceLevel } from '#/features/account/way-in/actions';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { navigate, navigationRef } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { learningPlans } from './feature';
import {
  backToPlan,
  closeTalkOfPlan,
  goOnWithPlan,
  goToLearningChoice,
  goToLearningFeedback,
  leaveTalkOfPlan,
  showPlan,
} from './hand-over';
import { saveLearningChoiceId, saveLearningFeedback } from './slice';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/show-failure', () => ({ showFailure: jest.fn() }));

const PLAN = 'PLAN_PROPOSAL_SCREEN';
const FEEDBACK = 'PLAN_FEEDBACK_SCREEN';
const TALK = 'RESULT_SCREEN';
const CHOICE = 'STUDY_PLAN_SCREEN';
const question = { title: 'Vì sao?', options: [{ answer: 'Mệt' }] };

const switchFlow = (learning_by_choice_ab_type: 'A' | 'B') =>
  store.dispatch(updateLearningByChoiceLevel({ data: { learning_by_choice_ab_type } }));

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, learningPlans]));
beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(transmit).mockReset();
  switchFlow('B');
  store.dispatch(saveLearningChoiceId({ learningChoiceId: 4 }));
  store.dispatch(saveLearningFeedback({ learningFeedback: null }));
  renderRoute(TALK, () => null, undefined, [PLAN, 'AI_TALKING_SCREEN']);
  await wait();
});
afterEach(() => jest.useRealTimers());

const goOn = async (way: () => unknown) => {
  act(() => void way());
  await wait();
};

it.each([undefined, {}])(
  'returns to the plan’s screen with its latest progress if the plan has no question (%j)',
  async (progress_feedback) => {
    const plan = { learning_by_choice_id: 5, title: 'Mới', progress_feedback };
    serve(plan);
    await goOn(goToLearningChoice);
    expect(lastSent()).toMatchObject({
      what: 'GET /kivo/api/v1/kivo-open/learning_by_choice/summary',
      query: { learning_choice_plan_id: '4' },
    });
    expect(stack()).toEqual(['BOTTOM_TAB', PLAN]);
    expect(frontParams()).toMatchObject({ data: { title: 'Mới' } });
    expect(store.getState().learningChoice.learningChoiceId).toBe(5);

    act(() => navigate(TALK, {}));
    act(() => showPlan());
    expect(frontParams()).toMatchObject({ data: { title: 'Mới' } });
  },
);

it('returns to the plan that was shown before if the reply contains none', async () => {
  serve(null);
  await goOn(goToLearningChoice);
  expect(stack()).toEqual(['BOTTOM_TAB', PLAN]);
});

it('replaces the lesson with the plan’s question about it, if there is one', async () => {
  serve({ learning_by_choice_id: 5, progress_feedback: question });
  await goOn(goToLearningChoice);
  expect(stack()).toEqual(['BOTTOM_TAB', PLAN, 'AI_TALKING_SCREEN', FEEDBACK]);
  expect(frontParams()).toMatchObject({ learningChoiceId: 5, learningPlans: {} });
});

it.each(['refused', 'late'])(
  'stays with the lesson and shows an error when the plan is %s',
  async (how) => {
    const hasLeft = jest.fn();
    if (how === 'refused') serveFailure();
    else jest.mocked(transmit).mockReturnValue(new Promise(() => {}));
    await goOn(() => goToLearningChoice().then(hasLeft));
    if (how === 'late') await wait(10_000);
    expect(hasLeft).toHaveBeenCalledWith(false);
    expect(showFailure).toHaveBeenCalledTimes(1);
    expect(navigationRef.getCurrentRoute()?.name).toBe(TALK);
  },
);

it('asks why the learner leaves a lesson only if the plan has a question for that', async () => {
  await goOn(goToLearningFeedback);
  expect(navigationRef.getCurrentRoute()?.name).toBe(TALK);
  store.dispatch(saveLearningFeedback({ learningFeedback: question }));
  switchFlow('A');
  await goOn(goToLearningFeedback);
  expect(navigationRef.getCurrentRoute()?.name).toBe(TALK);

  switchFlow('B');
  await goOn(() => leaveTalkOfPlan({ fromLearningChoice: true }));
  expect(frontParams()).toEqual({ prevScreen: TALK, learningChoiceId: 4 });
  expect(sent()).toEqual([]);
});

it('lets the learner leave a talk even if its plan can’t be loaded', async () => {
  serveFailure();
  await goOn(() => closeTalkOfPlan({ fromLearningChoice: true }));
  expect(stack()).toEqual(['BOTTOM_TAB', PLAN]);
  expect(showFailure).toHaveBeenCalledTimes(1);
});

it.each([
  [[CHOICE, 'SITUATION_OUTLINE_FROM_LEARNFEED', TALK], [CHOICE]],
  // The previous lesson has left the plan's progress page open, which must not be there twice.
  [['BOTTOM_TAB', 'FINISH_PLAN_SCREEN', 'PRACTICE_STACK'], ['BOTTOM_TAB']],
])(
  'removes the lesson’s screens from %j on the way back to a plan for the learner’s energy',
  async (routes, beneath) => {
    const index = routes.length - 1;
    act(() => navigationRef.reset({ index, routes: routes.map((name) => ({ name })) }));
    await goOn(() => goOnWithPlan({ fromLearningPlan: true }));
    expect(stack()).toEqual([...beneath, 'FINISH_PLAN_SCREEN']);
    await goOn(() => backToPlan({ fromLearningPlan: true }));
    expect(stack()).toEqual(beneath.includes(CHOICE) ? beneath : [...beneath, CHOICE]);
  },
);
