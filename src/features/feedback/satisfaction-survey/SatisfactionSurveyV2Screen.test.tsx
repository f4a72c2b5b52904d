import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { showError } from '#/components/toasts/toast-facade';
import { retention } from '#/features/course/retention/feature';
import { study } from '#/features/study/study-lessons/feature';
import { saveFeedbackData } from '#/features/study/study-lessons/store/actions';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { replace } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import type { SatisfactionPage } from './records';
import SatisfactionSurveyV2Screen from './SatisfactionSurveyV2Screen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');

const THANKS = 'FINISH_SATISFACTION_SURVEY';

async function open(screens: SatisfactionPage[], params = {}) {
  const feedback_data = { screens, summary_title: 'Cảm ơn bạn!' };
  store.dispatch(saveFeedbackData({ data: { feedback_data } }));
  renderRoute('SATISFACTION_SURVEY_V2_SCREEN', SatisfactionSurveyV2Screen, params);
  await wait(1000);
}

const control = (role: 'button' | 'radio', name: string) => screen.getByRole(role, { name });

async function press(role: 'button' | 'radio', name: string) {
  act(() => void fireEvent.press(control(role, name)));
  await wait();
}

/** Makes the server's next reply wait until the returned function is called. */
function holdReply() {
  let answer = () => {};
  const reply = { status: 200, data: { status: 200 }, headers: {} };
  jest
    .mocked(transmit)
    .mockReturnValueOnce(new Promise((resolve) => (answer = () => resolve(reply))));
  return () => answer();
}

const bodies = () => sent().map(({ body }) => body);

beforeAll(() => startStore([{ slices: flagSlices }, study, retention]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockReset();
  store.dispatch(logoutUser());
});
afterEach(() => jest.useRealTimers());

it("names the chosen level, and thanks the learner even if the last answer can't be saved", async () => {
  await open([{ screen_type: 'INTEREST_LEVEL' }], { lessonId: 503 });
  expect(control('button', 'Tiếp tục')).toBeDisabled();
  await press('radio', 'Khá thú vị');
  expect(screen.getByText('Khá thú vị')).toBeTruthy();

  serveFailure();
  serveFailure();
  await press('button', 'Tiếp tục');
  await wait(1000);
  const answer = { communicate_lesson_id: 503, level: 4 };
  expect(bodies()).toMatchObject([answer, answer]);
  expect(showError).not.toHaveBeenCalled();
  expect(stack()).toEqual(['BOTTOM_TAB', THANKS]);
  expect(frontParams()).toEqual({ data: { summary_title: 'Cảm ơn bạn!' } });
});

it("shows an error and stays on the page if an answer before the last can't be saved", async () => {
  await open([{ screen_type: 'IS_PRACTICAL_SCENARIO' }, { screen_type: 'IMPROVEMENT_FEEDBACK' }]);
  await press('radio', 'Không');
  serveFailure(500, { message: 'Chưa lưu được' });
  serveFailure(500, { message: 'Chưa lưu được' });
  await press('button', 'Tiếp tục');
  await wait(1000);
  expect(showError).toHaveBeenCalledWith({ title: 'Chưa lưu được' });
  expect(control('radio', 'Không')).toBeChecked();

  serve({});
  await press('button', 'Tiếp tục');
  expect(screen.getByPlaceholderText('Góp ý tại đây nhé')).toBeTruthy();
  expect(bodies()).toMatchObject([
    { communicate_lesson_id: 0, is_practical_scenario: false },
    { is_practical_scenario: false },
    { is_practical_scenario: false },
  ]);
});

it('saves an answer again if the learner changes it while it is being sent', async () => {
  await open([{ screen_type: 'IS_PRACTICAL_SCENARIO' }, { screen_type: 'IMPROVEMENT_FEEDBACK' }]);
  await press('radio', 'Không');
  const answer = holdReply();
  await press('button', 'Tiếp tục');
  await press('radio', 'Có');

  serve({});
  answer();
  await wait();
  expect(bodies()).toMatchObject([
    { is_practical_scenario: false },
    { is_practical_scenario: true },
  ]);
  expect(screen.getByPlaceholderText('Góp ý tại đây nhé')).toBeTruthy();
});

it('stays on the page before the last if the learner goes back while the last answer is being sent', async () => {
  await open([{ screen_type: 'IS_PRACTICAL_SCENARIO' }, { screen_type: 'IMPROVEMENT_FEEDBACK' }]);
  await press('radio', 'Có');
  serve({});
  await press('button', 'Tiếp tục');
  await wait(1000);
  const answer = holdReply();
  await press('button', 'Tiếp tục');
  await press('button', 'Quay lại');
  answer();
  await wait();
  expect(stack()).toEqual(['BOTTOM_TAB', 'SATISFACTION_SURVEY_V2_SCREEN']);
  expect(control('radio', 'Có')).toBeChecked();

  serve({});
  serve({});
  await press('button', 'Tiếp tục');
  await wait(1000);
  await press('button', 'Tiếp tục');
  expect(stack()).toEqual(['BOTTOM_TAB', THANKS]);
});

it('ends after the question about the job, even if there are more pages', async () => {
  const data = [{ answer: 'Lập trình viên', submit_answer: 'DEV' }];
  await open([{ screen_type: 'JOB', data }, { screen_type: 'INTEREST_LEVEL' }]);
  serve({});
  const job = control('button', 'Lập trình viên');
  act(() => (fireEvent.press(job), fireEvent.press(job)));
  await wait();
  expect(bodies()).toMatchObject([{ screen_type: 'JOB', job: 'DEV' }]);
  expect(stack()).toEqual(['BOTTOM_TAB', THANKS]);
});

it('leads home if there is nothing to ask', async () => {
  await open([{ screen_type: 'JOB' }]);
  store.dispatch(logoutUser());
  serveFailure();
  act(() => replace('SATISFACTION_SURVEY_V2_SCREEN'));
  await wait();
  expect(stack()).toEqual(['BOTTOM_TAB']);
});
