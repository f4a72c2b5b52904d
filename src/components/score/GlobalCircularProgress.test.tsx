/*
 * Checks the ring's text, colour and timing by rendering it under fake timers and moving the clock
 * by hand.
 */
import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';

import { GlobalCircularProgress } from './GlobalCircularProgress';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * 2000 ms is well past the 800 ms fill. `act` applies the state change that brings in the number.
 */
const fillUp = () => act(() => jest.advanceTimersByTime(2000));

test.each([
  [80, '80', CommonColors.green],
  [75, '75', CommonColors.green],
  [74.6, '75', CommonColors.yellow2],
  [49.5, '50', CommonColors.red4],
  [0, '0', CommonColors.red4],
  [undefined, '--', CommonColors.gray6],
  [NaN, '--', CommonColors.gray6],
])('a score of %s reads "%s"', (fill, text, color) => {
  render(<GlobalCircularProgress fill={fill} size={150} strokeWidth={6} />);
  fillUp();
  expect(StyleSheet.flatten(screen.getByText(text).props.style)).toMatchObject({ color });
});

test('the number appears when the ring has filled, and stays', () => {
  const ring = (fill: number) => <GlobalCircularProgress fill={fill} size={150} strokeWidth={6} />;
  render(ring(80));
  expect(screen.queryByText('80')).toBeNull();
  fillUp();
  expect(screen.getByText('80')).toBeOnTheScreen();
  // The clock isn't advanced after this, so 90 is found only because the ring remembers that it
  // has filled once.
  screen.rerender(ring(90));
  expect(screen.getByText('90')).toBeOnTheScreen();
});

test('a disabled ring hides its score', () => {
  // `isAlwayShowScore` renders the text without waiting, so the dashes come from `isDisable`
  // alone.
  render(
    <GlobalCircularProgress fill={90} isDisable isAlwayShowScore size={150} strokeWidth={6} />,
  );
  expect(screen.getByText('--')).toBeOnTheScreen();
});
