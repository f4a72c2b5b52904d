/*
 * Runs the listening screen inside a rendered lesson with fake timers, and checks how a lesson
 * moves through its steps, sends its end and leaves. The steps themselves are replaced by a plain
 * view that holds their props, so a test ends a step by calling its `onNext`. Requests are
 * answered or failed by hand through the helpers of `renderLesson`, which makes the order of
 * replies, waits and presses explicit in each test.
 */
import { act, screen } from '@testing-library/react-native';

import { pass } from '#/components/testing/render-in-host';
import { requestEndFlow } from '#/features/course/retention/requests';
import {
  line,
  paramsInFront,
  press,
  renderLesson,
  stack,
} from '#/features/lessons/lesson-base/render-lesson';
import { requestDataFromLearnFeed } from '#/features/study/study-lessons/requests';
import { actionRenderLearnfeed } from '#/store/flags';
import type { SavePayload } from '#/store/saves/save-progress';

import { onRequestGetListen, onRequestResultFinishLearn } from '../requests';
import type { ListenStepProps } from '../step';
import ListeningScreen from './ListeningScreen';

// The factory fetches `View` itself, because Jest moves the mock above the imports.
jest.mock('./ListenStep', () => {
  const { View } = jest.requireActual('react-native');
  return {
    loadStepsAhead() {},
    ListenStep: (given: object) => <View testID="step" given={given} />,
  };
});
jest.mock('#/features/feedback/reports-and-surveys/GlobalReport', () => ({
  GlobalReport: () => null,
}));
jest.mock('#/media/global-audio');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** The current step. The next one may already be rendered after it. */
const step = (): ListenStepProps | undefined => screen.queryAllByTestId('step')[0]?.props.given;

const data = { answer_text_1: 'tea' };
const unknown = { type_learn: 'NGHE_HIEU_9', data };
/**
 * Two of these five steps can be played: the first has no `data`, and both `unknown` entries have
 * a type without a player. The progress therefore reads 1/2 and 2/2.
 */
const lesson_data = [
  { type_learn: 'NGHE_THUC_TE_1', id: 1 },
  { type_learn: 'NGHE_HIEU_2', id: 2, data },
  unknown,
  { type_learn: 'SUMMARY_1', id: 3, data },
  unknown,
];

/**
 * Renders the screen and answers its request for the lesson at once. The reply's ids, 8 and 1,
 * differ from the default params, 5 and 2, so the tests can tell which of them were sent.
 */
function open(
  params: object = { lessonId: 5, course_stage_id: 2 },
  request = onRequestGetListen,
  level = {},
) {
  const lesson = renderLesson(ListeningScreen, params, { level });
  lesson.answer(request, { lesson_data, turn_play: 7, lesson_id: 8, stage_id: 1 });
  return { ...lesson, finishes: () => lesson.sent(onRequestResultFinishLearn) };
}

/** Ends the current step twice, like a button that is pressed twice. */
const endStep = () =>
  act(() => {
    // Both calls use the props of the same render, as two quick presses would. The second one must
    // not skip a step or end the lesson again.
    const { onNext } = step()!;
    onNext();
    onNext();
  });

it('skips steps that cannot be played, and ends once, while the last step stays on screen', async () => {
  const { finishes, answer } = open();
  expect(line()).toBe('1/2');
  expect(step()).toMatchObject({ type_learn: 'NGHE_HIEU_2', isLast: false });

  // Stands for one step that was right at the first try, and comes back below as
  // `consecutive_correct_answers`.
  step()!.totalCorrect!.current = 1;
  endStep();
  expect(line()).toBe('2/2');
  expect(step()).toMatchObject({ type_learn: 'SUMMARY_1', isLast: true });

  endStep();
  // Nothing has been sent after 1200 ms, but the request is out after 1400 ms.
  pass(1200);
  expect(finishes()).toEqual([]);
  expect(screen.getByLabelText('Đang tải')).toBeVisible();
  expect(step()).toMatchObject({ type_learn: 'SUMMARY_1', isLoadingResultFinish: true });

  pass(200);
  expect(finishes().map((finish) => finish?.data)).toEqual([
    {
      course_stage_id: 2,
      course_stage_lesson_id: 5,
      turn_play: 7,
      level_mission_user_id: null,
      consecutive_correct_answers: 1,
    },
  ]);
  const result = { score: 80 };
  answer(onRequestResultFinishLearn, result);
  expect(paramsInFront()).toEqual({ data: result, stageId: 2, lessonId: 5, turnPlay: 7 });
});

it("sends the end of a mission's lesson with the ids from the server's reply, and retries it unchanged", async () => {
  const { finishes, fail } = open(
    { level_mission_user_id: 9, isFromHome: true },
    requestDataFromLearnFeed as unknown as typeof onRequestGetListen,
  );
  // One call for each of the two playable steps. The second ends the lesson.
  endStep();
  endStep();
  pass(1300);
  fail(onRequestResultFinishLearn);
  press('Thử lại');
  pass(0);

  const [first, second] = finishes().map((finish) => finish?.data);
  expect(first).toMatchObject({
    course_stage_id: 1,
    course_stage_lesson_id: 8,
    level_mission_user_id: 9,
  });
  expect(second).toEqual(first);
});

it("doesn't send the end of a lesson that the learner stops, however long they think about it", async () => {
  const { finishes } = open();
  endStep();
  endStep();
  press('Dừng học');
  // Longer than the wait before sending, so an end that was still scheduled would show up in
  // `finishes()`. The first press only asks, and the second one confirms.
  pass(2000);
  press('Tạm dừng');
  pass(2000);
  expect(stack()).not.toContain('LESSON');
  expect(finishes()).toEqual([]);
});

it('continues by itself, and only once, when the end of the lesson reaches the server after a failure', async () => {
  const { finishes, fail, sent } = open(
    { level_mission_user_id: 9, isFromHome: true },
    requestDataFromLearnFeed as unknown as typeof onRequestGetListen,
  );
  endStep();
  endStep();
  pass(1300);
  fail(onRequestResultFinishLearn);
  expect(screen.getByRole('button', { name: 'Thử lại' })).toBeVisible();
  // The first request gets through after its failure was shown, and then reports success as well.
  // Just the first of the two may open the result screen, so the stack holds it once and the learn
  // feed is refreshed once.
  act(() => (finishes()[0] as SavePayload<unknown>).onSentLate!({ score: 92 }));
  expect(paramsInFront()).toMatchObject({ data: { score: 92 } });
  act(() => finishes()[0]!.onSuccess!({}));
  expect(stack()).toEqual(['BOTTOM_TAB', 'FINISH_LISTEN_SCREEN']);
  expect(sent(actionRenderLearnfeed)).toHaveLength(1);
});

it('keeps loading until the return flow has loaded, and goes back if the flow has no screens', async () => {
  const { answer } = open(undefined, undefined, { retention_ab_type: 'B' });
  endStep();
  endStep();
  pass(1300);
  answer(onRequestResultFinishLearn, { score: 80 });
  expect(step()).toMatchObject({ type_learn: 'SUMMARY_1', isLoadingResultFinish: true });
  // The async `act` also waits for promises that the reply settles before the stack is checked.
  await act(async () => answer(requestEndFlow, {}));
  expect(stack()).toEqual(['BOTTOM_TAB']);
});

it('fails to load a lesson that contains only unknown steps', () => {
  renderLesson(ListeningScreen, {}, { level: {} }).answer(onRequestGetListen, {
    lesson_data: [unknown],
  });
  expect(screen.getByRole('button', { name: 'Thử lại' })).toBeVisible();
});
