import { fireEvent, screen } from '@testing-library/react-native';

import { onBackPress } from '#/platform/input/back-button';

import { pressBack } from '../testing/fake-back-button';
import { pass, renderInHost } from '../testing/render-in-host';
import { Text } from '../Text';
import { ModalWindow } from './ModalWindow';
import type { ModalWindowProps } from './window-stack';

jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual('../testing/fake-back-button'),
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const onHidden = jest.fn();
const onPressOutside = jest.fn();
beforeEach(() => jest.clearAllMocks());

const Notice = ({ text = 'Notice', ...props }: { text?: string } & Partial<ModalWindowProps>) => (
  <ModalWindow isVisible onHidden={onHidden} {...props}>
    <Text>{text}</Text>
  </ModalWindow>
);

it('stays until its hide animation has ended, and then calls onHidden once', () => {
  const { rerender } = renderInHost(<Notice />);
  pass(1000);
  rerender(<Notice isVisible={false} />);
  pass(400);
  expect(screen.getByText('Notice')).toBeTruthy();
  expect(onHidden).not.toHaveBeenCalled();

  pass(100);
  expect(screen.queryByText('Notice')).toBeNull();
  pass(1000);
  expect(onHidden).toHaveBeenCalledTimes(1);
});

it("doesn't call onHidden if it is opened again while it hides", () => {
  const { rerender } = renderInHost(<Notice />);
  pass(1000);
  rerender(<Notice isVisible={false} />);
  pass(200);
  rerender(<Notice text="Again" />);
  pass(1000);
  expect(screen.getByText('Again')).toBeTruthy();
  expect(onHidden).not.toHaveBeenCalled();
});

it('disappears with its owner, without calling onHidden', () => {
  const { rerender } = renderInHost(<Notice />);
  pass(1000);
  rerender(<Text>Next screen</Text>);
  expect(screen.queryByText('Notice')).toBeNull();
  expect(screen.getByText('Next screen')).toBeTruthy();
  pass(1000);
  expect(onHidden).not.toHaveBeenCalled();
});

it('covers the windows that were open before, whichever was mounted first', () => {
  const windows = (isFirstOpen: boolean) => (
    <>
      <Text>Lesson</Text>
      <Notice text="Opened last" isVisible={isFirstOpen} onPressOutside={onPressOutside} />
      <Notice text="Opened first" />
    </>
  );
  const { rerender } = renderInHost(windows(false));
  expect(screen.queryByText('Lesson')).toBeNull();
  expect(screen.getByText('Opened first')).toBeTruthy();

  rerender(windows(true));
  expect(screen.queryByText('Opened first')).toBeNull();
  expect(screen.getByText('Opened last')).toBeTruthy();
  pass(500);
  fireEvent.press(screen.getByRole('button', { name: 'Đóng' }));
  expect(onPressOutside).toHaveBeenCalledTimes(1);

  rerender(windows(false));
  pass(500);
  expect(screen.getByText('Opened first')).toBeTruthy();
});

it('handles the Back button instead of a screen that was opened after it', () => {
  const { rerender } = renderInHost(<Notice onPressOutside={onPressOutside} />);
  const leaveScreen = jest.fn(() => true);
  const stop = onBackPress(leaveScreen);

  pressBack();
  expect(onPressOutside).toHaveBeenCalledTimes(1);
  expect(leaveScreen).not.toHaveBeenCalled();

  rerender(<Notice isVisible={false} onPressOutside={onPressOutside} />);
  pressBack();
  expect(leaveScreen).not.toHaveBeenCalled();
  pass(500);
  pressBack();
  expect(leaveScreen).toHaveBeenCalledTimes(1);
  expect(onPressOutside).toHaveBeenCalledTimes(1);
  stop();
});

it("removes only itself if its content can't be drawn", () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const fromServer = { a: 1 } as unknown as string;
  renderInHost(
    <>
      <Text>Lesson</Text>
      <Notice text={fromServer} />
    </>,
  );
  expect(screen.getByText('Lesson')).toBeTruthy();
  jest.mocked(console.error).mockRestore();
});

it('ignores the second press of the double tap that has opened it', () => {
  renderInHost(<Notice onPressOutside={onPressOutside} />);
  const pressOutside = () =>
    fireEvent.press(screen.getByLabelText('Đóng', { includeHiddenElements: true }));
  pass(150);
  pressOutside();
  expect(onPressOutside).not.toHaveBeenCalled();
  pass(400);
  pressOutside();
  expect(onPressOutside).toHaveBeenCalledTimes(1);
});
