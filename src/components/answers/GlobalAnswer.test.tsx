import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Sounds } from '#/assets/sounds';
import { playSound } from '#/platform/playback/sound';

import { GlobalAnswer } from './GlobalAnswer';

jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn() }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(playSound).mockClear();
});
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const judged = () => screen.queryByLabelText(/: (đúng|sai)$/);
const card = (name: string | RegExp) => screen.getByRole('button', { name });

it('judges a wrong press at once, and ignores a second one', () => {
  const onPress = jest.fn();
  render(<GlobalAnswer title="curious" content="tò mò" onPress={onPress} />);
  expect(screen.queryByText('tò mò')).toBeNull();

  fireEvent.press(card('curious'));
  expect(jest.mocked(playSound).mock.calls[0]?.[0]).toBe(Sounds.wrong);
  expect(onPress).toHaveBeenCalledWith(false, 'curious');

  fireEvent.press(card('curious'));
  wait(150);
  expect(card('curious: sai')).toBeDisabled();
  screen.getByText('tò mò');
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('reveals the right card silently once there are too many wrong answers', () => {
  const onPress = jest.fn();
  const answers = (wrong: number) => (
    <>
      <GlobalAnswer
        title="do"
        isCorrect
        countWrongAnswer={wrong}
        maxWrongAnswer={2}
        onPress={onPress}
      />
      <GlobalAnswer title="make" countWrongAnswer={wrong} maxWrongAnswer={2} />
    </>
  );
  render(answers(1));
  wait(1000);
  expect(judged()).toBeNull();
  screen.rerender(answers(2));
  wait(150);
  expect(card('do: đúng')).toBeDisabled();
  expect(card('make')).toBeEnabled();
  expect(playSound).not.toHaveBeenCalled();
  expect(onPress).not.toHaveBeenCalled();
});

it('does not carry the reveal of one question over to the next', () => {
  render(<GlobalAnswer title="take" canClick />);
  fireEvent.press(card('take'));
  screen.rerender(<GlobalAnswer title="give" isCorrect canClick={false} />);
  wait(1000);
  expect(judged()).toBeNull();
  expect(card('give')).toBeDisabled();
  screen.rerender(<GlobalAnswer title="give" isCorrect canClick />);
  expect(card('give')).toBeEnabled();
});

it('shows the content above the title if `isReverseTitle` is set, but only after the reveal', () => {
  render(<GlobalAnswer title="borrow" content="mượn" isCorrect isReverseTitle />);
  const lines = () => screen.getAllByText(/borrow|mượn/).map((line) => line.props.children);
  expect(lines()).toEqual(['borrow']);
  fireEvent.press(card('borrow'));
  wait(150);
  expect(lines()).toEqual(['mượn', 'borrow']);
});
