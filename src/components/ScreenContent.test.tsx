import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { onBackPress } from '#/platform/input/back-button';

import { ScreenContent } from './ScreenContent';
import { Text } from './Text';

let pressBack: (() => boolean) | undefined;
jest.mock('#/platform/input/back-button', () => ({ onBackPress: jest.fn() }));

beforeEach(() => {
  pressBack = undefined;
  jest.mocked(onBackPress).mockImplementation((handler) => {
    pressBack = handler;
    return () => {
      pressBack = undefined;
    };
  });
});

const metrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};
const frame = (props: Parameters<typeof ScreenContent>[0]) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <ScreenContent {...props}>
      <Text>Bài học</Text>
    </ScreenContent>
  </SafeAreaProvider>
);

test('a failed screen can be loaded again or left, also by the Back button', () => {
  const onReload = jest.fn();
  const onLeave = jest.fn();
  render(frame({ isFailed: true, onReload, onLeave }));
  expect(screen.queryByText('Bài học')).toBeNull();

  fireEvent.press(screen.getByRole('button', { name: 'Thử lại' }));
  expect(onReload).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText('Quay lại'));
  expect(pressBack?.()).toBe(true);
  expect(onLeave).toHaveBeenCalledTimes(2);

  screen.rerender(frame({ onReload, onLeave }));
  expect(screen.getByText('Bài học')).toBeOnTheScreen();
  expect(pressBack).toBeUndefined();
});

test('a long wait offers a way out', () => {
  jest.useFakeTimers();
  const onLeave = jest.fn();
  render(frame({ isLoading: true, onLeave }));
  expect(screen.getByLabelText('Đang tải')).toBeOnTheScreen();
  expect(screen.queryByText('Quay lại')).toBeNull();
  act(() => jest.advanceTimersByTime(10_000));
  fireEvent.press(screen.getByText('Quay lại'));
  expect(onLeave).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('an empty screen says so, and has no link to leave it if `hasWayOut` is false', () => {
  render(frame({ isEmpty: true, emptyText: 'Bạn chưa lưu từ nào.', hasWayOut: false }));
  expect(screen.getByText('Bạn chưa lưu từ nào.')).toBeOnTheScreen();
  expect(screen.queryByText('Quay lại')).toBeNull();
});
