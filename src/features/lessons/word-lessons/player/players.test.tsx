import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { pressBack } from '#/components/testing/fake-back-button';
import { pass } from '#/components/testing/render-in-host';
import { showError, showSuccess } from '#/components/toasts/toast-facade';
import { removeWindow, showWindow } from '#/components/windows/window-stack';
import type { LessonLearn } from '#/constants/word-lesson-codes';
import type { GlobalReportProps } from '#/features/feedback/reports-and-surveys/GlobalReport';
import type { ModalServeyProps } from '#/features/feedback/reports-and-surveys/ModalServey';
import {
  LESSON,
  line,
  paramsInFront,
  press,
  renderLesson,
  stack,
} from '#/features/lessons/lesson-base/render-lesson';
import { updateLearnAction } from '#/features/lessons/lesson-base/requests';
import { pauseAudio } from '#/media/global-audio';
import { recorder } from '#/media/microphone/recorder';
import { screenShot } from '#/platform/sharing/screen-shot';
import * as navigation from '#/services/navigation';
import { actionRenderLearnfeed } from '#/store/flags';

import * as requests from '../requests';
import type { LearnWordParams } from '../route-params';
import LearnPhraseScreen from '../screens/LearnPhraseScreen';
import LearnPracticeScreen from '../screens/LearnPracticeScreen';
import LearnWordScreen from '../screens/LearnWordScreen';
import type { TabSkipWordProps } from '../steps/skip/TabSkipWord';
import type { ExerciseStep } from './ExerciseStep';

const mockSheet = { collapse: jest.fn() };
const mockSurvey = { collapse: jest.fn() };
const mockMounted = jest.fn();

/** Makes a mock component. Tests read its props from its view, and its ref gets `handle`. */
function mockPart(testID: string, handle?: object) {
  const { use, useEffect, useImperativeHandle } = jest.requireActual('react');
  const { StandsStill } = jest.requireActual('#/hooks/timers');
  const { View } = jest.requireActual('react-native');
  return function Part({ ref, ...given }: { ref?: unknown; exercise?: { data?: object } }) {
    useImperativeHandle(ref, () => handle);
    useEffect(() => void mockMounted(testID), []);
    if (given.exercise?.data === null) throw new Error('A broken step');
    return <View testID={testID} given={given} isStill={use(StandsStill)} />;
  };
}

jest.mock('./ExerciseStep', () => ({ ExerciseStep: mockPart('step') }));
jest.mock('../steps/skip/TabSkipWord', () => ({ TabSkipWord: mockPart('offer') }));
jest.mock('#/features/feedback/reports-and-surveys/GlobalReport', () => ({
  GlobalReport: mockPart('report', {
    collapse: () => mockSheet.collapse(),
  }),
}));
jest.mock('#/features/feedback/reports-and-surveys/ModalServey', () => ({
  ModalServey: mockPart('survey', { collapse: () => mockSurvey.collapse() }),
}));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/media/global-audio');
jest.mock('#/media/microphone/recorder');
jest.mock('#/platform/sharing/screen-shot');
jest.mock('#/services/problems');
jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual('#/components/testing/fake-back-button'),
);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

/**
 * The props of a mocked component. If there are two steps, the first is shown, and the second is only
 * rendered ahead.
 */
const given = (id: string) =>
  screen.queryAllByTestId(id, { includeHiddenElements: true })[0]?.props.given;
const isStill = () =>
  screen.queryAllByTestId('step', { includeHiddenElements: true })[0]?.props.isStill;
const step = (): ComponentProps<typeof ExerciseStep> => given('step');
const offer = (): TabSkipWordProps => given('offer');
const survey = (): Required<ModalServeyProps> => given('survey');
const report = (): GlobalReportProps => given('report');
const shown = () => step()?.exercise.data?.word;
const next = () => act(() => step().onNext());
const stepsMounted = () => mockMounted.mock.calls.filter(([id]) => id === 'step').length;

/** An exercise of the word player, with a form for each type. Tests recognise it by its word. */
const forms = (word: string, ...types: LessonLearn[]) =>
  types.map((type) => ({ type, data: { word } }));
const CODE = forms('code', 'LEARN_SENTENCE_CODE_SWITCHING_WORD');
const ARRANGE = forms('arrange', 'LEARN_LISTEN_ARRANGE_WORD');
const SPEAK = forms('speak', 'LEARN_SPEAKING_WORD', 'LEARN_SPEAKING_WORD_TYPE_MODE');
const DRAG = forms('drag', 'LEARN_DRAG_DROP_WORD');
const PICTURE = forms('picture', 'LEARN_GUESSING_IMAGE_WORD');
const PRACTICE = forms('practice', 'PRACTICE_WORD');
const SAY_AGAIN = forms('again', 'PRACTICE_WORD_LEVEL_3');
const VIDEO = forms('video', 'LEARN_LISTEN_VIDEO_WORD');

const FINISHED = ['BOTTOM_TAB', 'FINISH_LEARNING_SCREEN'];
const TRY_AGAIN = { title: 'Đã có lỗi xảy ra bạn vui lòng thử lại nhé!' };

interface Setting {
  params?: LearnWordParams;
  slices?: object;
  mode?: object;
}

function openWords(data_detail: unknown, { params, slices, mode }: Setting = {}) {
  const lesson = renderLesson(LearnWordScreen, { level_id: 3, type: 'hoc_tu', ...params }, slices);
  lesson.answer(requests.requestDataLearnWord, { data_detail, turn_play: 7, ...mode });
  return lesson;
}

describe('a word lesson', () => {
  it('plays its exercises in teaching order, not as sent, and passes its longest streak to the result screen', () => {
    const second = forms('second', 'LEARN_LISTEN_ARRANGE_WORD');
    const { sent } = openWords([[SPEAK, ARRANGE, second, CODE, PRACTICE, VIDEO], []]);
    expect(sent(requests.requestDataLearnWord)).toMatchObject([
      { data: { level_id: 3, type_learn: 'WORD', api_version: 'v3' } },
    ]);

    const run = step().totalCorrect!;
    const seen = [1, 2, 3, 0, 1].map((count) => {
      const place = `${shown()} ${line()}`;
      run.current = count;
      next();
      return place;
    });
    expect(seen).toEqual(['code 1/5', 'arrange 2/5', 'speak 3/5', 'practice 4/5', 'video 5/5']);
    expect(stack()).toEqual(FINISHED);
    expect(paramsInFront()).toEqual({
      turnPlay: 7,
      type_learn: 'WORD',
      isRelearn: false,
      maxComboCorrect: 3,
      levelId: 3,
    });
    expect(step()).toBeUndefined();
    expect(stepsMounted()).toBe(5);
  });

  it("moves on once for each step, and cancels the step's recording", () => {
    openWords([[CODE, ARRANGE, SPEAK]]);
    const { onNext } = step();
    act(() => [onNext, onNext].forEach((end) => end()));
    act(onNext);
    expect(shown()).toBe('arrange');
    expect(recorder.cancel).toHaveBeenCalledTimes(1);
  });

  it('waits while a window is open, and moves on when it has closed', () => {
    openWords([[CODE, ARRANGE]]);
    act(() => showWindow('sheet', { isVisible: true, children: null }));
    next();
    expect(shown()).toBe('code');
    act(() => removeWindow('sheet'));
    expect(shown()).toBe('arrange');
  });

  it("shows its last exercise again if the result screen can't be opened", () => {
    openWords([[CODE]]);
    jest.spyOn(navigation.navigationRef, 'dispatch').mockImplementationOnce(() => {
      throw new Error('No way');
    });
    next();
    expect(showError).toHaveBeenCalledWith(TRY_AGAIN);
    expect([shown(), stepsMounted()]).toEqual(['code', 2]);
    next();
    expect(stack()).toEqual(FINISHED);
  });

  it('passes level 1 to the result screen if it was opened without a level', () => {
    openWords([[CODE]], { params: { level_id: undefined } });
    next();
    expect(paramsInFront()).toMatchObject({ levelId: 1 });
  });

  it('replaces the result screen with praise for the first words learned if `isSkipFinish` is set', () => {
    openWords([[CODE]], { params: { isSkipFinish: true, data: { title: 'Chào' } } });
    next();
    expect(stack()?.at(-1)).toBe('CREATE_STAGE_ABTESTING_SCREEN');
    expect(paramsInFront()).toEqual({ title: 'Chào', word: 'code' });
  });

  it('is replaced if a push notification opens the same player with another level', () => {
    const { sent, answer } = openWords([[CODE]]);
    act(() => navigation.navigationRef.navigate(LESSON, { level_id: 9 }, { pop: true }));
    expect(sent(requests.requestDataLearnWord).at(-1)?.data).toMatchObject({ level_id: 9 });
    answer(requests.requestDataLearnWord, { data_detail: [[SPEAK]] });
    expect([shown(), stack()]).toEqual(['speak', ['BOTTOM_TAB', LESSON]]);
  });

  it.each([
    ['no exercises', [[], [forms('left out', 'LEARN_TRANSLATE_WORD')]]],
    ['a word that is not a list', [{}]],
  ])('offers to load the lesson again if the reply contains %s', (_, words) => {
    const { answer } = openWords(words);
    press('Thử lại');
    screen.getByLabelText('Đang tải');
    answer(requests.requestDataLearnWord, { data_detail: [[CODE, SPEAK]] });
    expect([shown(), line()]).toEqual(['code', '1/2']);
  });

  it("lets the learner skip a step that can't be rendered", () => {
    jest.spyOn(console, 'error').mockImplementationOnce(() => {});
    openWords([[[{ type: 'PRACTICE_WORD', data: null }], SAY_AGAIN]]);
    screen.getByText(/Câu này đang bị lỗi/);
    press('Bỏ qua');
    expect([shown(), line()]).toEqual(['again', '2/2']);
    press('Dừng học');
    press('Tạm dừng');
    expect(stack()).toEqual(['BOTTOM_TAB']);
  });
});

describe('the answer mode', () => {
  const pill = () => screen.queryByRole('switch', { name: 'Chế độ bấm' });

  it('changes without remounting the step, and applies to the exercises that follow', () => {
    const { sent } = openWords([[SPEAK], [ARRANGE, SPEAK]]);
    fireEvent.press(pill()!);
    expect(sent(requests.updatePracticeTyping)).toHaveLength(1);
    expect([step().exercise.type, stepsMounted()]).toEqual(['LEARN_SPEAKING_WORD_TYPE_MODE', 1]);
    next();
    expect([shown(), pill()]).toEqual(['arrange', null]);
    next();
    expect(step().exercise.type).toBe('LEARN_SPEAKING_WORD_TYPE_MODE');
  });

  it("is the one that the learner used last, and can't be changed in exercises that lack the other form", () => {
    const newer = { type: 'LEARN_BY_HEART_WORD', data: {} };
    openWords(
      [
        [
          [...ARRANGE, {}],
          [SPEAK[0], newer],
        ],
        [SPEAK],
      ],
      {
        mode: { current_learn_mode: 'TYPING', mode_index: 1 },
      },
    );
    for (const word of ['arrange', 'speak']) {
      expect([shown(), pill()]).toEqual([word, null]);
      next();
    }
    expect(pill()).toBeChecked();
  });

  it('is speaking in a review, because the reply to its request names no mode', () => {
    const { answer } = renderLesson(LearnWordScreen, { isPractice: true });
    answer(requests.requestPracticeLevel, { data_detail: [[SPEAK]] });
    expect(pill()).not.toBeChecked();
  });
});

describe('the offer to skip a word', () => {
  it.each([
    [
      'continues with the next exercise when it is declined',
      [[SPEAK, DRAG, PICTURE, PRACTICE]],
      false,
      'drag 2/4',
    ],
    [
      "skips the word's second pass when it is accepted in the first",
      [[SPEAK, DRAG, PICTURE, PRACTICE]],
      true,
      'practice 4/4',
    ],
    [
      'leads to the next word when it is accepted in a practice exercise',
      [
        [SAY_AGAIN, PRACTICE, PRACTICE],
        [CODE, SPEAK],
      ],
      true,
      'code 4/5',
    ],
    [
      "ends the lesson when it is accepted with only the word's second pass left",
      [[SPEAK, DRAG, PICTURE]],
      true,
      undefined,
    ],
    [
      'ends the lesson when it is accepted in the last practice exercises',
      [[SAY_AGAIN, PRACTICE]],
      true,
      undefined,
    ],
  ])('%s', (_, words, isJump, place) => {
    openWords(words);
    act(() => step().handleShowSkip?.({ word: 'known' }));
    expect([offer().data, step(), screen.queryByRole('switch')]).toEqual([
      { word: 'known' },
      undefined,
      null,
    ]);
    act(() => offer().handleNextStep(false, true, isJump));
    if (place) expect(`${shown()} ${line()}`).toBe(place);
    else expect(stack()).toEqual(FINISHED);
  });

  it('counts right answers from 0 again in the second pass of a word, but not at the next word', () => {
    openWords([[SPEAK], [SPEAK, DRAG]]);
    const count = step().numberCorrect!;
    count.current = 2;
    next();
    expect(count.current).toBe(2);
    next();
    expect(count.current).toBe(0);
  });
});

describe('stopping a lesson', () => {
  it('delays the next step until the learner chooses to stay', () => {
    openWords([[CODE, SPEAK]]);
    press('Dừng học');
    next();
    expect(shown()).toBe('code');
    press('Học tiếp');
    expect(shown()).toBe('speak');
  });

  it.each([
    ['A', ['BOTTOM_TAB']],
    ['B', ['BOTTOM_TAB', 'HOME_WORD_SCREEN']],
  ])(
    'stops the sound, and leads to the home screen for group %s of the vocabulary experiment',
    (abTestingTuVung, routes) => {
      const { sent } = openWords([[CODE]], { slices: { ab: { abTestingTuVung } } });
      const { onNext } = step();
      press('Dừng học');
      act(onNext);
      press('Tạm dừng');
      act(onNext);
      expect(stack()).toEqual(routes);
      expect(pauseAudio).toHaveBeenCalled();
      expect(sent(actionRenderLearnfeed)).toEqual([{ data: { isRenderLearnFeed: true } }]);
    },
  );

  const asking = { setting: { isShowReportFirstLearn: true }, ab: { abTestingTuVung: 'B' } };
  it.each([
    [{ level_view_id: 'LEVEL 1' }, 1],
    [{ data: { level_view_id: 'LEVEL 1' } }, 1],
    [{ level_view_id: 'LEVEL 1', isRelearn: true }, 0],
    [{ level_view_id: 'LEVEL 2' }, 0],
  ])('with %j asks for the reason %i times', (params, times) => {
    openWords([[CODE]], { params, slices: asking });
    press('Dừng học');
    press('Tạm dừng');
    expect(mockSurvey.collapse).toHaveBeenCalledTimes(times);
  });

  it.each([
    ['onStay', FINISHED],
    ['handleCloseModal', ['BOTTOM_TAB']],
  ] as const)('holds back the end of the lesson until the survey calls %s', (outcome, routes) => {
    openWords([[CODE]], { params: { level_view_id: 'LEVEL 1' }, slices: asking });
    press('Dừng học');
    press('Tạm dừng');
    next();
    expect(stack()?.at(-1)).toBe(LESSON);
    act(() => survey()[outcome]());
    expect(stack()).toEqual(routes);
  });

  it('keeps the step at rest until the learner chooses to stay', () => {
    openWords([[CODE]], { params: { level_view_id: 'LEVEL 1' }, slices: asking });
    press('Dừng học');
    expect([isStill(), jest.mocked(pauseAudio).mock.calls.length]).toEqual([true, 1]);
    press('Tạm dừng');
    expect(isStill()).toBe(true);
    act(survey().onStay);
    expect(isStill()).toBe(false);
  });

  it("isn't possible with the Back button, which still closes a screen above the lesson", () => {
    openWords([[CODE, SPEAK]]);
    pressBack();
    expect(stack()?.at(-1)).toBe(LESSON);
    act(() => navigation.navigationRef.navigate('REGISTER_SCREEN'));
    next();
    expect(shown()).toBe('code');
    pressBack();
    expect(shown()).toBe('speak');
  });
});

describe('a review', () => {
  const slices = { user: { access_token: 'token' }, ab: { abTestingTuVung: 'B' } };
  const due = (word: string) => ({
    type: 'PRACTICE_WORD_LEVEL_3',
    data: { word, word_id: word, is_show_skip_button: true },
  });
  const skip = () => screen.queryByRole('button', { name: 'Bỏ qua từ' });

  /**
   * Opens a review of two words with two exercises each. In the first exercise, the learner speaks, presses
   * the button to skip the word, and answers the question that follows with `reply`.
   */
  function openReview(reply = 'Có, bỏ qua từ này') {
    const lesson = renderLesson(LearnPracticeScreen, {}, slices);
    const words = ['1', '2'].map((word) => [[due(`${word}a`)], [due(`${word}b`)]]);
    lesson.answer(requests.requestPracticeLevel, { data_detail: words, turn_play: 7 });
    expect(skip()).toBeNull();
    act(() => step().finishTurn?.());
    press('Bỏ qua từ');
    press(reply);
    return lesson;
  }

  it('skips an exercise whose word has been marked as known', () => {
    const { sent, answer } = openReview();
    expect(shown()).toBe('1a');
    expect(sent(updateLearnAction)).toMatchObject([
      { data: { word_id: '1a', practice_status: 'MEMORIZED', learn_type: 'WORD' } },
    ]);
    answer(updateLearnAction, undefined);
    expect([shown(), line(), skip()]).toEqual(['1b', '2/4', null]);
    expect(showSuccess).toHaveBeenCalledWith({ title: 'Từ vựng đã được đánh dấu là Đã thuộc.' });
    expect(sent(requests.saveResultPracticeWord)).toMatchObject([
      { data: { word_id: '1a', turn_play: 7, is_correct_answer: true } },
    ]);
  });

  it('continues with the next word if marking a word as known fails', () => {
    const { sent, fail } = openReview();
    fail(updateLearnAction);
    expect([shown(), line()]).toEqual(['2a', '3/4']);
    expect(sent(requests.saveResultPracticeWord)).toEqual([]);
  });

  it.each(['answer', 'fail'] as const)(
    'ignores the reply to marking a word as known if the exercise has ended meanwhile: %s',
    (outcome) => {
      const lesson = openReview();
      next();
      lesson[outcome](updateLearnAction, undefined);
      expect(shown()).toBe('1b');
      expect(lesson.sent(requests.saveResultPracticeWord)).toEqual([]);
    },
  );

  it('continues without marking the word if the learner declines, and ends with the result of a review', () => {
    const { sent } = openReview('Không, học tiếp từ này');
    expect(sent(updateLearnAction)).toEqual([]);
    [1, 2, 3, 4].forEach(next);
    expect(paramsInFront()).toEqual({
      turnPlay: 7,
      type_learn: 'WORD',
      isPractice: true,
      isRelearn: false,
      maxComboCorrect: 0,
    });
  });

  it('can be stopped like a word lesson', () => {
    renderLesson(LearnPracticeScreen, {}, slices);
    press('Dừng học');
    press('Tạm dừng');
    expect(stack()).toEqual(['BOTTOM_TAB', 'HOME_WORD_SCREEN']);
  });
});

describe('a problem report', () => {
  const slices = { user: { access_token: 'token' } };

  it('is not offered to a guest', () => {
    openWords([[CODE]]);
    expect(screen.queryByRole('button', { name: 'Báo lỗi' })).toBeNull();
  });

  it('contains a screenshot and the exercise', async () => {
    jest.mocked(screenShot).mockResolvedValue({ uri: 'shot.jpg' });
    const phrase = forms('phrase', 'PRACTICE_PHRASE_LEVEL_2');
    openWords([[phrase, PRACTICE]], { params: { type: undefined }, slices });
    press('Báo lỗi');
    // The step is at rest, so that the screenshot shows what the report will be about.
    expect(isStill()).toBe(true);
    await act(async () => {});
    expect(mockSheet.collapse).toHaveBeenCalledTimes(1);
    expect(report()).toMatchObject({
      imageUri: 'shot.jpg',
      feature: 'learn_feed_hoc_cum',
      screenName: 'PRACTICE_PHRASE_LEVEL_2',
      customAddonText: { data: phrase[0] },
    });
  });

  it('does not open if the screenshot fails', async () => {
    jest.mocked(screenShot).mockResolvedValue({ error: 'No room' });
    openWords([[CODE]], { slices });
    press('Báo lỗi');
    await act(async () => {});
    expect(showError).toHaveBeenCalledWith(TRY_AGAIN);
    expect(mockSheet.collapse).not.toHaveBeenCalled();
    expect(screen.queryByLabelText('Đang tải')).toBeNull();
  });
});

describe('a phrase lesson', () => {
  const told = (word: string) => [
    { type: 'LEARN_SENTENCE_CODE_SWITCHING_PHRASE', data: { word }, fun_content: ['Thú vị'] },
  ];

  it.each([
    ['continues', ['1', '2', '3', '4'], '4/4', '4', ['BOTTOM_TAB', LESSON]],
    ['finishes', ['1', '2', '3'], '3/3', undefined, FINISHED],
  ])('%s after the fun fact, during which no step is mounted', (_, words, place, then, routes) => {
    const { sent, answer } = renderLesson(LearnPhraseScreen, { type: 'hoc_cum' });
    expect(sent(requests.requestDataLearning)[0]?.data).toEqual({
      level_id: 1,
      type_learn: 'PHRASE',
      release_version: expect.any(String),
    });
    answer(requests.requestDataLearning, { data_detail: words.map(told) });
    [1, 2, 3].forEach(next);
    pass(1000);
    screen.getByText('Bạn có biết?');
    screen.getByText('Thú vị');
    expect([step(), line()]).toEqual([undefined, place]);
    press('Tiếp tục');
    expect([shown(), stack()]).toEqual([then, routes]);
  });
});
