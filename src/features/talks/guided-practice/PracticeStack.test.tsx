import NetInfo from '@react-native-community/netinfo';
import { fireEvent, screen } from '@testing-library/react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { updateLearningByChoiceLevel } from '#/features/account/way-in/actions';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { learningPlans } from '#/features/course/learning-plans/feature';
import { study } from '#/features/study/study-lessons/feature';
import { GlobalVariable } from '#/services/global-variable';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import type { PracticePageProps } from './page';
import PracticeStack from './PracticeStack';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');
jest.mock('./reflex/PracticeReflexScreen', () => ({ PracticeReflexScreen: () => null }));
jest.mock('./story/DeliberatePracticeSummary', () => ({ DeliberatePracticeSummary: () => null }));
jest.mock('./listening/PracticeListeningScreen', () => ({
  PracticeListeningScreen: (page: PracticePageProps<object>) => mockPage(page),
}));

const mockPage = ({ handleSaveResult, handleNext, handleClose }: PracticePageProps<object>) => (
  <>
    <GlobalButton text="Lưu" onPress={handleSaveResult} />
    <GlobalButton text="Xong" onPress={() => handleNext(false)} />
    <GlobalButton text="Đóng" onPress={handleClose} />
  </>
);

const server = {
  details: [] as object[],
  isAway: false,
  saveStatus: 200,
  saveDelay: 0,
  planStatus: 200,
};

beforeAll(() => startStore([learnFeed, learningPlans, study, { slices: flagSlices }]));
beforeEach(() => {
  jest.useFakeTimers();
  GlobalVariable.deviceId = 'phone';
  Object.assign(server, { isAway: false, saveStatus: 200, saveDelay: 0, planStatus: 200 });
  jest.mocked(transmit).mockReset();
  jest.mocked(transmit).mockImplementation(async ({ url }) => {
    const isSave = url.includes('save_lesson');
    if (isSave) await new Promise((go) => setTimeout(go, server.saveDelay));
    if (isSave && server.isAway) return { headers: {}, data: null, problem: 'NETWORK_ERROR' };
    const lesson = { lesson_id: 5, lesson_turn_play: 7, lesson_details: server.details };
    if (url.includes('learning_by_choice')) {
      return { status: 200, headers: {}, data: { status: server.planStatus, data: {} } };
    }
    const body = isSave ? { status: server.saveStatus } : { status: 200, data: lesson };
    return { status: 200, headers: {}, data: body };
  });
});
afterEach(() => jest.useRealTimers());

const steps = (...types: string[]) =>
  types.map((type, index) => ({ lesson_detail_id: index + 1, type, data: { title: `${index}` } }));

async function open(details: object[], params: object = {}) {
  server.details = details;
  renderRoute('PRACTICE_STACK', PracticeStack, { data: { lesson_id: 5 }, ...params });
  await wait(1000);
}

/** Presses the button twice, as impatient learners do. */
async function press(name: string) {
  const found = screen.getByRole('button', { name });
  fireEvent.press(found);
  fireEvent.press(found);
  await wait(1000);
}

const saves = () =>
  sent().flatMap(({ what, body }) => (what.includes('save_lesson') ? [body.lesson_detail_id] : []));

it('shows the pages in their order, saves each once, and ends at home', async () => {
  await open(steps('PRACTICE_INTRO', 'MIX_LISTEN', 'SOMETHING_NEW'));
  await press('Bắt đầu');
  expect(sent().at(-1)?.body).toMatchObject({
    lesson_id: 5,
    lesson_turn_play: 7,
    lesson_detail_id: 1,
    device_id: 'phone',
  });
  fireEvent.press(screen.getByRole('button', { name: 'Lưu' }));
  await press('Xong');
  // The app doesn't know the type of this page, and shows it as an introduction.
  screen.getByText('2');
  expect(stack()).toEqual(['BOTTOM_TAB', 'PRACTICE_STACK']);
  await press('Bắt đầu');
  expect(saves()).toEqual([1, 2, 3]);
  expect(stack()).toEqual(['BOTTOM_TAB']);
  expect(frontParams()).toMatchObject({ screen: 'HOME_STACK' });
});

it('returns from the lesson to the plan once the last save has arrived', async () => {
  server.saveDelay = 3000;
  await open([{ type: 'PRACTICE_INTRO' }], { fromLearningPlan: true });
  await press('Bắt đầu');
  expect(stack()).toEqual(['BOTTOM_TAB', 'PRACTICE_STACK']);
  await wait(2000);
  expect(stack()).toEqual(['BOTTOM_TAB', 'FINISH_PLAN_SCREEN']);
});

it('returns to the learner’s own plan, and offers to try again if the plan doesn’t load', async () => {
  const learning_by_choice_ab_type = 'B';
  store.dispatch(updateLearningByChoiceLevel({ data: { learning_by_choice_ab_type } }));
  server.planStatus = 500;
  await open(steps('PRACTICE_INTRO'), { fromLearningChoice: true });
  await press('Bắt đầu');
  expect(stack()).toEqual(['BOTTOM_TAB', 'PRACTICE_STACK']);
  server.planStatus = 200;
  fireEvent.press(screen.getByText(/Bạn ấn thử lại nha/));
  await wait(1000);
  expect(stack()).toEqual(['BOTTOM_TAB', 'PLAN_PROPOSAL_SCREEN']);
});

it('lets the learner try again or leave if the last save fails', async () => {
  server.saveStatus = 201;
  await open(steps('PRACTICE_INTRO'));
  await press('Bắt đầu');
  await wait(5000);
  screen.getByRole('button', { name: 'Quay lại' });
  server.saveStatus = 200;
  fireEvent.press(screen.getByText(/Bạn ấn thử lại nha/));
  await wait(1000);
  expect(stack()).toEqual(['BOTTOM_TAB']);
});

it('opens the plan even if the last save arrives late, but stays in the lesson if the plan doesn’t load', async () => {
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    listener({ isConnected: true } as never);
    return () => {};
  });
  for (const [planStatus, end] of [
    [200, 'PLAN_PROPOSAL_SCREEN'],
    [500, 'PRACTICE_STACK'],
  ] as const) {
    Object.assign(server, { isAway: true, planStatus });
    await open(steps('PRACTICE_INTRO'), { fromLearningChoice: true });
    await press('Bắt đầu');
    await wait(2000);
    screen.getByRole('button', { name: 'Quay lại' });
    server.isAway = false;
    await wait(10_000);
    expect(stack()).toEqual(['BOTTOM_TAB', end]);
    screen.unmount();
  }
});

it('goes back one screen when the learner closes a page, or a lesson without pages', async () => {
  await open(steps('MIX_LISTEN'));
  await press('Đóng');
  expect(stack()).toEqual(['BOTTOM_TAB']);
  screen.unmount();

  await open([]);
  await press('Quay lại');
  expect(stack()).toEqual(['BOTTOM_TAB']);
});
