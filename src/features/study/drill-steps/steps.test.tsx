/*
 * Runs the drill steps through the same table of players that maps a step type to its component,
 * so the mapping is tested along with the steps. The first tables cover what the types share: a
 * way out of unsolvable data, and one report to monitoring. The rest follow single exercises
 * through right and wrong tries, with fake time deciding when each one ends. Sound, video and
 * speech components are mocked, and the tests trigger their events themselves.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { Sounds } from '#/assets/sounds';
import { PRAISE_TEXTS } from '#/components/steps/reactions';
import { pass } from '#/components/testing/render-in-host';
import { showError } from '#/components/toasts/toast-facade';
import {
  endSound,
  line,
  say,
  showStep,
  sounds,
  type,
} from '#/features/lessons/word-lessons/steps/letters/show-step';
import { LessonVideoView } from '#/media/players/LessonVideoView';
import { playSound } from '#/platform/playback/sound';
import { monitoring } from '#/services/monitoring';

import spokenSteps from './spoken-steps';
import steps from './steps';

jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop() {} })) }));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/media/players/LessonVideoView', () => ({ LessonVideoView: () => null }));
jest.mock('#/features/lessons/word-lessons/steps/speak/SpeakComponent', () => ({
  SpeakComponent: () => null,
}));
jest.useFakeTimers();
// Forgets recorded calls but keeps the mocked implementations, so `playSound` still returns an
// object with `stop`.
beforeEach(() => jest.clearAllMocks());

const PLAYERS = { ...steps, ...spokenSteps };
type Type = keyof typeof PLAYERS;

const onNext = jest.fn();
const stopView = jest.spyOn(monitoring, 'stopView');

function show(stepType: Type, data: object, more?: object) {
  const Player = PLAYERS[stepType] as ComponentType<object>;
  return showStep(<Player {...{ data: { type: stepType, data }, onNext, ...more }} />);
}

const button = (name: string) => screen.getByRole('button', { name });
/**
 * Each name is looked up just before its press, so a later name may depend on what an earlier
 * press changed.
 */
const tap = (...names: string[]) => names.forEach((name) => fireEvent.press(button(name)));
const shows = (text: string | RegExp) => expect(screen.getByText(text)).toBeOnTheScreen();
const PRAISE = new RegExp(`^(${PRAISE_TEXTS.join('|')})$`);

/**
 * Checks that the step ends exactly `ms` after the time already passed, and only once, even 10
 * seconds later. It expects `onNext` without arguments, so it doesn't suit the meaning steps,
 * which pass whether the first try was right.
 */
function endsAfter(ms: number) {
  pass(ms - 1);
  expect(onNext).not.toHaveBeenCalled();
  pass(1);
  expect(onNext).toHaveBeenCalled();
  pass(10_000);
  expect(onNext.mock.calls).toEqual([[]]);
}

const audio = 'https://media.test/tea.mp3';
/**
 * No option is marked as right. Unless a test adds the mark, the right one is the option that
 * matches the step's word.
 */
const OPTIONS = [
  { answer_en: 'tea', answer_vi: 'trà' },
  { answer_en: 'rice', answer_vi: 'cơm' },
  { answer_en: 'fish', answer_vi: 'cá' },
  { answer_en: 'milk', answer_vi: 'sữa' },
];
const GAP = { word: 'tea', audio, hide_sentence: 'I drink ___.', sentence_vi: 'Tôi uống trà.' };
/**
 * 't' and 'ea' make the word, while 't' and 'oo' make the wrong try "too".
 */
const ARRANGE = { word: 'tea', audio, sentence_en: 'I drink ___.', answers: ['t', 'ea', 'oo'] };
/**
 * The sentence has two gaps, and the word belongs in the first, as the full sentence shows.
 */
const DRAG = {
  word: 'green',
  hide_sentence: 'I drink _ tea _.',
  sentence_en: 'I drink green tea.',
};
const LISTEN = {
  audio,
  answers: [{ answer: 'tea', is_true_answer: true }, { answer: 'rice' }, { answer: 'fish' }],
};

// Every type is first tried with empty data. The added cases are nearly complete: in CHOOSE_PHRASE
// the right answer has no label, so it gets no tile, and 't' with 'e' can't spell "tea".
test.each<[Type, object]>([
  ...Object.keys(PLAYERS).map((stepType): [Type, object] => [stepType as Type, {}]),
  ['CHOOSE_PHRASE', { answers: [{ text: 'trà' }, { is_true_answer: true }] }],
  ['LISTEN_AND_CHOOSE_ANSWER_WORD', { answers: [{ answer: 'rice' }] }],
  ['CODE_SWITCHING_WORD', { word: 'tea', answers: OPTIONS.slice(0, 2) }],
  ['LISTEN_VIDEO_WORD', { ...GAP, answers: OPTIONS.slice(2) }],
  ['LISTEN_ARRANGE_WORD', { ...ARRANGE, answers: ['t', 'e'] }],
  ['DRAG_DROP_WORD', { ...DRAG, hide_sentence: 'I drink tea.' }],
])("%s with %j can't be solved, so it offers the next question", (stepType, data) => {
  show(stepType, data);
  tap('Câu tiếp theo');
  expect(onNext.mock.calls).toEqual([[]]);
});

test.each<[Type, object, string]>([
  ['LEARNING_MEANING', LISTEN, 'learn_meaning'],
  ['LISTEN_AND_CHOOSE_ANSWER_WORD', LISTEN, 'listen_2'],
  ['DRAG_DROP_WORD', DRAG, 'choose_answer'],
  ['GUESSING_SENTENCE_WORD', GAP, 'finish_phrase'],
  ['CODE_SWITCHING_WORD', { answers: OPTIONS }, 'code_switching_word'],
  ['LISTEN_ARRANGE_WORD', ARRANGE, 'listen_arrange_word'],
  ['LISTEN_VIDEO_WORD', { ...GAP, answers: OPTIONS }, 'choose_answer'],
])('%s reports its name to monitoring once', (stepType, data, name) => {
  show(stepType, data);
  // Comparing the whole list of calls also fails if a step reports twice.
  expect(stopView.mock.calls.map(([, told]) => told?.interaction_reason)).toEqual([name]);
});

test("a code-switching question accepts the answer that is marked as right, even if it isn't the step's word", () => {
  // 'milk' is marked as right although the step's word is 'tea', so the translation of 'tea' has
  // to be refused.
  const answers = OPTIONS.map((each) => ({ ...each, is_true_answer: each.answer_en === 'milk' }));
  show('CODE_SWITCHING_WORD', { word: 'tea', audio, answers });
  tap('trà');
  shows('Chưa đúng rồi, thử lại nha');
  tap('sữa');
  shows(PRAISE);
  expect(sounds().at(-1)).toEqual({ uri: audio });
  endsAfter(1650);
});

test('wrong choices show a toast, and after the third one, the right word fills the gap', () => {
  // ChooseAnswer passes on only the first four answers, so the fifth, 'egg', never appears.
  show('LISTEN_VIDEO_WORD', { ...GAP, answers: [...OPTIONS, { answer_en: 'egg' }] });
  expect(screen.queryByText('egg')).toBeNull();
  tap('rice');
  shows('I drink rice.');
  shows('Chưa đúng rồi, thử lại nha');
  tap('fish', 'milk');
  shows('Sai quá rồi bạn ơi');
  pass(1500);
  shows('I drink tea.');
  // The 3350 ms count from the third choice. 1500 have passed by now, which leaves 1850.
  endsAfter(3350 - 1500);
});

describe('arranging a word', () => {
  it('praises the right word, plays it, and ends soon after', () => {
    show('LISTEN_ARRANGE_WORD', ARRANGE);
    tap('t', 'ea');
    shows(PRAISE);
    expect(sounds()).toEqual([Sounds.right, { uri: audio }]);
    endsAfter(1350);
  });

  it("ends soon after the third wrong try, and doesn't reveal the word, because there is no time to read it", () => {
    show('LISTEN_ARRANGE_WORD', ARRANGE);
    for (let tries = 0; tries < 2; tries += 1) {
      tap('t', 'oo');
      shows('Chưa đúng rồi, thử lại nha');
      // Waits until the letters can be tapped again after a wrong try.
      pass(2300);
    }
    tap('t', 'oo');
    shows('Sai quá rồi bạn ơi');
    pass(1100);
    // The gap still holds the learner's own last try, not the right word.
    shows('I drink too.');
    expect(sounds()).not.toContainEqual({ uri: audio });
    // 1100 + 250 = 1350 ms, the same wait as after a right word.
    endsAfter(250);
  });

  it('shows an error if the clip fails', () => {
    show('LISTEN_ARRANGE_WORD', { ...ARRANGE, video: 'https://media.test/tea.mp4' });
    // The mocked player draws nothing and never fails by itself, so the test calls its `onError`
    // directly.
    act(() => screen.UNSAFE_getByType(LessonVideoView).props.onError());
    expect(showError).toHaveBeenCalledTimes(1);
  });
});

test.each([
  [false, 'Tiếp tục'],
  [true, 'Hoàn Thành'],
])('after the word is placed, the next button (last step: %s) says "%s"', (isLastLesson, text) => {
  show('DRAG_DROP_WORD', DRAG, { isLastLesson });
  tap('Chỗ trống 1');
  shows(PRAISE);
  pass(450);
  // The server sent no highlighted sentence, so the plain one is shown, word by word.
  shows('green');
  // The second press checks that a double tap doesn't end the step twice.
  tap(text, text);
  endsAfter(400);
});

describe('typing a word', () => {
  const meaning = () => screen.queryByText(GAP.sentence_vi);

  it('plays the recording after the right word, and then ends without a button or the translation', () => {
    show('GUESSING_SENTENCE_WORD', GAP);
    type('tea');
    endSound();
    pass(300);
    expect(sounds()).toEqual([Sounds.right, { uri: audio }]);
    endsAfter(2050);
    expect(meaning()).toBeNull();
    expect(screen.queryByText('Tiếp tục')).toBeNull();
  });

  it('shows the translation after two wrong tries, and ends after three, even if no sound reports its end', () => {
    show('GUESSING_SENTENCE_WORD', GAP);
    for (let tries = 0; tries < 2; tries += 1) {
      // Runs before each of the two tries, so it also proves that one wrong try isn't enough to
      // show the translation.
      expect(meaning()).toBeNull();
      type('too');
      pass(2000);
    }
    expect(meaning()).toBeOnTheScreen();
    type('too');
    pass(1000);
    expect(line()).toBe('tea');
    // `endSound` is never called in this test, so the step has to move on by its timers: 1000 +
    // 3500 + 2050 = 6550 ms after the third try.
    pass(3500);
    endsAfter(2050);
  });
});

describe('a question about a recording', () => {
  it('plays the recording after a second and when the speaker is pressed, and stops it when the step unmounts', () => {
    const stop = jest.fn();
    jest.mocked(playSound).mockReturnValue({ stop });
    const { unmount } = show('LISTEN_AND_CHOOSE_ANSWER_WORD', LISTEN);
    pass(999);
    expect(sounds()).toEqual([]);
    pass(1);
    tap('Nghe lại');
    expect(sounds()).toEqual([{ uri: audio }, { uri: audio }]);
    // Replaying may already have stopped the first playback, so earlier calls are dropped and only
    // the unmount can satisfy the check.
    stop.mockClear();
    unmount();
    expect(stop).toHaveBeenCalled();
  });

  it('ends with the right answer after a wrong one', () => {
    show('LISTEN_AND_CHOOSE_ANSWER_WORD', LISTEN);
    tap('rice');
    shows('Chưa đúng rồi');
    tap('tea');
    shows(PRAISE);
    endsAfter(2600);
  });

  it('reveals the right answer after two wrong ones, without a toast', () => {
    show('LISTEN_AND_CHOOSE_ANSWER_WORD', LISTEN);
    tap('rice', 'fish');
    pass(150);
    expect(button('tea: đúng')).toBeDisabled();
    expect(screen.queryByRole('alert')).toBeNull();
    // The 2600 ms count from the second wrong answer, as after a right one, and 150 of them have
    // passed.
    endsAfter(2600 - 150);
  });
});

test.each<Type>(['GUESSING_IMAGE', 'LISTEN_ARRANGE_WORD_SPEAK', 'LISTEN_VIDEO_WORD_SPEAK'])(
  '%s is answered by voice, and ends after three wrong takes',
  (stepType) => {
    // The word is required, because a spoken step without one shows only the button to the next
    // question.
    const { saves } = show(stepType, { word: 'tea', sentence: 'I drink ___.' });
    for (let takes = 0; takes < 3; takes += 1) {
      expect(onNext).not.toHaveBeenCalled();
      say(false);
      pass(5000);
    }
    pass(5000);
    expect(onNext.mock.calls).toEqual([[]]);
    // Three failed takes end the step but save nothing.
    expect(saves()).toEqual([]);
  },
);
