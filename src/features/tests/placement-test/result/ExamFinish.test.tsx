import { fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { onboarding } from '#/features/onboarding/first-questions/feature';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import ExamFinish from './ExamFinish';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([{ slices: flagSlices }, accounts, onboarding]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(transmit).mockReset();
});
afterEach(() => jest.useRealTimers());

const LEFT = ['BOTTOM_TAB', 'KNOWLEDGE_ASSESSMENT_SCREEN'];
const SUMMARY = { convert_score: { level: 'A2', level_route_symbol: 'mot_chut' } };

const paths = () => sent().map(({ what }) => what.split('/').at(-1));
const open = () => renderRoute('EXAM_FINISH', ExamFinish, { device_id: 'd', turn_play: 3 });
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

it('sends the level that the test has found, and requests the summary again if sending fails', async () => {
  serve(SUMMARY);
  open();
  expect(screen.queryByText('A1')).toBeNull();
  await wait(600);
  screen.getByText('A2');

  serveFailure();
  serveFailure();
  press('Ấn để tiếp tục');
  await wait(1500);
  serve(SUMMARY);
  press('Thử lại');
  await wait(600);
  serve({ title: 'Lộ trình' });
  press('Ấn để tiếp tục');
  await wait(100);
  expect(lastSent().body.onboarding_answers).toEqual([
    { question_symbol: 'username' },
    { question_symbol: 'level', answer: 'mot_chut' },
    { question_symbol: 'age' },
    { question_symbol: 'motivation' },
  ]);
  expect(stack()).toEqual(LEFT);
  expect(store.getState().onboarding.dataLearningPath).toEqual({ title: 'Lộ trình' });
});

it('continues without a level when there is no summary', async () => {
  serveFailure();
  serve({});
  open();
  await wait(100);
  expect(paths()).toEqual(['final-result', 'stage']);
  expect(lastSent().body.onboarding_answers[1]).toEqual({ question_symbol: 'level' });
  expect(stack()).toEqual(LEFT);
});
