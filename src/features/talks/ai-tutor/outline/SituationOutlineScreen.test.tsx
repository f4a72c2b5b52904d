import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { study } from '#/features/study/study-lessons/feature';
import { updateStatusLearningTrail } from '#/features/study/study-lessons/store/actions';
import { MediaPlayer } from '#/platform/playback/media-player';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import SentencePatternScreen from '../patterns/SentencePatternScreen';
import type { SituationOutlineParams } from '../situations';
import { handleFinish, handleGoScore } from '../talks/ways-out';
import { leaveOutline } from './leave-outline';
import SituationOutlineScreen from './SituationOutlineScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/windows/popup-facade');

const OUTLINE = SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED;
const TALK = SCREEN_NAME.AI_TALKING_SCREEN;

const cafe = { id: 31, title: 'Gọi món', tasks: [], has_sample: true };
const lessonOf = (step: object) => ({ lesson_id: 5, lesson_turn_play: 7, lesson_details: [step] });
const ofLesson = { lesson_id: 5, lesson_turn_play: 7, lesson_detail_id: 12 };

async function open(params?: Partial<SituationOutlineParams>) {
  renderRoute(OUTLINE, SituationOutlineScreen, params);
  await wait(1500);
}
async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await wait(600);
}
const requests = (path: string) => sent().filter(({ what }) => what.includes(path));

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, study]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  jest
    .mocked(transmit)
    .mockReset()
    .mockReturnValue(new Promise(() => {}));
  store.dispatch(logoutUser());
  GlobalVariable.accessToken = 'token';
});
afterEach(() => jest.useRealTimers());

it.each<[string, Partial<SituationOutlineParams>, unknown, string | undefined, object]>([
  ['a topic', { item: { id: 31 } }, cafe, 'topics/31', {}],
  [
    'a lesson from the server, and finds the step’s id beside its content',
    { item: { lesson_id: 5 }, isFromLearnfeed: true },
    lessonOf({ lesson_detail_id: 12, data: cafe }),
    'lesson_detail_data',
    ofLesson,
  ],
  [
    'a lesson from the parameters, and finds the step’s id in its content',
    {
      item: lessonOf({ data: { ...cafe, lesson_detail_id: 12 } }) as SituationOutlineParams['item'],
      isFromLearnfeed: true,
      notNeedCallApi: true,
    },
    undefined,
    undefined,
    ofLesson,
  ],
  [
    'a finished mission',
    { item: { lesson_id: 5 }, isFromLearnfeed: true, isPractice: true, customData: cafe },
    undefined,
    undefined,
    {},
  ],
])('opens the talk of %s', async (_, params, reply, path, lessonData) => {
  if (reply) serve(reply);
  await open({ ...params, lessonId: 5, fromLearningChoice: true });
  expect(sent().map(({ what }) => what)).toEqual(path ? [expect.stringContaining(path)] : []);

  const start = screen.getByRole('button', { name: 'Bắt đầu' });
  act(() => [start, start].forEach((each) => fireEvent.press(each)));
  await wait();
  expect(stack()).toEqual(['BOTTOM_TAB', OUTLINE, TALK]);
  expect(frontParams()).toMatchObject({ id: 31, data: cafe, lessonData, lessonId: 5 });
  expect(frontParams()).toMatchObject({ fromLearningChoice: true });
});

it.each([true, false])(
  'plays its introduction after the entrance animation only if the learner is still there (%s)',
  async (stays) => {
    serve({ ...cafe, intro_audio: 'hello.mp3' });
    renderRoute(OUTLINE, SituationOutlineScreen, { item: { id: 31 } });
    await wait(500);
    if (!stays) await press('Bắt đầu');
    await wait(1500);
    expect(screen.UNSAFE_getByType(MediaPlayer).props.paused).toBe(!stays);
  },
);

it('is replaced by the talk in the onboarding', async () => {
  serve(cafe);
  await open({ item: { id: 31 }, isOnboardFlow: true, fromLearningChoice: true });
  await press('Bắt đầu');
  expect(stack()).toEqual(['BOTTOM_TAB', TALK]);
  expect(frontParams()).toMatchObject({ isOnboardFlow: true, fromLearningChoice: undefined });
});

it('opens no talk before the situation has loaded, because it may be locked', async () => {
  await open({ item: { id: 31 } });
  await press('Bắt đầu');
  expect(stack()).toEqual(['BOTTOM_TAB', OUTLINE]);

  serve({ ...cafe, popup: 'JOIN' });
  act(() => navigate('FINISH_PLAN_SCREEN'));
  act(goBack);
  await wait();
  await press('Bắt đầu');
  await press('Để sau');
  await press('Bắt đầu');
  expect(requests('join_program')).toHaveLength(0);
  await press('Đăng ký ngay');
  await press('Bắt đầu');
  expect(screen.getByText(/Tính năng này chúng mình sắp ra mắt/)).toBeTruthy();
  await press('Đã hiểu');
  expect(requests('join_program')).toHaveLength(1);
  expect(stack()).toEqual(['BOTTOM_TAB', OUTLINE]);
});

it('asks a guest to sign up, even if the situation is locked', async () => {
  GlobalVariable.accessToken = undefined;
  serve({ ...cafe, popup: 'SYSTEM_DOWNTIME' });
  await open({ item: { id: 31 }, lessonId: 5 });
  await press('Bắt đầu');
  expect(handleShowPopupRegister).toHaveBeenCalled();
  expect(screen.queryByText('Hệ thống quá tải rồi')).toBeNull();
  expect(requests('update_current_learn_lesson')).toMatchObject([{ body: { lesson_id: 5 } }]);
});

it('shows an error if loading fails or if the lesson has no steps, and removes it once the situation has loaded', async () => {
  serveFailure();
  await open({ item: { id: 31 } });
  expect(screen.getByText('Không có dữ liệu')).toBeTruthy();
  expect(screen.queryByText('Bắt đầu')).toBeNull();

  serve(cafe);
  act(() => navigate('FINISH_PLAN_SCREEN'));
  act(goBack);
  await wait();
  expect(screen.queryByText('Không có dữ liệu')).toBeNull();
  expect(screen.getByText('Gọi món')).toBeTruthy();

  // A situation that has loaded stays on screen when a later load fails.
  serveFailure();
  act(() => navigate('FINISH_PLAN_SCREEN'));
  act(goBack);
  await wait();
  expect(screen.getByText('Gọi món')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Bắt đầu' })).toBeEnabled();
  screen.unmount();

  const item = { lesson_id: 5, lesson_details: [] };
  await open({ item, isFromLearnfeed: true, notNeedCallApi: true });
  expect(screen.getByText('Không có dữ liệu')).toBeTruthy();
});

const STEP_BACK = ['BOTTOM_TAB', 'COMMUNICATE_STUDY_SCREEN'];
const HOME = expect.objectContaining({ screen: 'HOME_STACK' });

it.each([
  [{ fromLearningPlan: true, isResetStack: true }, true, STEP_BACK, undefined],
  [{ isOnboardFlow: true }, true, ['BOTTOM_TAB'], HOME],
  [{ isResetStack: true, isOnboardFlow: true }, false, ['BOTTOM_TAB'], HOME],
  [{ isOnboardFlow: true }, false, ['BOTTOM_TAB'], undefined],
  [{}, false, STEP_BACK, undefined],
])(
  'when opened with %j (on the learning trail: %s), leads back to %j',
  (params, isOnTrail, routes, then) => {
    store.dispatch(updateStatusLearningTrail({ data: { is_learning_trail: isOnTrail } }));
    renderRoute(SCREEN_NAME.STUDY_SCREEN, () => null);
    act(() => navigate(OUTLINE, { item: {} }));
    act(() => leaveOutline(params));
    expect(stack()).toEqual(routes);
    expect(frontParams()).toEqual(then);
  },
);

it.each([
  [{}, false],
  // The study lesson continues, so the learner stays on the trail.
  [{ isSkipSummaryScreen: true, onNext: () => {} }, true],
])(
  'after a talk that was opened with %j, keeps the learner on the learning trail: %s',
  (params, isOnTrail) => {
    for (const end of [handleGoScore, handleFinish]) {
      store.dispatch(updateStatusLearningTrail({ data: { is_learning_trail: true } }));
      renderRoute(TALK, () => null);
      act(() => void end({ params, isActive: false }));
      expect(store.getState().gym.is_learning_trail).toBe(isOnTrail);
    }
  },
);

describe('the screen of sample sentences', () => {
  const onNext = () => {};
  const data = { topic_id: 31, data_screen: cafe, lessonData: ofLesson };
  const samples = {
    sentence_samples: [{ group_description: 'Chào hỏi', samples: [{ sentence_en: 'Hi!' }] }],
  };

  it('opens the talk with the plan and the way on that the outline has received', async () => {
    serve(cafe);
    const way = { isSkipSummaryScreen: true, onNext, fromLearningChoice: true };
    await open({ item: { id: 31 }, lessonId: 5, ...way });
    await press('Mẫu câu nên dùng');
    const handed = frontParams();
    screen.unmount();

    serve(samples);
    renderRoute(SCREEN_NAME.SENTENCE_PATTERN_SCREEN, SentencePatternScreen, handed);
    await wait();
    expect(screen.getByText('Hi!')).toBeTruthy();
    await press('Bắt đầu tình huống');
    expect(stack()).toEqual(['BOTTOM_TAB', TALK]);
    expect(frontParams()).toEqual({
      id: 31,
      data: cafe,
      lessonData: {},
      ...way,
    });
  });

  it("says why a locked talk can't begin, even if the sentences fail to load", async () => {
    serve(undefined, { status: 500 });
    renderRoute(SCREEN_NAME.SENTENCE_PATTERN_SCREEN, SentencePatternScreen, {
      data: { ...data, type: 'SYSTEM_DOWNTIME', popup: { popup_title: 'Bảo trì' } },
    });
    await wait();
    expect(screen.getByRole('button', { name: 'Thử lại' })).toBeTruthy();
    await press('Bắt đầu tình huống');
    expect(screen.getByText('Bảo trì')).toBeTruthy();
    expect(screen.getByText('Bạn vui lòng quay lại sau vài phút nha.')).toBeTruthy();
  });
});
