import { act, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';

import { Text } from '#/components/Text';
import { useTimers } from '#/hooks/timers';

import { LessonSteps } from './LessonSteps';
import { HEAD_START } from './prefetch';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

const built = jest.fn();
const spoken = jest.fn();

function Step({ word }: { word: string }) {
  useState(() => built(word));
  useEffect(() => void spoken(word), [word]);
  return <Text>{word}</Text>;
}

const lesson = (stepKey: number, place: number, word: string, coming: string) => (
  <LessonSteps stepKey={stepKey} place={place} onSkip={() => {}} coming={<Step word={coming} />}>
    <Step word={word} />
  </LessonSteps>
);

/**
 * The step on screen, which is the first element rendered. Queries by text would also find the next step,
 * which is already rendered but hidden.
 */
const seen = () => [screen.toJSON()].flat()[0];
const wordsOf = ({ mock }: jest.Mock) => mock.calls.flat();

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  render(lesson(0, 1, 'cat', 'dog'));
  act(() => jest.advanceTimersByTime(HEAD_START));
});
afterEach(() => jest.useRealTimers());

it('renders the next step ahead, but hides it and runs no effects until it is shown', () => {
  expect(seen()).toMatchObject({ children: ['cat'] });
  expect([wordsOf(built), wordsOf(spoken)]).toEqual([['cat', 'dog'], ['cat']]);

  screen.rerender(lesson(1, 2, 'dog', 'fish'));
  expect(seen()).toMatchObject({ children: ['dog'] });
  expect(wordsOf(built)).toEqual(['cat', 'dog']);
  expect(wordsOf(spoken)).toEqual(['cat', 'dog']);
});

it.each([
  ['a jump past the next step', 5, 'bird'],
  ['a failed attempt to move on', 1, 'cat'],
])('renders the step on screen from scratch after %s', (_, place, word) => {
  screen.rerender(lesson(1, place, word, 'fish'));
  expect(wordsOf(built)).toEqual(['cat', 'dog', word]);
  expect(wordsOf(spoken)).toEqual(['cat', word]);
  expect(screen.queryByText('dog')).toBeNull();
});

it('pauses the timers of a step while the learner is asked whether to stop', () => {
  const end = jest.fn();
  function Timed() {
    const after = useTimers();
    useEffect(() => void after(7000, end), [after]);
    return null;
  }
  const ask = (isHeld: boolean) =>
    screen.rerender(
      <LessonSteps stepKey={1} place={2} isHeld={isHeld} onSkip={() => {}}>
        <Timed />
      </LessonSteps>,
    );
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

  ask(false);
  pass(5000);
  ask(true);
  pass(60_000);
  ask(false);
  pass(1999);
  expect(end).not.toHaveBeenCalled();
  pass(1);
  expect(end).toHaveBeenCalledTimes(1);
});
