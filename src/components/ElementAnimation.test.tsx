import { fireEvent, render, screen } from '@testing-library/react-native';

import { ElementAnimation } from './ElementAnimation';
import { GlobalButton } from './GlobalButton';
import { pass } from './render-in-host';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('shows after its delay, can be pressed only then, and ends with its screen', () => {
  const onPress = jest.fn();
  const onDone = jest.fn();
  const { unmount } = render(
    <ElementAnimation delay={500} onAnimationDone={onDone}>
      <GlobalButton text="Go" onPress={onPress} />
    </ElementAnimation>,
  );
  fireEvent.press(screen.getByText('Go', { includeHiddenElements: true }));
  expect(onPress).not.toHaveBeenCalled();

  pass(500);
  fireEvent.press(screen.getByText('Go'));
  expect(onPress).toHaveBeenCalledTimes(1);
  pass(200);
  unmount();
  pass(1000);
  expect(onDone).not.toHaveBeenCalled();
});

it('tells each time it has appeared, not when it has faded', () => {
  const onDone = jest.fn();
  const element = (isShow: boolean) => (
    <ElementAnimation isShow={isShow} onAnimationDone={onDone} />
  );
  const { rerender } = render(element(true));
  pass(400);
  expect(onDone).toHaveBeenCalledTimes(1);
  rerender(element(false));
  pass(400);
  expect(onDone).toHaveBeenCalledTimes(1);
  rerender(element(true));
  pass(400);
  expect(onDone).toHaveBeenCalledTimes(2);
});
