import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { GlobalHeader, type GlobalHeaderHandle } from './GlobalHeader';
import { Text } from './Text';

const metrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 44, bottom: 34, left: 0, right: 0 },
};

test('a lesson can block the right icon while it records', () => {
  const header = createRef<GlobalHeaderHandle>();
  const onReport = jest.fn();
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <GlobalHeader ref={header} iconRight={<Text>cờ</Text>} onPressRight={onReport} />
    </SafeAreaProvider>,
  );

  act(() => header.current?.handleChangeDisableButtonRight(true));
  fireEvent.press(screen.getByText('cờ'));
  expect(onReport).not.toHaveBeenCalled();

  act(() => header.current?.handleChangeDisableButtonRight(false));
  fireEvent.press(screen.getByText('cờ'));
  expect(onReport).toHaveBeenCalledTimes(1);
});

test('there is nothing to press where no icon is', () => {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <GlobalHeader title="Luyện nghe" onPressLeft={jest.fn()} onPressRight={jest.fn()} />
    </SafeAreaProvider>,
  );
  expect(screen.getByRole('header', { name: 'Luyện nghe' })).toBeOnTheScreen();
  expect(screen.queryAllByRole('button')).toEqual([]);
});
