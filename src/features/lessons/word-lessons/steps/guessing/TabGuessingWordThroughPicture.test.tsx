import { act, screen } from '@testing-library/react-native';

import { Sounds } from '#/assets/sounds';
import { SecurityKeyboardInput } from '#/components/keyboard/SecurityKeyboardInput';
import { pass } from '#/components/testing/render-in-host';
import { CommonColors } from '#/theme/colors';

import { endSound, line, lineColors, say, showStep, sounds, type } from '../letters/show-step';
import { TabGuessingWordThroughPicture } from './TabGuessingWordThroughPicture';

jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop: jest.fn() })) }));
jest.mock('../speak/SpeakComponent', () => ({ SpeakComponent: () => null }));
jest.useFakeTimers();
beforeEach(() => jest.clearAllMocks());

const CAT = { word: 'cat', audio: 'https://media.test/cat.mp3' };

function show(isTyping: boolean) {
  const onNext = jest.fn();
  const run = { current: 4 };
  const step = (typing: boolean) => (
    <TabGuessingWordThroughPicture
      data={{ ...CAT }}
      isTyping={typing}
      totalCorrect={run}
      onNext={onNext}
    />
  );
  const shown = showStep(step(isTyping));
  return { ...shown, onNext, run, setTyping: (typing: boolean) => shown.rerender(step(typing)) };
}

test('a right first try is praised and counted, and the step ends once after the recording', () => {
  const { onNext, run } = show(true);
  type('cat');
  expect(screen.getByText(/^Chuẩn|^Chính xác/)).toBeOnTheScreen();
  expect(run.current).toBe(5);

  endSound();
  pass(300);
  expect(sounds()).toEqual([Sounds.right, { uri: CAT.audio }]);
  pass(2049);
  expect(onNext).not.toHaveBeenCalled();
  pass(1);
  expect(onNext).toHaveBeenCalledTimes(1);
  pass(3500);
  pass(3500);
  expect(onNext).toHaveBeenCalledTimes(1);
});

test('three wrong tries reveal the word, and the step ends even if no sound reports its end', () => {
  const { onNext, run } = show(true);
  for (const wrong of ['cut', 'cot']) {
    type(wrong);
    expect(line()).toBe(wrong);
    expect(screen.getByText('Chưa đúng rồi, thử lại nha')).toBeOnTheScreen();
    pass(2000);
  }
  type('cap');
  pass(1000);
  expect(screen.getByText('Sai quá rồi')).toBeOnTheScreen();
  expect([line(), lineColors()]).toEqual(['cat', [CommonColors.green]]);
  expect(sounds()).toHaveLength(3);
  expect(run.current).toBe(0);

  pass(3500);
  pass(2050);
  expect(onNext).toHaveBeenCalledTimes(1);
});

test("a computer's keys are ignored while a wrong try is still shown", () => {
  const { run } = show(true);
  type('cut');
  act(() => screen.UNSAFE_getByType(SecurityKeyboardInput).props.onChangeText('cu'));
  expect(line()).toBe('cut');
  pass(2000);
  type('cat');
  expect(run.current).toBe(1);
});

test('a word can be spelled with the keys of a simple keyboard, however the course writes it', () => {
  showStep(<TabGuessingWordThroughPicture data={{ word: 'I’d like\u00a0to ' }} isTyping />);
  act(() => screen.UNSAFE_getByType(SecurityKeyboardInput).props.onChangeText("i'd like to"));
  expect(lineColors()).toEqual([CommonColors.green]);
});

test('a verdict that arrives while a wrong try is still shown counts as the next try', () => {
  const { run } = show(false);
  say(false);
  pass(1500);
  say(true);
  expect(line()).toBe('___');
  pass(500);
  expect([line(), lineColors()]).toEqual(['cat', [CommonColors.green]]);
  expect(run.current).toBe(1);
});

test('a change of the answer mode drops an unfinished try, but not one that has been judged', () => {
  const { setTyping, onNext } = show(true);
  type('xy');
  setTyping(false);
  expect(line()).not.toMatch(/x|y/);

  say(false);
  setTyping(true);
  expect(lineColors()).toEqual(['#D83232']);
  pass(2000);
  type('cut');
  setTyping(false);
  pass(2000);
  say(false);
  setTyping(true);
  pass(1000);
  setTyping(false);
  expect([line(), lineColors()]).toEqual(['cat', [CommonColors.green]]);

  endSound();
  pass(300);
  setTyping(true);
  pass(2050);
  expect(onNext).toHaveBeenCalledTimes(1);
});

test('a word that has just loaded can be spelled', () => {
  const { rerender } = showStep(<TabGuessingWordThroughPicture isLoading isTyping />);
  rerender(<TabGuessingWordThroughPicture data={CAT} isTyping />);
  expect(sounds()).toEqual([]);
  type('cat');
  expect(sounds()).toEqual([Sounds.right]);
});
