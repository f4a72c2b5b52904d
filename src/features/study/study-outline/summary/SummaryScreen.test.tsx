import { act, fireEvent, screen } from '@testing-library/react-native';

import { popupNotification } from '#/components/overlay-refs';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { handleRatingApp } from '#/features/feedback/ratings/prompt';
import { readNotificationPermission } from '#/platform/push/notification-permission';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import type { LessonLearnSummary } from '../records';
import SummaryScreen from './SummaryScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/windows/popup-facade', () => ({ handleShowPopupRegister: jest.fn() }));
jest.mock('#/platform/push/notification-permission', () => ({
  readNotificationPermission: jest.fn(),
}));
jest.mock('#/features/feedback/ratings/prompt', () => ({ handleRatingApp: jest.fn() }));

const SUMMARY = 'COMMUNICATE_SUMMARY_SCREEN';
const OUTLINE = 'COMMUNICATE_OUTLINE_SCREEN';
const STUDY = 'COMMUNICATE_STUDY_SCREEN';
const NEXT = 'Học bài tiếp theo';

const situation_lesson = { lesson_id: 9, title: 'Làm quen' };

async function open(summary: LessonLearnSummary = {}) {
  const counts = { done_lesson_number: 1, total_lesson_number: 2 };
  serve({ username: 'Lan', situation_lesson, ...counts, ...summary });
  renderRoute(SUMMARY, SummaryScreen, { lesson_id: 5 });
  await wait();
}

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await wait();
}
const praise = () => screen.queryByText('Chúc mừng Lan', { includeHiddenElements: true });

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockReset();
  jest.mocked(readNotificationPermission).mockResolvedValue('denied');
  store.dispatch(logoutUser());
});
afterEach(() => jest.useRealTimers());

it.each([
  [1, 2, 'Còn 1 bài bạn sẽ tới', NEXT, 50, [1, 1, 'situation-goal']],
  [2, 2, 'Bạn đã đến bài học', 'Nhập vai tình huống', 100, [2, 0, 'situation-reached']],
  [0, 0, 'Bạn đã đến bài học', 'Nhập vai tình huống', 100, [0, 0, 'situation-reached']],
  [3, 2, 'Bạn đã đến bài học', 'Nhập vai tình huống', 100, [2, 0, 'situation-reached']],
] as const)(
  'shows progress after %i of %i lessons: "%s"',
  async (done, total, text, name, now, marks) => {
    await open({ done_lesson_number: done, total_lesson_number: total });
    expect(screen.getByText(text)).toBeTruthy();
    expect(screen.getByRole('button', { name })).toBeTruthy();
    expect(screen.getByRole('progressbar').props['aria-valuenow']).toBe(now);
    expect(screen.queryAllByLabelText('Đã học')).toHaveLength(marks[0]);
    expect(screen.queryAllByTestId('lesson-to-come')).toHaveLength(marks[1]);
    expect(screen.getByTestId(marks[2])).toBeTruthy();
  },
);

const guided = { lesson_id: 6, type: 'DELIBERATE_PRACTICE' };
const tutor = { ...situation_lesson, type: 'GPT_PRODUCE' };

it.each([
  [{ suggest_lesson: { ...guided, has_outline: true } }, [OUTLINE], { lesson_id: 6 }],
  [{ suggest_lesson: { has_outline: true } }, [OUTLINE], { lesson_id: 9 }],
  [{ suggest_lesson: guided }, ['PRACTICE_STACK'], { data: guided }],
  [{ suggest_lesson: { lesson_id: 6 }, situation_lesson: tutor }, [STUDY], { lesson_id: 6 }],
  [{}, [STUDY], { lesson_id: 9 }],
  [
    { situation_lesson: tutor },
    [SUMMARY, 'SITUATION_OUTLINE_FROM_LEARNFEED'],
    { item: tutor, isFromLearnfeed: true, isResetStack: true, lessonId: 9 },
  ],
])('with %j in the summary, leads to %j', async (summary, routes, params) => {
  await open(summary);
  await press(NEXT);
  expect(stack()).toEqual(['BOTTOM_TAB', ...routes]);
  expect(frontParams()).toEqual(params);
});

it('invites a guest to sign up if the next lesson needs an account', async () => {
  GlobalVariable.accessToken = undefined;
  await open({ suggest_lesson: { lesson_id: 6, access_type: 'USER' } });
  await press(NEXT);
  await press(NEXT);
  expect(handleShowPopupRegister).toHaveBeenCalledTimes(2);
  expect(stack()).toEqual(['BOTTOM_TAB', SUMMARY]);
});

it('offers the extended part instead of the next lesson’s card', async () => {
  await open({ has_learn_extend: true, suggest_lesson: { lesson_id: 6 } });
  expect(screen.queryByText('BÀI TIẾP THEO')).toBeNull();
  await press('Học cụm mở rộng');
  expect(stack()).toEqual(['BOTTOM_TAB', OUTLINE]);
  expect(frontParams()).toEqual({ lesson_id: 5, init_tab_bar: 'EXTEND' });
});

it('makes the road reload even if the summary can’t be loaded, and lets the learner try again', async () => {
  serveFailure();
  renderRoute(SUMMARY, SummaryScreen, { lesson_id: 5 });
  await wait();
  expect(store.getState().render.isRenderLearnFeed).toBe(true);
  serve({ username: 'Lan' });
  await press('Thử lại');
  expect(praise()).toBeTruthy();
});

describe('questions after a lesson', () => {
  const popup = { type: 'ONBOARD_OPTIMIZATION_RATTING_APP', data: { title: 'Cảm ơn' } };

  it('asks for a rating after a second, even if the learner has left', async () => {
    await open({ popup: { type: 'RATE_APP' } });
    await press('Quay lại');
    expect(handleRatingApp).not.toHaveBeenCalled();
    await wait(1000);
    expect(handleRatingApp).toHaveBeenCalledTimes(1);
  });

  it('opens a survey above the ratings, and shows the summary when both are closed', async () => {
    await open({ popup, survey_screen: { survey_url: 'https://form.test', description: 'Hỏi' } });
    expect(stack()?.slice(-2)).toEqual(['RATING_MARQUEE_SCREEN', 'SURVEY_LEARN_SCREEN']);
    expect(frontParams()).toEqual({
      title: 'Làm quen',
      description: 'Hỏi',
      link: 'https://form.test',
    });
    act(goBack);
    expect(praise()).toBeNull();
    act(goBack);
    expect(praise()).toBeTruthy();
    expect(sent()).toHaveLength(1);
  });

  it.each([
    ['granted', '', 1],
    ['granted', 'push-1', 0],
    ['denied', '', 0],
  ] as const)(
    'offers reminders only if notifications are allowed and the push token is missing (permission %s, token "%s")',
    async (permission, token, times) => {
      const onShow = jest.fn();
      const unmount = popupNotification({ onShow });
      jest.mocked(readNotificationPermission).mockResolvedValue(permission);
      GlobalVariable.fcmToken = token;
      await open();
      unmount();
      expect(onShow).toHaveBeenCalledTimes(times);
    },
  );
});
