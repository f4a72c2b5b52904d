import { fireEvent, render, screen } from '@testing-library/react-native';

import { GlobalButton } from '../buttons/GlobalButton';
import { pass } from '../testing/render-in-host';
import { ElementAnimation } from './ElementAnimation';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('can be pressed only while it shows, and reports nothing after its screen has closed', () => {
  const onPress = jest.fn();
  const onDone = jest.fn();
  const element = (isShow: boolean) => (
    <ElementAnimation delay={500} isShow={isShow} onAnimationDone={onDone}>
      <GlobalButton text="Go" onPress={onPress} />
    </ElementAnimation>
  );
  const press = () => fireEvent.press(screen.getByText('Go', { includeHiddenElements: true }));
  const { rerender, unmount } = render(element(false));
  press();
  expect(onPress).not.toHaveBeenCalled();
  pass(500);
  press();
  expect(onPress).toHaveBeenCalledTimes(1);
  pass(400);
  expect(onDone).toHaveBeenCalledTimes(1);

  rerender(element(true));
  rerender(element(false));
  press();
  expect(onPress).toHaveBeenCalledTimes(1);
  rerender(element(true));
  pass(200);
  onDone.mockClear();
  unmount();
  pass(1000);
  expect(onDone).not.toHaveBeenCalled();
});

it('reports each time it has appeared, but not when it has faded out', () => {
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
