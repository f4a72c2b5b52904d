import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { Text } from '../Text';
import { GlobalHeader, type GlobalHeaderHandle } from './GlobalHeader';
import { GlobalNewHeader } from './GlobalNewHeader';

const metrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 44, bottom: 34, left: 0, right: 0 },
};

const headers = [
  ['GlobalHeader', GlobalHeader],
  ['GlobalNewHeader', GlobalNewHeader],
] as const;

test.each(headers)(
  "%s: the right icon ignores presses while it is disabled through the header's handle",
  (_, Header) => {
    const header = createRef<GlobalHeaderHandle>();
    const onReport = jest.fn();
    render(
      <SafeAreaProvider initialMetrics={metrics}>
        <Header
          ref={header}
          iconRight={<Text>cờ</Text>}
          labelRight="Báo lỗi"
          onPressRight={onReport}
        />
      </SafeAreaProvider>,
    );

    act(() => header.current?.handleChangeDisableButtonRight(true));
    fireEvent.press(screen.getByText('cờ'));
    expect(onReport).not.toHaveBeenCalled();

    act(() => header.current?.handleChangeDisableButtonRight(false));
    fireEvent.press(screen.getByText('cờ'));
    expect(onReport).toHaveBeenCalledTimes(1);
  },
);

test.each(headers)('%s: without an icon there is nothing to press', (_, Header) => {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Header title="Luyện nghe" onPressLeft={jest.fn()} onPressRight={jest.fn()} />
    </SafeAreaProvider>,
  );
  expect(screen.getByRole('header', { name: 'Luyện nghe' })).toBeOnTheScreen();
  expect(screen.queryAllByRole('button')).toEqual([]);
});
