import { act, fireEvent, screen } from '@testing-library/react-native';

import { popupAddWordRef } from '#/components/overlay-refs';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { showError } from '#/components/toasts/toast-facade';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { updateStateLevel } from '#/features/course/learn-feed/store/actions';
import { study } from '#/features/study/study-lessons/feature';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { updateStatusLearningTrail } from '#/features/study/study-lessons/store/actions';
import { playSound } from '#/platform/playback/sound';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import type { LessonOutline, OutlineTaskDetail } from '../records';
import steps from '../steps';
import OutlineScreen from './OutlineScreen';

// Sends requests at once. Otherwise they would wait for the saves of earlier tests, which are still in
// progress.
jest.mock('#/store/saves/after-saves', () => ({ afterSaves: (send: unknown) => send }));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn() }));

const OUTLINE = 'COMMUNICATE_OUTLINE_SCREEN';
const STUDY = 'COMMUNICATE_STUDY_SCREEN';
const SITUATION = 'SITUATION_OUTLINE_FROM_LEARNFEED';

const hello = { sentence_en: 'Hello.', sentence_vi: 'Xin chào.', audio: 'hello.mp3' };
const talk = { is_mini_produce: true, access_disabled: false, mark_lesson_detail_id: 19 };

const lesson = (sentence: OutlineTaskDetail = hello, practice: OutlineTaskDetail = talk) =>
  ({
    lesson_id: 5,
    lesson_turn_play: 7,
    lesson_details: [
      {
        learn_type: 'BASIC',
        lesson_detail_id: 10,
        data: { tasks: [{ task_details: [sentence] }, { task_details: [practice] }] },
      },
      {
        learn_type: 'EXTEND',
        lesson_detail_id: 20,
        data: { tasks: [{ task_details: [{ sentence_en: 'Bye.', is_saved: false }, sentence] }] },
      },
    ],
  }) satisfies LessonOutline;

async function open(outline: LessonOutline = lesson(), params?: object) {
  serve(outline);
  renderRoute(OUTLINE, OutlineScreen, { lesson_id: 5, ...params });
  await wait(400);
}

async function openStep(step: Partial<StudyStepProps>, outline = lesson()) {
  serve(outline);
  renderRoute(STUDY, () => <steps.OUTLINE {...(step as StudyStepProps)} />);
  await wait(400);
}

const button = (name: string) => screen.getByRole('button', { name });
async function press(name: string) {
  fireEvent.press(button(name));
  await wait();
}
const bodies = (path: string) =>
  sent().flatMap(({ what, body }) => (what.endsWith(path) ? [body] : []));

const stopSound = jest.fn();

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, study]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  jest
    .mocked(transmit)
    .mockReset()
    .mockReturnValue(new Promise(() => {}));
  jest.mocked(playSound).mockReturnValue({ stop: stopSound });
  store.dispatch(logoutUser());
  GlobalVariable.deviceId = 'phone';
});
afterEach(() => jest.useRealTimers());

it.each([
  [undefined, 2, 'Học cơ bản', 10, { learn_type: 'BASIC', isCountScore: true }],
  ['EXTEND', 2, 'Học mở rộng', 20, { learn_type: 'EXTEND', isCountScore: false }],
  ['EXTEND', 1, 'Học cơ bản', 10, { learn_type: 'BASIC', isCountScore: true }],
])(
  'with init_tab_bar %s and %i parts, offers "%s" and starts that part only once',
  async (init_tab_bar, parts, text, id, way) => {
    const lesson_details = lesson().lesson_details.slice(0, parts);
    await open({ ...lesson(), lesson_details }, { init_tab_bar, fromLearningPlan: true });
    expect(screen.queryAllByRole('tab')).toHaveLength(parts === 1 ? 0 : 2);

    const footer = button(text);
    await act(async () => [footer, footer].forEach((each) => fireEvent.press(each)));
    expect(bodies('update_current_learn_lesson')).toMatchObject([{ lesson_id: 5 }]);
    expect(bodies('save_lesson_detail_complete')).toMatchObject([
      { lesson_id: 5, lesson_turn_play: 7, lesson_detail_id: id, device_id: 'phone' },
    ]);
    expect(stack()).toEqual(['BOTTOM_TAB', STUDY]);
    expect(frontParams()).toEqual({ lesson_id: 5, fromLearningPlan: true, ...way });
  },
);

it('falls silent when another screen covers it, and loads again on every return', async () => {
  await open();
  expect(screen.queryByText('Xin chào.')).toBeNull();
  await press('Hello.');
  expect(screen.getByText('Xin chào.')).toBeTruthy();
  expect(playSound).toHaveBeenCalledWith({ uri: 'hello.mp3' }, expect.anything());
  fireEvent.press(screen.getByRole('tab', { name: 'Mở rộng' }));
  expect(button('Học mở rộng')).toBeTruthy();

  expect(stopSound).not.toHaveBeenCalled();
  act(() => navigate('FINISH_PLAN_SCREEN'));
  expect(stopSound).toHaveBeenCalled();

  serve(lesson({ ...hello, is_done: true }));
  act(goBack);
  await wait(400);
  expect(button('Học cơ bản')).toBeTruthy();
  expect(screen.getByLabelText('Đã học')).toBeTruthy();
});

it('keeps the tab that the learner has selected while the outline was loading again', async () => {
  await open();
  act(() => navigate('FINISH_PLAN_SCREEN'));
  serve(lesson());
  act(goBack);
  fireEvent.press(screen.getByRole('tab', { name: 'Mở rộng' }));
  await wait(400);
  expect(button('Học mở rộng')).toBeTruthy();
});

it('shows the meaning of a sentence without audio, and no error', async () => {
  await open(lesson({ ...hello, audio: undefined }));
  await press('Hello.');
  expect(screen.getByText('Xin chào.')).toBeTruthy();
  expect(showError).not.toHaveBeenCalled();
});

it('shows an error if it can’t be loaded, and lets the learner try again', async () => {
  serveFailure();
  renderRoute(OUTLINE, OutlineScreen, { lesson_id: 5 });
  await wait();
  expect(showError).toHaveBeenCalledWith({ title: expect.stringMatching(/^Đã có chút vấn đề/) });
  expect(screen.queryByText('Học cơ bản')).toBeNull();
  serve(lesson());
  await press('Thử lại');
  expect(button('Học cơ bản')).toBeTruthy();
});

it('ends the learning trail when the learner leaves', async () => {
  store.dispatch(updateStatusLearningTrail({ data: { is_learning_trail: true } }));
  await open();
  await press('Quay lại');
  expect(stack()).toEqual(['BOTTOM_TAB']);
  expect(store.getState().gym.is_learning_trail).toBe(false);
});

describe('saving a sentence', () => {
  const onShow = jest.fn();
  popupAddWordRef({ onShow, onReload: jest.fn() });
  const saved = () =>
    screen
      .getAllByLabelText('Lưu câu', { includeHiddenElements: true })
      .map(({ props }) => props.accessibilityState.selected);

  it.each([
    [false, 'ADD_SENTENCE', [], [true, false, true]],
    [true, 'REMOVE_SENTENCE', { is_sentence_remained: false }, [false, false, false]],
    [true, 'REMOVE_SENTENCE', { is_sentence_remained: true }, [true, false, true]],
  ])(
    'with is_saved %s, opens the sheet for %s, and after the reply %j marks the sentences as saved: %j',
    async (is_saved, action, reply, then) => {
      await open(lesson({ ...hello, is_saved }));
      await press('Lưu câu');
      const asked = ['Hello.', action, 'Xin chào.', 'hello.mp3', 'COMMUNICATE_OUTLINE'];
      expect(onShow.mock.calls[0].slice(0, asked.length)).toEqual(asked);
      act(() => onShow.mock.calls[0][5](reply));
      expect(saved()).toEqual(then);
    },
  );

  it('keeps a saved sentence marked if the outline loads again before the sheet reports the save', async () => {
    await open(lesson({ ...hello, is_saved: false }));
    await press('Lưu câu');
    act(() => navigate('FINISH_PLAN_SCREEN'));
    serve(lesson({ ...hello, is_saved: true }));
    act(goBack);
    await wait(400);
    act(() => onShow.mock.calls[0][5]([]));
    expect(saved()).toEqual([true, false, true]);
  });

  it('is only offered if the server says whether the sentence is saved', async () => {
    await open();
    expect(screen.queryByLabelText('Lưu câu')).toBeNull();
  });
});

describe('a practice talk', () => {
  const end = (way: string) => act(() => (frontParams() as Record<string, () => void>)[way]!());

  it.each([
    [undefined, false],
    [true, false],
    [false, true],
  ])(
    'can’t be started with access_disabled %s and haveMissionHidden %s',
    async (access_disabled, isHidden) => {
      store.dispatch(updateStateLevel({ haveMissionHidden: isHidden }));
      await open(lesson(hello, { ...talk, sentence_en: 'Talk', access_disabled }));
      expect(screen.getByText('Talk')).toBeTruthy();
      expect(screen.queryByText('Luyện tập')).toBeNull();
    },
  );

  it.each([
    [{}, ['BOTTOM_TAB', 'COMMUNICATE_SUMMARY_SCREEN']],
    [{ fromLearningPlan: true }, ['BOTTOM_TAB', 'FINISH_PLAN_SCREEN']],
    [{ fromLearningPlan: true, level_mission_user_id: 3 }, ['BOTTOM_TAB']],
  ])(
    'opens as a free talk from a step with the props %j, and then leads to %j',
    async (step, routes) => {
      await openStep({ lesson_id: 5, ...step });
      await press('Luyện tập');
      expect(stack()).toEqual(['BOTTOM_TAB', 'COMMUNICATE_FREE_TALK_SCREEN']);
      expect(frontParams()).toMatchObject({ lesson_id: 5, lesson_detail_id: 19, turnPlay: 7 });
      end('toNextModule');
      expect(stack()).toEqual(routes);
    },
  );

  it('opens above the outline with its situation if it is a talk with the tutor', async () => {
    const quibo_topic = { title: 'At the café' };
    await open(lesson(hello, { ...talk, lesson_detail_type: 'GPT_PRODUCE', quibo_topic }));
    await press('Luyện tập');
    expect(stack()).toEqual(['BOTTOM_TAB', OUTLINE, SITUATION]);
    expect(frontParams()).toMatchObject({
      item: { lesson_details: [{ data: { title: 'At the café', lesson_detail_id: 19 } }] },
      notNeedCallApi: true,
    });
    end('onNext');
    expect(stack()).toEqual(['BOTTOM_TAB', 'COMMUNICATE_SUMMARY_SCREEN']);
    expect(frontParams()).toEqual({ lesson_id: 5 });
  });
});

it.each([
  [true, 1, undefined],
  [false, 0, expect.objectContaining({ lesson_id: 5, learn_type: 'BASIC' })],
])(
  'as a step, loads by the lesson’s id, and calls onNext only in the onboarding (isOnboardFlow: %s)',
  async (isOnboardFlow, moves, params) => {
    const onNext = jest.fn();
    await openStep({ lesson_id: 5, isOnboardFlow, onNext });
    expect(sent()[0]?.query.lesson_id).toBe('5');
    await press('Học cơ bản');
    expect(onNext).toHaveBeenCalledTimes(moves);
    expect(frontParams()).toEqual(params);
  },
);
