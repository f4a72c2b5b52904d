import { act, screen } from '@testing-library/react-native';

import { goOnWithPlan } from '#/features/course/learning-plans/hand-over';
import { requestEndFlow } from '#/features/course/retention/requests';
import {
  paramsInFront,
  press,
  renderLesson,
  stack,
} from '#/features/lessons/lesson-base/render-lesson';
import { getQuestionsIPAFromLearnFeed } from '#/features/sounds/pronunciation/requests';
import type { IpaLessonParams } from '#/features/sounds/pronunciation/route-params';
import { actionRenderLearnfeed } from '#/store/flags';

import type { SoundStepProps } from '../classic/step';
import { getQuestionsIPA, submitIPAResult } from '../requests';
import IpaScreen from './IpaScreen';

jest.mock('../classic/steps', () => {
  const { View } = jest.requireActual('react-native');
  const Step = (given: object) => <View testID="step" given={given} />;
  return { Speak: Step, Pair: Step, Pratice: Step, Pratice_pronunciation: Step };
});
jest.mock('#/features/feedback/reports-and-surveys/GlobalReport', () => ({
  GlobalReport: () => null,
}));
jest.mock('#/media/global-audio');
jest.mock('#/features/course/learning-plans/hand-over', () => ({
  ...jest.requireActual('#/features/course/learning-plans/hand-over'),
  goOnWithPlan: jest.fn(),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const step = (): SoundStepProps | undefined => screen.queryByTestId('step')?.props.given;

const word = (text: string) => ({
  type_learn: 'CAP_TU' as const,
  data: { word: text, check_ipa: '/iː/' },
});
const questions = ['sheep', 'ship', 'seat', 'sit'].map(word);
const lesson = { id: 2, pair: { type_learn: 'CAP_TU' as const } };
const mission = { ...lesson, isFromHome: true as const, level_mission_user_id: 101 };

/** The route parameters of a mission that comes with this number of questions. */
const brought = (count: number) => ({
  infoLession: mission,
  isFromHome: true,
  data: { status: 200, url: '', data: { questions: questions.slice(0, count), turn_play: 8 } },
});

function open(params: IpaLessonParams, level = {}, ipaSeleted: object = {}) {
  return renderLesson(IpaScreen, { info: lesson.pair, ...params }, { level, ipa: { ipaSeleted } });
}

/** Ends the current step with this streak of right answers. */
function endStep(run: number) {
  step()!.totalCorrect.current = run;
  act(() => step()!.onNext());
}

it('carries the streak from part to part, even if the store has lost the selected lesson', () => {
  const { answer } = open({ infoLession: lesson, totalCorrect: 3, maxComboCorrect: 4 });
  answer(getQuestionsIPA, { questions, turn_play: 7 });
  expect(step()).toMatchObject({
    idIpa: 2,
    turnPlay: 7,
    isLastQuestion: false,
    totalCorrect: { current: 3 },
    maxComboCorrect: 4,
  });

  endStep(5);
  expect(step()).toMatchObject({ isLastQuestion: true, maxComboCorrect: 5 });
  endStep(0);
  expect(stack()).toEqual(['BOTTOM_TAB', 'TRANSITION_IPA_SCREEN']);
  expect(paramsInFront()).toMatchObject({
    title: 'Luyện tập phát âm',
    toScreen: 'LEARN_IPA_SCREEN',
    turnPlay: 7,
    lessonId: 2,
    paramsToScreen: {
      info: { type_learn: 'LUYEN_TAP' },
      infoLession: lesson,
      totalCorrect: 0,
      maxComboCorrect: 5,
    },
  });
});

it('plays the questions that a mission brings, and reloads the road at the end', () => {
  const { sent } = open(brought(2), {}, mission);
  endStep(1);
  expect(stack()).toEqual(['BOTTOM_TAB', 'END_IPA_SCREEN']);
  expect(paramsInFront()).toEqual({
    message: 'Bạn đã hoàn thành nhiệm vụ Phân biệt cặp âm',
    isFromHome: true,
    turnPlay: 8,
    lessonId: 2,
  });
  expect(sent(getQuestionsIPA)).toEqual([]);
  expect(sent(actionRenderLearnfeed)).toEqual([{ data: { isRenderLearnFeed: true } }]);
});

it('shows no step while it asks the server which screens follow', () => {
  const { sent } = open(brought(2), { retention_ab_type: 'B' }, mission);
  endStep(1);
  expect(step()).toBeUndefined();
  expect(sent(requestEndFlow)).toHaveLength(1);
});

it('returns to the plan only once the server has saved the results', async () => {
  const practice = { type_learn: 'LUYEN_TAP' as const };
  const { answer, fail } = open(
    { infoLession: lesson, info: practice, fromLearningChoice: true },
    { learning_by_choice_ab_type: 'B' },
  );
  const data = { content: 'sheep', check_ipa: '/iː/' };
  answer(getQuestionsIPA, { questions: [{ ...practice, data }] });
  act(() => step()!.onSave({ ...practice, score: 90, is_last_question: true }));
  endStep(1);
  fail(submitIPAResult);
  await act(async () => {});
  expect(goOnWithPlan).not.toHaveBeenCalled();

  press('Thử lại');
  answer(submitIPAResult, {});
  await act(async () => {});
  expect(goOnWithPlan).toHaveBeenCalledTimes(1);
});

it("requests a mission's questions again if the mission came without any", () => {
  const { sent, answer } = open(brought(0), {}, mission);
  press('Thử lại');
  expect(sent(getQuestionsIPAFromLearnFeed)).toMatchObject([
    { data: { level_mission_user_id: 101 } },
  ]);
  answer(getQuestionsIPAFromLearnFeed, { status: 200, data: { questions } });
  expect(step()?.data).toEqual(questions.slice(0, 2));
});
