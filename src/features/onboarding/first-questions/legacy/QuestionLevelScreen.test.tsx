import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { lastSent, serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { onboarding } from '../feature';
import QuestionLevelScreen from './QuestionLevelScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([{ slices: flagSlices }, accounts, onboarding]));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

it('can reload a missing question, and leads on only while the question is in front', async () => {
  serve();
  renderRoute('QUESTION_LEVEL', QuestionLevelScreen);
  await wait(100);
  serve([{}, { question: 'Trình độ?', data: [{ answer: 'Vững', submit_answer: 'vung' }] }]);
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
