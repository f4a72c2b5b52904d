/*
 * Renders the plan screen and the feedback screen in a navigator with the real store, and replaces
 * only the transport and the sign-up popup. Tests prepare replies before the step that sends the
 * request, then check the route stack, the parameters of the front screen and the requests sent.
 * The store is started once and shared, so the setup before each test puts back the state that
 * tests change. Time is faked, and `wait` moves it on.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { updateLearningByChoiceLevel } from '#/features/account/way-in/actions';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { learningPlans } from '#/features/course/learning-plans/feature';
import { showPlan } from '#/features/course/learning-plans/hand-over';
import type { LearningChoicePlan, PlanDetail } from '#/features/course/learning-plans/records';
import { saveLearningChoiceId, saveLearningFeedback } from '#/features/course/learning-plans/slice';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import FeedbackScreen from './FeedbackScreen';
import PlanProposalScreen from './PlanProposalScreen';

// Has no reply of its own, so each test decides what a request gets, through `serve`,
// `serveFailure` or a promise of its own.
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
// Mocked automatically, so that the guest test can count the invitations to sign up.
jest.mock('#/components/windows/popup-facade');

const PLAN = 'PLAN_PROPOSAL_SCREEN';
const FEEDBACK = 'PLAN_FEEDBACK_SCREEN';
const PICKER = 'CREATE_OWN_LESSON_SCREEN';

/**
 * The answers differ in their redirect, and the last one has no response text.
 */
const question = (title: string) => ({
  title,
  subtitle: 'kể nhé',
  options: [
    { answer: 'Vui', response: 'Tuyệt!', redirect_screen: 'LEARNING_CHOICE_PROGRESS_SCREEN' },
    { answer: 'Khó', response: 'Học lại nhé!', redirect_screen: 'CURRENT_LESSON_SCREEN' },
    { answer: 'Mệt', redirect_screen: 'HOME' },
  ],
});

const storedQuestion = () => store.getState().learningChoice.learningFeedback?.title;
/**
 * Presses the button twice before the screen can redraw, as a hasty learner would. Each test that
 * expects one new route or one request thereby also checks the guard against double presses. `ms`
 * is how long to wait afterwards.
 */
const press = async (name: string | RegExp, ms = 0) => {
  const button = screen.getByRole('button', { name });
  act(() => [button, button].forEach((each) => fireEvent.press(each)));
  await wait(ms);
};

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, learningPlans]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.clearAllMocks();
  // `clearAllMocks` only forgets past calls. The reset also drops replies that were queued but not
  // used, which would otherwise answer a request of the next test.
  jest.mocked(transmit).mockReset();
  store.dispatch(updateLearningByChoiceLevel({ data: { learning_by_choice_ab_type: 'B' } }));
  // The store outlives each test, so a question from an earlier one has to be removed.
  store.dispatch(saveLearningFeedback({ learningFeedback: null }));
  // Learners are signed in unless a test removes the token.
  GlobalVariable.accessToken = 'token';
});
afterEach(() => jest.useRealTimers());

describe('a plan', () => {
  const open = async (data?: LearningChoicePlan) => {
    renderRoute(PLAN, PlanProposalScreen, { data });
    await wait();
  };
  // The first lesson is completed and the second is current, so the stage is `begun` and the
  // button reads "Học tiếp".
  const withCurrent = (lesson: PlanDetail) => ({
    plan_details: [{ is_completed: true }, { is_current: true, ...lesson }],
  });

  // The first two lessons have a `type` on the plan's detail and take the branches for listening
  // and pronunciation in `openDetail`. The other two have none there and go through `openLesson`;
  // the `type` inside `lesson_data` doesn't affect that choice.
  it.each<[string, PlanDetail, object]>([
    [
      'LISTENING_SCREEN',
      { type: 'NGHE_HIEU', lesson_data: { lesson_id: 3, stage_id: 2 } as object },
      { lessonId: 3, course_stage_id: 2 },
    ],
    ['LEARN_IPA_SCREEN', { type: 'IPA', lesson_data: { lesson_id: 3 } }, { infoLession: {} }],
    [
      'SITUATION_OUTLINE_FROM_LEARNFEED',
      { lesson_data: { lesson_id: 3, type: 'GPT_PRODUCE' } },
      { lessonId: 3 },
    ],
    [
      'COMMUNICATE_OUTLINE_SCREEN',
      { lesson_data: { lesson_id: 3, has_outline: true } },
      { lesson_id: 3 },
    ],
  ])('opens its current lesson: %s', async (route, lesson, params) => {
    await open(withCurrent(lesson));
    await press('Học tiếp');
    expect(stack()).toEqual(['BOTTOM_TAB', PLAN, route]);
    expect(frontParams()).toMatchObject({ ...params, fromLearningChoice: true });
  });

  // The flag tells whether the lesson opens for a guest. The first two rows depend on the access
  // type, the last two on the courses' own locks.
  it.each<[PlanDetail, boolean]>([
    [{ lesson_data: { access_type: 'PRO', has_outline: true } }, false],
    [{ lesson_data: { access_type: 'DEVICE', has_outline: true } }, true],
    [{ type: 'NGHE_HIEU', lesson_data: { lock_type: 'LOCK_SIGN_IN' } as object }, false],
    [{ type: 'IPA', lesson_data: { is_lock_register: true } as object }, false],
  ])('asks a guest to sign up only if the lesson needs an account: %j', async (lesson, isOpen) => {
    GlobalVariable.accessToken = undefined;
    await open(withCurrent(lesson));
    await press('Học tiếp');
    // Three routes are the tab, the plan and the lesson; two mean that the learner stayed on the
    // plan.
    expect(stack()).toHaveLength(isOpen ? 3 : 2);
    expect(jest.mocked(handleShowPopupRegister).mock.calls.length > 0).toBe(!isOpen);
  });

  it('is requested again when the learner comes back, unless another screen has passed on a newer plan', async () => {
    await open({ ...withCurrent({}), title: 'Cũ' });
    act(() => navigate('SUMMARY_LEARN_EXTEND_SCREEN', { lesson_id: 3 }));
    // Has to be ready before `goBack`, because the return to the screen sends the request.
    serve({ title: 'Mới' });
    act(goBack);
    await wait();
    screen.getByText('Mới');

    act(() => navigate('SUMMARY_LEARN_EXTEND_SCREEN', { lesson_id: 3 }));
    // Changes the plan while the learner is away, so it is no longer the object that was
    // remembered on leaving, and no request follows.
    act(() => showPlan({ title: 'Mới nhất' }));
    await wait();
    // The one request is from the first return.
    expect(sent()).toHaveLength(1);
  });

  it('doesn’t come back over a newer plan when the reply about it is late', async () => {
    await open({ status: 'COMPLETED', title: 'Cũ' });
    act(() => navigate('SUMMARY_LEARN_EXTEND_SCREEN', { lesson_id: 3 }));
    // Holds back the reply to the first request until the test calls `answer`, after a newer plan
    // has arrived.
    let answer = () => {};
    const data = { status: 200, data: { learning_by_choice_id: 1, title: 'Cũ' } };
    jest.mocked(transmit).mockReturnValueOnce(
      new Promise((resolve) => {
        answer = () => resolve({ status: 200, data, headers: {} });
      }),
    );
    act(goBack);
    await wait();

    // Queued only after `goBack`, so that the pending promise goes to the return and this reply to
    // the button.
    serve({ learning_by_choice_id: 2, title: 'Mới' });
    await press('Học tiếp theo nguyên liệu cũ', 100);
    // The old plan with id 1 arrives last, and must change neither the title nor the stored id 2.
    answer();
    await wait();
    screen.getByText('Mới');
    expect(store.getState().learningChoice.learningChoiceId).toBe(2);
  });

  it.each([undefined, null, {}])('stays the current one if the reply is %j', async (reply) => {
    // A known id, so that the test would notice if an empty reply overwrote it.
    store.dispatch(saveLearningChoiceId({ learningChoiceId: 1 }));
    await open({ title: 'Cũ' });
    act(() => navigate('SUMMARY_LEARN_EXTEND_SCREEN', { lesson_id: 3 }));
    serve(reply);
    act(goBack);
    await wait();
    // Proves that a request was made, so the old title isn't there merely because nothing was
    // asked.
    expect(sent()).toHaveLength(1);
    screen.getByText('Cũ');
    expect(store.getState().learningChoice.learningChoiceId).toBe(1);
  });

  it('leads to the choice of ingredients if it has no current lesson', async () => {
    await open();
    await press('Học tiếp');
    expect(stack()).toEqual(['BOTTOM_TAB', PLAN, PICKER]);
  });

  it('can be replaced by a new plan once it is done, even after a failed request', async () => {
    await open({ status: 'COMPLETED' });
    serveFailure();
    await press('Học tiếp theo nguyên liệu cũ', 100);
    // The first lesson is the current one, so the stage becomes `new` and the button changes to
    // "Bắt đầu học".
    serve({ plan_details: [{ is_current: true, exit_feedback: question('Vì sao?') }] });
    await press('Học tiếp theo nguyên liệu cũ', 100);
    // One request for each call of `press`: the failed one has opened the guard again, and the
    // double presses added none.
    expect(sent()).toHaveLength(2);
    expect(storedQuestion()).toBe('Vì sao?');
    await press('Bắt đầu học');
    expect(stack()).toEqual(['BOTTOM_TAB', PLAN, 'COMMUNICATE_STUDY_SCREEN']);
  });
});

describe('a question about a plan', () => {
  const plan = { learning_by_choice_id: 5, title: 'Mới', progress_feedback: question('Sao rồi?') };
  const open = async (params: object, beneath = [PLAN] as (typeof PLAN)[]) => {
    // The stored question and the one in `plan` have different titles, so the title on the screen
    // shows which of them was used.
    store.dispatch(saveLearningFeedback({ learningFeedback: question('Vì sao?') }));
    renderRoute(FEEDBACK, FeedbackScreen, { learningChoiceId: 5, ...params }, beneath);
    await wait();
  };
  // The last part of each request's path, in the order of sending.
  const paths = () => sent().map(({ what }) => what.split('/').at(-1));

  it('leads from a finished lesson to the updated plan, once the learner has read the response', async () => {
    await open({ learningPlans: plan });
    screen.getByText('Sao rồi?');
    serve();
    // Just short of three seconds the response is still on the screen. The further 200 ms below
    // bring the total to 3100, and by then the plan is in front.
    await press('Khó', 2900);
    screen.getByText('Học lại nhé!');
    expect(sent()).toHaveLength(1);
    expect(lastSent()).toMatchObject({ body: { learning_choice_plan_id: 5, answer: 'Khó' } });
    await wait(200);
    expect(stack()).toEqual(['BOTTOM_TAB', PLAN]);
    expect(frontParams()).toEqual({ data: plan });
  });

  it('requests the latest plan if the learner has left a lesson early', async () => {
    await open({ prevScreen: 'AI_TALKING_SCREEN' });
    screen.getByText('Vì sao?');
    // Replies are used in order: the empty one answers the feedback, the next one the summary.
    serve();
    serve(plan);
    await press('Vui', 3100);
    expect(paths()).toEqual(['feedback', 'summary']);
    expect(stack()).toEqual(['BOTTOM_TAB', PLAN]);
    expect(frontParams()).toEqual({ data: plan });
  });

  it('doesn’t lead to the plan any more once the learner has pressed the close button', async () => {
    await open({ learningPlans: plan });
    serve();
    await press('Vui', 500);
    // A request that never ends, so that closing can't lead anywhere itself. Only the move to the
    // plan that was due after the answer could change the route in the 5000 ms.
    jest.mocked(transmit).mockReturnValueOnce(new Promise(() => {}));
    await press('Đóng', 5000);
    expect(stack()?.at(-1)).toBe(FEEDBACK);
  });
});
