import { act, fireEvent, screen } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { pass, renderInHost } from '../testing/render-in-host';
import { Text } from '../Text';
import { GlobalBottomSheet } from './GlobalBottomSheet';
import { SheetCustom } from './SheetCustom';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('SheetCustom', () => {
  const setVisible = jest.fn();
  const drag = (...travel: number[]) =>
    act(() =>
      fireGestureHandler(getByGestureTestId('sheet-drag'), [
        { state: State.BEGAN },
        ...travel.map((translationY) => ({ state: State.ACTIVE, translationY })),
        { state: State.END, translationY: travel.at(-1) },
      ]),
    );
  const sheet = (visible: boolean) => (
    <SheetCustom visible={visible} setVisible={setVisible}>
      <Text>Why?</Text>
    </SheetCustom>
  );
  const expectAt = (translateY: number) =>
    expect(screen.getByTestId('sheet')).toHaveAnimatedStyle({ transform: [{ translateY }] });

  beforeEach(() => setVisible.mockClear());

  it.each([
    ['springs back after a drag of 49 points', [20, 49], 0],
    ["can't be dragged up", [-20, -80], 0],
    ['closes after a drag of 50 points', [80, 50], 50],
  ])('%s', (_, travel, rest) => {
    renderInHost(sheet(true));
    pass(1000);
    drag(...travel);
    pass(1000);
    expectAt(rest);
    expect(setVisible.mock.calls).toEqual(rest ? [[false]] : []);
  });

  it('opens in its usual place after it was dragged down', () => {
    const { rerender } = renderInHost(sheet(true));
    pass(1000);
    drag(100, 200);
    rerender(sheet(false));
    pass(1000);
    expect(screen.queryByText('Why?')).toBeNull();
    rerender(sheet(true));
    pass(1000);
    expectAt(0);
    fireEvent.press(screen.getByRole('button', { name: 'Đóng' }));
    expect(setVisible).toHaveBeenCalledTimes(2);
  });
});

it('slides GlobalBottomSheet in within 200 ms, and out in half of that', () => {
  const panel = (visible: boolean) => (
    <GlobalBottomSheet visible={visible}>
      <Text>Tip</Text>
    </GlobalBottomSheet>
  );
  const expectAt = (translateY: number) =>
    expect(screen.getByTestId('bottom-sheet')).toHaveAnimatedStyle({ transform: [{ translateY }] });
  const { rerender } = renderInHost(panel(false));
  expect(screen.queryByText('Tip')).toBeNull();
  rerender(panel(true));
  pass(220);
  expectAt(0);
  expect(screen.getByText('Tip')).toBeOnTheScreen();
  rerender(panel(false));
  pass(120);
  expect(screen.queryByText('Tip')).toBeNull();
});
