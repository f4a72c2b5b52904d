import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, wait } from '#/components/testing/render-route';
import { showError } from '#/components/toasts/toast-facade';
import { accounts } from '#/features/account/accounts/feature';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { retention } from '#/features/course/retention/feature';
import { updateLearnWithModal } from '#/features/course/retention/store/actions';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { league } from '../feature';
import type { NudgeSummary } from '../records';
import type { UserRankingAddExpParams } from '../route-params';
import UserRankingAddExp from '../screens/UserRankingAddExp';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');

beforeAll(() => startStore([{ slices: flagSlices }, accounts, learnFeed, retention, league]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(transmit).mockReset();
  store.dispatch(updateLearnWithModal({ data: { isLearnWithModal: true } }));
});
afterEach(() => jest.useRealTimers());

const summaryOf = (own: number, friend: number): NudgeSummary => ({
  title: 'Hai bạn ngang sức!',
  description: 'Lời chào đầu tiên',
  note: 'Rủ Trang học tiếp nhé?',
  user: { username: 'An', score: own },
  partner: { username: 'Trang', score: friend },
});

/**
 * Opens the screen that follows a lesson suggested by a friend. It first requests the learner's points, then
 * the friend's score.
 */
async function open(answer: () => void, params: UserRankingAddExpParams = {}) {
  serve({ activity_score: 20 });
  answer();
  renderRoute('USER_RANKING_ADD_EXP_SCREEN', UserRankingAddExp, params);
  await wait();
}
const names = () => screen.getAllByText(/^(An|Trang)$/).map(({ props }) => props.children);
const points = () => screen.queryByRole('group', { name: 'Điểm nhận được: 20' });

it.each([
  [45, 80, ['Trang', 'An']],
  [80, 80, ['An', 'Trang']],
  [0, 0, ['An', 'Trang']],
])(
  'compares the learner An (%p) with the friend Trang (%p) in the order %p',
  async (own, friend, order) => {
    await open(() => serve(summaryOf(own, friend)));
    expect(names()).toEqual(order);
    expect(screen.getAllByText(`${own}%`)).not.toHaveLength(0);
  },
);

it.each([
  [
    { id: 7, lessonId: 3 },
    { lesson_id: '3', turn_play: '7' },
  ],
  [
    {
      id: 9,
      lessonId: 3,
      lessonData: { lesson_id: 5, lesson_turn_play: 8, isFromLearnfeed: true },
    },
    { lesson_id: '5', turn_play: '8', conversation_id: '9' },
  ],
])('requests the scores for the lesson %j with the query %j', async (params, query) => {
  await open(() => serve(summaryOf(1, 2)), params);
  expect(lastSent()).toMatchObject({ what: expect.stringMatching(/nudge_summary_result$/), query });
  expect('conversation_id' in lastSent().query).toBe('conversation_id' in query);
});

it('reminds the friend only once, but can retry after a failure', async () => {
  await open(() => serve(summaryOf(45, 80)));
  const remind = () => act(() => fireEvent.press(screen.getByLabelText('Nhắc bạn')));
  serveFailure();
  remind();
  await wait();
  expect(showError).toHaveBeenCalledTimes(1);

  serve();
  remind();
  remind();
  await wait();
  expect(lastSent().body).toMatchObject({ action: 'NUDGE' });
  expect(screen.getByText('Lời nhắc của bạn đã được gửi đi 🥰')).toBeTruthy();
  const requests = sent().length;
  remind();
  expect(sent()).toHaveLength(requests);
});

it("shows the learner's points if the friend's score fails to load", async () => {
  await open(serveFailure);
  expect(points()).toBeTruthy();
});

it("doesn't flash the learner's points while the chart closes, but shows them after the next lesson", async () => {
  const handleNext = jest.fn();
  await open(() => serve(summaryOf(45, 80)), { handleNext });
  act(() => fireEvent.press(screen.getByText('Tiếp tục')));
  expect(handleNext).toHaveBeenCalledTimes(1);
  expect(points()).toBeNull();
  screen.unmount();
  expect(store.getState().reminder.isLearnWithModal).toBe(false);
  await open(() => {});
  expect(points()).toBeTruthy();
});
