/*
 * Tests `GlobalJoinWord` through its handle and the blanks on the screen. `Step` keeps the words
 * in state, so what the handle writes comes back as props, and the mocks in `told` record the
 * callbacks.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';

import { Sounds } from '#/assets/sounds';
import { renderInHost } from '#/components/testing/render-in-host';
import { playAudio } from '#/media/global-audio';
import { playSound } from '#/platform/playback/sound';

import { GlobalJoinWord, type GlobalJoinWordHandle } from './GlobalJoinWord';

jest.mock('#/media/global-audio', () => ({ playAudio: jest.fn() }));
// The fake sound has a `stop` method, so that code which stops a playing sound finds one.
jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop() {} })) }));

const AUDIO = 'https://example.com/cat.mp3';

const sentence = createRef<GlobalJoinWordHandle>();
const told = {
  handleAfterFill: jest.fn(),
  handleWrong: jest.fn(),
  setShowNext: jest.fn(),
  setSubmit: jest.fn(),
};

/** Stands in for the screen, which owns the words in the blanks. */
function Step({ content, isDisable }: { content: string; isDisable?: boolean }) {
  const [filled, setFilled] = useState(['', '']);
  return (
    <GlobalJoinWord
      ref={sentence}
      content={content}
      rightWord={['have', 'cat']}
      historyReplace={filled}
      setHistoryReplace={setFilled}
      isDisable={isDisable}
      audio={AUDIO}
      {...told}
    />
  );
}

/**
 * Each word gets its own `act`, because the handle looks for the first empty blank in the words of
 * the last render. In a shared `act`, the second word would overwrite the first.
 */
const fill = (...words: string[]) =>
  words.forEach((word) => act(() => sentence.current!.handleFill(word)));
const check = () => act(() => sentence.current!.handleSubmit());
const tryAgain = () => act(() => sentence.current!.handleTryAgain());
/**
 * The name must match in full, so `have` finds a blank only while no result is added to its label.
 * The query throws if there is no match, so a bare call is a check too.
 */
const blank = (word: string) => screen.getByRole('button', { name: word });
const emptyBlanks = () => screen.queryAllByText('____').length;

let rerender: ReturnType<typeof renderInHost>['rerender'];

beforeEach(() => {
  // Clears the recorded calls but keeps the implementations, such as the one of `playSound`.
  jest.clearAllMocks();
  ({ rerender } = renderInHost(<Step content="I _ a _." />));
});

it('fills its blanks in order and accepts the right words', () => {
  // The third word finds no empty blank and changes nothing.
  fill('have', 'cat', 'dog');
  check();
  blank('have: đúng');
  blank('cat: đúng');
  expect(told.handleAfterFill.mock.calls).toEqual([[0, true]]);
  expect(told.setShowNext).toHaveBeenCalledWith(true);
  expect(playAudio).toHaveBeenCalledWith(Sounds.right);
  expect(playSound).toHaveBeenCalledWith({ uri: AUDIO }, expect.anything());
});

it('lets the learner take out a single word after a wrong answer', () => {
  fill('have', 'dog');
  check();
  expect(playAudio).toHaveBeenCalledWith(Sounds.wrong);
  expect(playSound).not.toHaveBeenCalled();
  fireEvent.press(blank('dog: sai'));
  expect(told.setSubmit).toHaveBeenCalledWith(false);
  blank('have');
  expect(emptyBlanks()).toBe(1);

  fill('cat');
  // The content is the same, so the sentence keeps its state and only `isDisable` changes.
  rerender(<Step content="I _ a _." isDisable />);
  expect(blank('cat')).toBeDisabled();
});

it('allows three tries for each sentence', () => {
  fill('cat', 'have');
  check();
  tryAgain();
  expect(emptyBlanks()).toBe(2);
  fill('cat', 'have');
  check();
  expect(told.setShowNext).not.toHaveBeenCalled();
  // Checking the same words again also costs a try. This is the third, so the `tryAgain` below
  // leaves the blanks filled.
  check();
  expect(told.setShowNext).toHaveBeenCalledTimes(1);
  expect(told.handleAfterFill.mock.calls).toEqual([1, 2, 3].map((wrong) => [wrong, false]));
  tryAgain();
  expect(emptyBlanks()).toBe(0);

  // New content mounts the sentence again: the words stay, since `Step` owns them, but the wrong
  // checks count from 1 again.
  rerender(<Step content="You _ a _!" />);
  blank('cat');
  check();
  expect(told.handleAfterFill).toHaveBeenLastCalledWith(1, false);
  tryAgain();
  expect(emptyBlanks()).toBe(2);
});
