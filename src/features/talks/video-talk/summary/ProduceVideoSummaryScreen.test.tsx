import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { showError } from '#/components/toasts/toast-facade';
import { updateLearningByChoiceLevel } from '#/features/account/way-in/actions';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { learningPlans } from '#/features/course/learning-plans/feature';
import { retention } from '#/features/course/retention/feature';
import { study } from '#/features/study/study-lessons/feature';
import { saveFeedbackData } from '#/features/study/study-lessons/store/actions';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import type { VideoSummaryParams } from '../route-params';
import ProduceVideoSummaryScreen from './ProduceVideoSummaryScreen';
import type { ProduceVideoSummary } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');

const SUMMARY = 'COMMUNICATE_PRODUCE_VIDEO_SUMMARY_SCREEN';
const STUDY = 'COMMUNICATE_STUDY_SCREEN';
const FAILED = 'Xem lại câu chưa thành công';

const next_lesson = { lesson_id: 102 };

async function open(summary: ProduceVideoSummary = {}, params: VideoSummaryParams = {}) {
  serve({ next_lesson, ...summary });
  renderRoute(SUMMARY, ProduceVideoSummaryScreen, {
    lesson_id: 101,
    lesson_detail_id: 1,
    ...params,
  });
  await wait();
}

const press = (name: string) => act(() => fireEvent.press(screen.getByRole('button', { name })));

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, learningPlans, study, retention]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockReset();
  store.dispatch(logoutUser());
});
afterEach(() => jest.useRealTimers());

const wrong_sentence = [{ question: 'I live in Hanoi.', lesson_id: 9 }];
const answers = [{ question: 'Hello.' }];

it.each<[string, ProduceVideoSummary, object]>([
  [
    'shows the failed answers if the outer `true_sentence` is missing, and lets the learner hide them',
    { summary_data: { true_sentence: answers, wrong_sentence, pronounce_score: 0.8 } },
    { text: '80%', isOpen: true, canClose: true },
  ],
  [
    'shows no score if the outer `true_sentence` is empty, whatever `summary_data` contains',
    {
      true_sentence: [],
      summary_data: { true_sentence: answers, wrong_sentence, pronounce_score: 0.8 },
    },
    { text: undefined, isOpen: true, canClose: false },
  ],
  [
    'hides the failed answers at first if there are right ones',
    { true_sentence: answers, summary_data: { true_sentence: answers, wrong_sentence } },
    { text: undefined, isOpen: false, canClose: true },
  ],
])('%s', async (_, summary, shown) => {
  await open(summary);
  expect({
    text: screen.queryByText('80%') ? '80%' : undefined,
    isOpen: !!screen.queryByText('I live in Hanoi.', { includeHiddenElements: true }),
    canClose: !!screen.queryByRole('button', { name: FAILED }),
  }).toEqual(shown);
});

it('loads the summary again after a failure', async () => {
  serveFailure();
  renderRoute(SUMMARY, ProduceVideoSummaryScreen, { lesson_id: 101, lesson_detail_id: 1 });
  await wait();
  serve({ summary_data: { true_sentence: [{}, {}] } });
  await press('Thử lại');
  await wait();
  expect(screen.getByText(/2\/6/)).toBeTruthy();
});

it('leads back to the learner’s own plan if the summary can’t be loaded', async () => {
  const learning_by_choice_ab_type = 'B';
  store.dispatch(updateLearningByChoiceLevel({ data: { learning_by_choice_ab_type } }));
  serveFailure();
  const talk = { lesson_id: 101, lesson_detail_id: 1, fromLearningChoice: true };
  renderRoute(SUMMARY, ProduceVideoSummaryScreen, talk, ['PLAN_PROPOSAL_SCREEN']);
  await wait();
  serve({ title: 'Mới' });
  await press('Quay lại');
  await wait();
  expect(stack()).toEqual(['BOTTOM_TAB', 'PLAN_PROPOSAL_SCREEN']);
  expect(frontParams()).toEqual({ data: { title: 'Mới' } });
});

it('keeps the talk in its plan when the learner tries again', async () => {
  await open({}, { fromLearningChoice: true });
  await press('Thử lại');
  expect(stack()).toEqual(['BOTTOM_TAB', STUDY]);
  expect(frontParams()).toMatchObject({ lesson_id: 101, fromLearningChoice: true });
});

describe('the button "Học tiếp"', () => {
  const talk = { lesson_details: [{ type: 'GPT_PRODUCE', data: {} }] };
  const lesson = { lesson_details: [{ type: 'BREAK', data: {} }] };

  it.each<[object, object | undefined, { status?: number }, string[], object | undefined]>([
    [{}, undefined, { status: 105 }, [], undefined],
    [
      {},
      talk,
      {},
      [SUMMARY, 'SITUATION_OUTLINE_FROM_LEARNFEED'],
      { item: talk, isFromLearnfeed: true, notNeedCallApi: true },
    ],
    [{ has_outline: true }, lesson, {}, ['COMMUNICATE_OUTLINE_SCREEN'], { lesson_id: 102 }],
    [{}, lesson, {}, [STUDY], { lesson_id: 102, dataSave: lesson }],
    [{}, undefined, {}, [STUDY], { lesson_id: 102 }],
  ])(
    'with the next lesson %j, its record %j and the reply status %j, leaves the screens %j above the tabs',
    async (next, data, status, routes, params) => {
      await open({ next_lesson: { ...next_lesson, ...next } });
      serve(data, status);
      await press('Học tiếp');
      await wait();
      expect(stack()).toEqual(['BOTTOM_TAB', ...routes]);
      if (params) expect(frontParams()).toMatchObject(params);
    },
  );

  it('stores the questions that follow the next lesson', async () => {
    const feedback_data = { screens: [{ screen_type: 'INTEREST_LEVEL' }] };
    await open();
    serve({ ...lesson, feedback_data });
    await press('Học tiếp');
    await wait();
    expect(store.getState().gym.feedback_data).toEqual(feedback_data);
  });

  it.each<[string, VideoSummaryParams, object, string]>([
    ['a plan', { fromLearningPlan: true }, {}, 'FINISH_PLAN_SCREEN'],
    ['a survey', {}, { why: 1 }, 'SATISFACTION_SURVEY_V2_SCREEN'],
  ])('leads to %s before the next lesson', async (_, params, feedback_data, route) => {
    await open({}, params);
    act(
      () =>
        void store.dispatch(saveFeedbackData({ data: { feedback_data: { ...feedback_data } } })),
    );
    await press('Học tiếp');
    expect(stack()).toEqual(['BOTTOM_TAB', route]);
  });

  it('sends one request for two presses, reports a failure once, and can be pressed again', async () => {
    await open();
    serveFailure();
    const button = screen.getByRole('button', { name: 'Học tiếp' });
    act(() => (fireEvent.press(button), fireEvent.press(button)));
    await wait();
    expect(sent()).toHaveLength(2);
    expect(showError).toHaveBeenCalledTimes(1);
    serve(lesson);
    await press('Học tiếp');
    await wait();
    expect(stack()).toEqual(['BOTTOM_TAB', STUDY]);
  });

  it.each([
    [{ next_lesson: { lesson_id: -1 } }, {}, ['Thử lại']],
    [{}, { level_mission_user_id: 9 }, ['Hoàn thành']],
  ])(
    'isn’t offered with the summary %j and the parameters %j',
    async (summary, params, buttons) => {
      await open(summary, params);
      const names = ['Học tiếp', 'Thử lại', 'Hoàn thành'];
      expect(names.filter((name) => screen.queryByRole('button', { name }))).toEqual(buttons);
    },
  );
});
