import { act, fireEvent, screen } from '@testing-library/react-native';

import { popupNotificationV2Ref } from '#/components/overlay-refs';
import { accounts } from '#/features/account/accounts/feature';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { updateStateLevel } from '#/features/course/learn-feed/store/actions';
import { retention } from '#/features/course/retention/feature';
import { ratings } from '#/features/feedback/ratings/feature';
import { readNotificationPermission } from '#/platform/push/notification-permission';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, setRoot } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import type { FinishLearningParams } from '../route-params';
import FinishLearningScreen from './FinishLearningScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/platform/push/notification-permission');
jest.mock('#/platform/sharing/store-review', () => ({ isReviewAvailable: async () => false }));

const LESSON: FinishLearningParams = {
  turnPlay: 7,
  type_learn: 'WORD',
  levelId: 3,
  maxComboCorrect: 4,
};
const FINISH = 'FINISH_LEARNING_SCREEN';
const POINTS = 'USER_RANKING_ADD_EXP_SCREEN';

const onShow = jest.fn();
popupNotificationV2Ref({ onShow });

async function open(lesson?: FinishLearningParams, words: unknown = []) {
  serve(words);
  renderRoute(FINISH, FinishLearningScreen, lesson);
  await wait(1600);
}

async function finish() {
  fireEvent.press(screen.getByText('Hoàn thành'));
  await wait();
}

let learners = 0;
beforeAll(() => startStore([{ slices: flagSlices }, accounts, learnFeed, ratings, retention]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  onShow.mockReset();
  jest
    .mocked(transmit)
    .mockReset()
    .mockReturnValue(new Promise(() => {}));
  jest.mocked(readNotificationPermission).mockResolvedValue('granted');
  store.dispatch(logoutUser());
  // Each test gets a new token, so that it doesn't wait for the saves of earlier tests.
  GlobalVariable.accessToken = `token ${(learners += 1)}`;
});
afterEach(() => jest.useRealTimers());

const RUN = { turn_play: '7', type_learn: 'WORD', consecutive_correct_answers: '4' };
it.each([
  [LESSON, { ...RUN, level_id: '3', leaderboard_activity_learn_type: 'HOC_MOI' }],
  [
    { ...LESSON, isRelearn: true },
    { ...RUN, level_id: '3', leaderboard_activity_learn_type: 'HOC_LAI' },
  ],
  [{ ...LESSON, isPractice: true }, RUN],
  [undefined, { consecutive_correct_answers: '0', leaderboard_activity_learn_type: 'HOC_MOI' }],
])('reloads the road, and requests the summary of the lesson %j with %j', async (lesson, query) => {
  await open(lesson);
  const own = Object.entries(sent()[0]!.query).filter(([name]) => !/^(app_|platform)/.test(name));
  expect(Object.fromEntries(own)).toEqual(query);
  expect(store.getState().render.isRenderLearnFeed).toBe(true);
});

it('shows the reviews of the next two weeks, and marks a known word', async () => {
  await open(
    LESSON,
    [null, 0, 1, 14, 15, -1].map((interval) => ({ word_data: {}, interval })),
  );
  expect(screen.getAllByText('Ôn lại sau')).toHaveLength(2);
  expect(screen.getByText('1 NGÀY')).toBeTruthy();
  expect(screen.getByText('14 NGÀY')).toBeTruthy();
  expect(screen.getAllByLabelText('Đã thuộc')).toHaveLength(1);
});

it("ignores presses until its button has faded in, then leads on even if the list hasn't loaded", async () => {
  renderRoute(FINISH, FinishLearningScreen, { ...LESSON, isPractice: true });
  await wait(1300);
  await finish();
  expect(stack()?.at(-1)).toBe(FINISH);

  await wait(300);
  await finish();
  expect(stack()).toEqual(['BOTTOM_TAB', FINISH, POINTS]);
  expect(frontParams()).toMatchObject({ id: 7, lessonId: 3, typeLearn: 'ON_TU' });
});

it('keeps its button when the list fails to render', async () => {
  const errors = jest.spyOn(console, 'error').mockImplementation();
  await open(LESSON, [{ word_data: { word: { en: 'hello' } } }]);
  expect(screen.getByText(/Đã có lỗi xảy ra/)).toBeTruthy();
  await finish();
  expect(stack()?.at(-1)).toBe(POINTS);
  errors.mockRestore();
});

it('leads a new learner to the reward for their first lesson, without asking about notifications', async () => {
  jest.mocked(readNotificationPermission).mockResolvedValue('denied');
  await open({ ...LESSON, data: { toScreen: 'NAME_INPUT' } });
  await finish();
  act(goBack);
  await finish();
  expect(stack()?.at(-1)).toBe('CREATE_ROUTE_SCREEN');
  expect(frontParams()).toEqual({ data: { toScreen: 'NAME_INPUT' } });
  expect(onShow).not.toHaveBeenCalled();
});

it('requests the screens that sum up the day only once, even if the learner presses again before the reply', async () => {
  GlobalVariable.accessToken = undefined;
  store.dispatch(updateStateLevel({ retention_ab_type: 'B' }));
  await open(LESSON);
  await finish();
  await wait(1200);
  await finish();
  expect(sent().filter(({ what }) => what.endsWith('end_flow'))).toHaveLength(1);
});

describe('the question about notifications', () => {
  beforeEach(() => jest.mocked(readNotificationPermission).mockResolvedValue('denied'));
  const answer = () => act(() => onShow.mock.calls[0][2]());

  it('appears once, and the way on waits for the answer', async () => {
    await open(LESSON);
    await finish();
    await finish();
    expect(onShow).toHaveBeenCalledTimes(1);
    expect(store.getState().user.screensNotification[FINISH]).toBe(true);
    expect(stack()?.at(-1)).toBe(FINISH);
    answer();
    expect(stack()?.at(-1)).toBe(POINTS);
  });

  it("is skipped if the phone can't report its permission", async () => {
    jest.mocked(readNotificationPermission).mockRejectedValue(new Error('no service'));
    await open(LESSON);
    await finish();
    expect(onShow).not.toHaveBeenCalled();
    expect(stack()?.at(-1)).toBe(POINTS);
  });

  it("doesn't navigate if the learner has been taken elsewhere before answering", async () => {
    await open(LESSON);
    await finish();
    act(() => setRoot('START_SCREEN'));
    answer();
    expect(stack()).toEqual(['START_SCREEN']);
  });
});
