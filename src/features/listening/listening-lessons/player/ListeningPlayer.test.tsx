import { act, screen } from '@testing-library/react-native';

import type { SavePayload } from '#/components/saves/save-progress';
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

import {
  onRequestGetListen,
  onRequestResultFinishLearn,
  onSaveResultLearnListen,
} from '../requests';
import type { ListenStepProps } from '../step';
import ListeningScreen from './ListeningScreen';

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

/** The step that is shown; the one after it may be drawn ahead. */
const step = (): ListenStepProps | undefined => screen.queryAllByTestId('step')[0]?.props.given;

const data = { answer_text_1: 'tea' };
const unknown = { type_learn: 'NGHE_HIEU_9', data };
const lesson_data = [
  { type_learn: 'NGHE_THUC_TE_1', id: 1 },
  { type_learn: 'NGHE_HIEU_2', id: 2, data },
  unknown,
  { type_learn: 'SUMMARY_1', id: 3, data },
  unknown,
];

function open(
  params: object = { lessonId: 5, course_stage_id: 2 },
  request = onRequestGetListen,
  level = {},
) {
  const lesson = renderLesson(ListeningScreen, params, { level });
  lesson.answer(request, { lesson_data, turn_play: 7, lesson_id: 8, stage_id: 1 });
  return { ...lesson, finishes: () => lesson.sent(onRequestResultFinishLearn) };
}

/** As a step does whose button was pressed twice. */
const endStep = () =>
  act(() => {
    const { onNext } = step()!;
    onNext();
    onNext();
  });

/** The saves are waited for, even where there are none. */
async function seeOut(ms: number) {
  pass(ms);
  await act(async () => {});
}

it('passes over what cannot be played, and ends once, with the last step in its place', async () => {
  const { finishes, answer } = open();
  expect(line()).toBe('1/2');
  expect(step()).toMatchObject({ type_learn: 'NGHE_HIEU_2', isLast: false });

  step()!.totalCorrect!.current = 1;
  endStep();
  expect(line()).toBe('2/2');
  expect(step()).toMatchObject({ type_learn: 'SUMMARY_1', isLast: true });

  endStep();
  await seeOut(1200);
  expect(finishes()).toEqual([]);
  expect(screen.getByLabelText('Đang tải')).toBeVisible();
  expect(step()).toMatchObject({ type_learn: 'SUMMARY_1', isLoadingResultFinish: true });

  await seeOut(200);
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

it('asks again for the result alone, of the lesson that the mission has named', async () => {
  const { finishes, fail } = open(
    { level_mission_user_id: 9, isFromHome: true },
    requestDataFromLearnFeed as unknown as typeof onRequestGetListen,
  );
  endStep();
  endStep();
  await seeOut(1300);
  fail(onRequestResultFinishLearn);
  press('Thử lại');
  await seeOut(0);

  const [first, second] = finishes().map((finish) => finish?.data);
  expect(first).toMatchObject({
    course_stage_id: 1,
    course_stage_lesson_id: 8,
    level_mission_user_id: 9,
  });
  expect(second).toEqual(first);
});

it('sends what could not be saved again before each try to end the lesson', async () => {
  const { finishes, answer, fail, sent } = open();
  const save = (score: number) => act(() => step()!.onScore(score));
  const scores = () => sent(onSaveResultLearnListen).map((saved) => saved?.data);
  save(100);
  answer(onSaveResultLearnListen, {});
  endStep();
  save(70);
  fail(onSaveResultLearnListen);
  endStep();
  await seeOut(1300);
  expect(scores()).toMatchObject([{ score: 100 }, { score: 70 }, { score: 70 }]);
  expect(finishes()).toHaveLength(0);

  await act(async () => fail(onSaveResultLearnListen));
  fail(onRequestResultFinishLearn);
  press('Thử lại');
  expect(scores()).toHaveLength(4);
  expect(finishes()).toHaveLength(1);
  await act(async () => answer(onSaveResultLearnListen, {}));
  expect(finishes()).toHaveLength(2);
});

it('sends no end of a lesson that is left meanwhile, also when the question took its time', async () => {
  const { finishes } = open();
  endStep();
  endStep();
  press('Dừng học');
  pass(2000);
  press('Tạm dừng');
  await seeOut(2000);
  expect(stack()).not.toContain('LESSON');
  expect(finishes()).toEqual([]);
});

it('goes on by itself when the end of the lesson has arrived late, and once', async () => {
  const { finishes, fail, sent } = open(
    { level_mission_user_id: 9, isFromHome: true },
    requestDataFromLearnFeed as unknown as typeof onRequestGetListen,
  );
  endStep();
  endStep();
  await seeOut(1300);
  fail(onRequestResultFinishLearn);
  expect(screen.getByRole('button', { name: 'Thử lại' })).toBeVisible();
  act(() => (finishes()[0] as SavePayload<unknown>).onSentLate!());
  expect(paramsInFront()).toMatchObject({ data: {} });
  act(() => finishes()[0]!.onSuccess!({}));
  expect(stack()).toEqual(['BOTTOM_TAB', 'FINISH_LISTEN_SCREEN']);
  expect(sent(actionRenderLearnfeed)).toHaveLength(1);
});

it('stands under its cover until the return flow has been found, and has nothing to show', async () => {
  const { answer } = open(undefined, undefined, { retention_ab_type: 'B' });
  endStep();
  endStep();
  await seeOut(1300);
  answer(onRequestResultFinishLearn, { score: 80 });
  expect(step()).toMatchObject({ type_learn: 'SUMMARY_1', isLoadingResultFinish: true });
  await act(async () => answer(requestEndFlow, {}));
  expect(stack()).toEqual(['BOTTOM_TAB']);
});

it('has nothing to play in a lesson of unknown steps', () => {
  renderLesson(ListeningScreen, {}, { level: {} }).answer(onRequestGetListen, {
    lesson_data: [unknown],
  });
  expect(screen.getByRole('button', { name: 'Thử lại' })).toBeVisible();
});
