import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, navigate, navigationRef } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { onboarding } from '../feature';
import { getDataOnboardingSuccess } from '../store/actions';
import NameInputScreen from './NameInputScreen';
import QuestionLevelScreen from './QuestionLevelScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const question = { question: 'Trình độ?', data: [{ answer: 'Vững', submit_answer: 'vung' }] };

beforeAll(() => startStore([{ slices: flagSlices }, accounts, onboarding]));
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  GlobalVariable.accessToken = undefined;
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

it('can reload a missing question, and leads on only while the question is in front', async () => {
  serve();
  renderRoute('QUESTION_LEVEL', QuestionLevelScreen);
  await wait(100);
  serve([{}, question]);
  press('Thử lại');
  await wait(600);

  const reply = { status: 200, data: { status: 200 }, headers: {} };
  const late = () => new Promise<typeof reply>((resolve) => setTimeout(resolve, 500, reply));
  jest.mocked(transmit).mockImplementationOnce(late);
  press('Vững');
  await wait(100);
  expect(lastSent().body.onboarding_answers[1]).toEqual({
    question_symbol: 'level',
    answer: 'vung',
  });
  act(() => navigate('WEBVIEW_SCREEN', { url: '' }));
  await wait(1000);
  expect(stack()).toEqual(['BOTTOM_TAB', 'QUESTION_LEVEL', 'WEBVIEW_SCREEN']);
  act(goBack);
  await wait(100);
  expect(stack()).toEqual(['BOTTOM_TAB', 'CIRCULAR_PROGRESS_SCREEN']);
});

const NAME = 'NAME_INPUT';
const LEVEL = 'QUESTION_LEVEL';
const RING = 'CIRCULAR_PROGRESS_SCREEN';
const open = (...names: string[]) =>
  act(() => navigationRef.reset({ routes: names.map((name) => ({ name })) }));

const ALL = [NAME, 'QUESTION_JOB', 'MOTIVATION_SCREEN', LEVEL];

it.each([
  ['a guest', undefined, ['START_SCREEN', ...ALL], ['START_SCREEN', RING]],
  ['a guest without a start screen', undefined, ALL, ['BOTTOM_TAB', RING]],
  ['a learner who has just signed in', 'token', ['START_SCREEN', ...ALL], ['BOTTOM_TAB', RING]],
])('closes all questions once the answers of %s are saved', async (_, token, before, after) => {
  GlobalVariable.accessToken = token;
  store.dispatch(getDataOnboardingSuccess({ value: [{}, question] }));
  renderRoute(LEVEL, QuestionLevelScreen);
  open(...before);
  await wait(100);
  serve({});
  press('Vững');
  await wait(100);
  expect(stack()).toEqual(after);
});

it.each([
  ['a guest returns to the start screen', undefined, ['START_SCREEN', NAME], ['START_SCREEN']],
  ['a guest without a start screen gets home', undefined, [NAME], ['BOTTOM_TAB']],
  ['a learner who has just signed in gets home', 'token', ['START_SCREEN', NAME], ['BOTTOM_TAB']],
])('when the questions are closed, %s', async (_, token, before, after) => {
  GlobalVariable.accessToken = token;
  serve([]);
  renderRoute(NAME, NameInputScreen);
  open(...before);
  await wait(100);
  press('Đóng');
  expect(stack()).toEqual(after);
});
