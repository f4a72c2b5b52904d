import { act, fireEvent, screen } from '@testing-library/react-native';
import { createElement, type ComponentProps, type ComponentType } from 'react';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { playAudio } from '#/media/global-audio';
import { micPermissionReducer } from '#/media/microphone/slice';
import type { MicSpeakWithStatusToast } from '#/media/record-buttons/mic-set';
import { MediaPlayer } from '#/platform/playback/media-player';
import { playSound } from '#/platform/playback/sound';

import type { StageTestQuestionProps } from '../question';
import type { StageTestAnswer } from '../requests';
import { otherQuestions } from './questions';

let mockMic: ComponentProps<typeof MicSpeakWithStatusToast>;
jest.mock('#/media/record-buttons/mic-set', () => ({
  MicSpeakWithStatusToast(props: typeof mockMic) {
    mockMic = props;
    return null;
  },
}));
jest.mock('#/media/microphone/ask-ahead', () => ({ useMicrophoneAhead() {} }));
jest.mock('#/platform/playback/media-player');
jest.mock('#/platform/playback/sound');
jest.mock('#/media/global-audio');
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
// Shuffling only reverses the list, so that the tests know where everything is.
jest.mock('#/utils/lists', () => ({ shuffle: (list: unknown[]) => list.reverse() }));
// Jest has no layout, so every word is 60 wide here and all are in one row.
jest.mock('#/components/word-bank/measure-row', () => ({
  measureRow: () => ({
    containerWidth: 300,
    boxes: Array.from({ length: 4 }, (_, index) => ({ x: 60 * index, y: 0, width: 60 })),
  }),
}));

type Code = keyof typeof otherQuestions;
type Step = StageTestQuestionProps<{ question_id: number; content_status?: string }>;

const saveData = jest.fn<Promise<boolean>, [StageTestAnswer]>();
const ways = { onNextQuestion: jest.fn(), onBackQuestion: jest.fn() };

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  saveData.mockResolvedValue(true);
});
afterEach(() => jest.useRealTimers());

/** Returns a copy of a value, as the server would send it back. */
const kept = <Value,>(value: Value) => JSON.parse(JSON.stringify(value)) as Value;

function show(code: Code, fields: object, isShowResult = false) {
  const Question = otherQuestions[code] as unknown as ComponentType<Step>;
  const data = { question_id: 5, subtype: code, ...fields };
  const view = renderInHost(
    createElement(Question, {
      ...ways,
      data,
      isShowResult,
      saveData: saveData as unknown as Step['saveData'],
    }),
    { micPermission: micPermissionReducer },
  );
  pass(17);
  return view;
}

const press = (...names: (string | RegExp)[]) =>
  names.forEach((name) => {
    fireEvent.press(screen.getAllByRole('button', { name })[0]!);
    pass(17);
  });
const place = (...words: string[]) =>
  words.forEach((word) => {
    fireEvent(screen.getByRole('button', { name: new RegExp(`^${word}`) }), 'accessibilityAction');
    pass(17);
  });
const next = () => screen.getByRole('button', { name: 'Câu tiếp theo' });

/** The labels with which screen readers say what is right and what is wrong. */
const verdicts = () =>
  screen
    .queryAllByLabelText(/: (đúng|sai)$/)
    .map(({ props }) => props.accessibilityLabel as string);

const scored = (total_score: number) => ({
  total_score,
  audio_url: `${total_score}.wav`,
  result: [{ score: total_score, letters: [{ letter: 'tea', score: total_score, phones: [] }] }],
});

interface Case {
  question: object;
  answer: () => void;
  /** Fields that the question's saved record must contain. */
  saved: object;
  isRight: boolean;
  score?: number;
  /**
   * Reads what the learner sees when they look back. `replays` are the results expected at first, and a few
   * seconds later.
   */
  replay: () => unknown;
  replays: [unknown, unknown];
}

/** Returns a function that finds out which of the texts are on the screen. */
const seen =
  (...texts: string[]) =>
  () =>
    texts.filter((text) => screen.queryByText(text));

/** The labels of a right sentence in the word bank. They are in the order of the bank. */
const SENTENCE = [
  'you, từ thứ 3 trong câu: đúng',
  'are, từ thứ 2 trong câu: đúng',
  'How, từ thứ 1 trong câu: đúng',
];

const cases: Record<Code, Case> = {
  speaking_normal: {
    question: { word: 'tea', audio: 'tea.mp3' },
    answer: () => act(() => mockMic.onRecordingComplete?.(scored(0.4))),
    saved: {
      selected: { score: 40, countRecord: 1, myAudio: '0.4.wav', dataRecord: scored(0.4).result },
    },
    isRight: false,
    score: 0.4,
    replay: () => [...seen('40', 'tea')(), mockMic.isLocked],
    replays: [
      ['40', 'tea', true],
      ['40', 'tea', true],
    ],
  },
  vocabulary_arrange_letter: {
    question: { question: 'I drink ___.', answers: ['t', ' e', 'a'], true_answer: 'tea' },
    answer: () => press('a', 'Xoá', 't', 'a', 'e'),
    saved: { answers: ['a', ' e', 't'], selected: 'tae' },
    isRight: false,
    replay: seen('tae', 'tea'),
    replays: [['tae'], ['tea']],
  },
  vocabulary_arrange_word: {
    question: { answers: ['How', 'are', 'you'], true_answer: 'how are\u00a0 you ' },
    answer: () => place('How', 'are', 'you'),
    saved: {
      answers: ['How', 'are', 'you'],
      selected: {
        arrAnswer: ['you', 'are', 'How', 'remove'],
        answeredWords: [
          { word: 'How', order: 0, id: 2 },
          { word: 'are', order: 1, id: 1 },
          { word: 'you', order: 2, id: 0 },
        ],
      },
    },
    isRight: true,
    replay: verdicts,
    replays: [SENTENCE, SENTENCE],
  },
  make_sentence_arrange_word: {
    question: { answers: ['How', 'are', 'you'], true_answer: 'How are you' },
    answer: () => place('are', 'How', 'you'),
    saved: {},
    isRight: false,
    replay: verdicts,
    replays: [
      [
        'you, từ thứ 3 trong câu: đúng',
        'are, từ thứ 1 trong câu: sai',
        'How, từ thứ 2 trong câu: sai',
      ],
      SENTENCE,
    ],
  },
  listening_3: {
    question: { audio: 'day.mp3', answers: ['wake up', 'get up', 'go out'] },
    answer: () =>
      fireEvent(screen.getByText('go out'), 'accessibilityAction', {
        nativeEvent: { actionName: 'down' },
      }),
    saved: {
      answers: [
        { value: 'get up', order: 2 },
        { value: 'go out', order: 3 },
        { value: 'wake up', order: 1 },
      ],
    },
    isRight: false,
    replay: verdicts,
    replays: [
      ['get up: sai', 'go out: sai', 'wake up: sai'],
      ['wake up: đúng', 'get up: đúng', 'go out: đúng'],
    ],
  },
  listening_4: {
    question: { question: 'In _ park by _ lake.', answers: ['the', 'the', 'a'], audio: 'a.mp3' },
    // Two chips have the same word, and each can be used once.
    answer: () => screen.getAllByText('the').forEach((chip) => fireEvent.press(chip)),
    saved: {
      answers: ['a', 'the', 'the'],
      selected: {
        history_replace: ['the', 'the'],
        right_answer: ['the', 'the'],
        list_answer: ['a', 'the', 'the'],
      },
    },
    isRight: true,
    replay: verdicts,
    replays: [
      ['the: đúng', 'the: đúng'],
      ['the: đúng', 'the: đúng'],
    ],
  },
};

it.each(Object.entries(cases) as [Code, Case][])(
  'saves the answer to %s without showing a verdict, which appears only when the learner looks back',
  (code, { question, answer, ...right }) => {
    const fresh = kept(question);
    const view = show(code, question);
    pass(1000);
    answer();
    expect(verdicts()).toEqual([]);
    expect(playSound).not.toHaveBeenCalled();
    expect(playAudio).not.toHaveBeenCalled();
    fireEvent.press(next());
    expect(ways.onNextQuestion).toHaveBeenCalledTimes(1);
    const { data, ...saved } = saveData.mock.lastCall![0];
    expect(saved).toEqual({ question_id: 5, score: right.score ?? Number(right.isRight) });
    expect(data).toMatchObject({
      ...fresh,
      ...right.saved,
      subtype: code,
      content_status: right.isRight ? 'Đúng' : 'Sai',
    });
    expect(question).toEqual(fresh);
    view.unmount();

    show(code, kept(data), true);
    pass(1000);
    expect(right.replay()).toEqual(right.replays[0]);
    pass(2000);
    pass(17);
    expect(right.replay()).toEqual(right.replays[1]);
  },
);

const RIGHT: Record<Code, unknown> = {
  speaking_normal: ['tea', true],
  vocabulary_arrange_letter: ['tea'],
  vocabulary_arrange_word: SENTENCE.toReversed(),
  make_sentence_arrange_word: SENTENCE.toReversed(),
  listening_3: ['wake up: đúng', 'get up: đúng', 'go out: đúng'],
  listening_4: ['the: đúng', 'the: đúng'],
};

it.each(Object.entries(cases) as [Code, Case][])(
  'shows the right answer to %s when the learner looks back but no answer was saved',
  (code, { question, replay }) => {
    show(code, question, true);
    pass(1000);
    expect(replay()).toEqual(RIGHT[code]);
  },
);

it('saves the signs of the pieces as they came, but not the spaces that the word lacks', () => {
  const question = { question: 'I ___.', answers: ['don ', '’t'], true_answer: "don't" };
  show('vocabulary_arrange_letter', question);
  press(/^don/, '’t');
  fireEvent.press(next());
  expect(saveData.mock.lastCall![0]).toMatchObject({ score: 1, data: { selected: 'don’t' } });
});

it('shows a right sentence in green, even if "No" and "no" have changed places', () => {
  const question = { answers: ['No', 'means', 'no'], true_answer: 'No means no' };
  const view = show('vocabulary_arrange_word', question);
  place('no', 'means', 'No');
  fireEvent.press(next());
  const { data, score } = saveData.mock.lastCall![0];
  expect(score).toBe(1);
  view.unmount();

  show('vocabulary_arrange_word', kept(data), true);
  pass(17);
  expect(verdicts()).toEqual([
    'no, từ thứ 1 trong câu: đúng',
    'means, từ thứ 2 trong câu: đúng',
    'No, từ thứ 3 trong câu: đúng',
  ]);
});

it('opens the way on once a take has been scored, and blocks it while another is recorded or scored', () => {
  show('speaking_normal', { word: 'tea' });
  const isOpen = () => !next().props.accessibilityState.disabled;
  const record = () => {
    act(() => mockMic.onStatusRecordingChange?.(true));
    expect(isOpen()).toBe(false);
    act(() => mockMic.onStatusRecordingChange?.(false));
  };
  const upload = (reply: () => void) => {
    act(() => mockMic.onChangeLoadingSpeak?.(true));
    pass(1000);
    expect(isOpen()).toBe(false);
    act(reply);
    act(() => mockMic.onChangeLoadingSpeak?.(false));
  };

  record();
  upload(() => mockMic.onRecordingComplete?.({ total_score: 0.9 }));
  screen.getByText('Ahuhu, chậm lại chút nha');
  expect(isOpen()).toBe(false);

  record();
  upload(() => mockMic.onRecordingComplete?.(scored(0.9)));
  screen.getByText('Bạn còn 2 lần thu âm');
  expect(isOpen()).toBe(true);

  // This take is too short, so it is never sent.
  record();
  pass(1000);
  expect(isOpen()).toBe(true);

  record();
  upload(() => mockMic.onRecordingFail?.());
  screen.getByText('Thử lại nhé');
  expect([isOpen(), mockMic.isLocked]).toEqual([true, false]);
});

it('plays one voice at a time when the learner looks back at a spoken word, beginning with their own', () => {
  const heard = () =>
    screen
      .UNSAFE_queryAllByType(MediaPlayer)
      .filter(({ props }) => !props.paused)
      .map(({ props }) => props.source.uri);
  const selected = { score: 70, countRecord: 1, myAudio: 'own.wav', dataRecord: null };
  const question = { word: 'tea', audio: 'model.mp3', selected };

  const view = show('speaking_normal', question, true);
  pass(1400);
  expect(heard()).toEqual([]);
  pass(100);
  expect(heard()).toEqual(['own.wav']);
  press('Nghe mẫu');
  expect(heard()).toEqual(['model.mp3']);
  press('Nghe lại giọng của bạn');
  expect(heard()).toEqual(['own.wav']);
  view.unmount();

  show('speaking_normal', question, true);
  press('Nghe mẫu');
  pass(3000);
  expect(heard()).toEqual(['model.mp3']);
});
