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

test('right at once: praised, counted, heard, and handed over once', () => {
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

test('three wrong tries end in the reveal, also when no sound reports its end', () => {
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

test("what a computer's keys type while a wrong try shows is not taken", () => {
  const { run } = show(true);
  type('cut');
  act(() => screen.UNSAFE_getByType(SecurityKeyboardInput).props.onChangeText('cu'));
  expect(line()).toBe('cut');
  pass(2000);
  type('cat');
  expect(run.current).toBe(1);
});

test('a verdict that comes while a wrong try shows is the next try', () => {
  const { run } = show(false);
  say(false);
  pass(1500);
  say(true);
  expect(line()).toBe('___');
  pass(500);
  expect([line(), lineColors()]).toEqual(['cat', [CommonColors.green]]);
  expect(run.current).toBe(1);
});

test('a change of mode drops a begun try, and lets a judged one run its course', () => {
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

test('the word that comes after the loading is the one to spell', () => {
  const { rerender } = showStep(<TabGuessingWordThroughPicture isLoading isTyping />);
  rerender(<TabGuessingWordThroughPicture data={CAT} isTyping />);
  expect(sounds()).toEqual([]);
  type('cat');
  expect(sounds()).toEqual([Sounds.right]);
});
