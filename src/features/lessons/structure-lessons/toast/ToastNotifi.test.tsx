import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { Text } from '#/components/Text';

import { Type } from './notice';
import { ToastNotifi, type ToastNotifiHandle, type ToastNotifiProps } from './ToastNotifi';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Advances the time in small steps, because each phase sets the timer of the next phase when it renders. */
function wait(ms: number) {
  for (let left = ms; left > 0; left -= 50) act(() => jest.advanceTimersByTime(50));
}

const toast = createRef<ToastNotifiHandle>();
const mount = (props?: ToastNotifiProps) => render(<ToastNotifi ref={toast} {...props} />);
const show: ToastNotifiHandle['handlerOnShow'] = (...notice) =>
  act(() => toast.current?.handlerOnShow(...notice));
const hide = (delay: number) => act(() => toast.current?.handlerOnHide(delay));
const texts = () => screen.queryAllByText(/./).map(({ props }) => props.children as string);

it.each([
  [undefined, undefined, 1500],
  [Type.CORRECT, 700, 2100],
  [Type.INCORRECT, undefined, 2500],
  [Type.INCORRECT, 700, 3500],
])('shows a notice of type %s with duration %s for %i ms in total', (type, duration, time) => {
  mount({ duration });
  expect(screen.toJSON()).toBeNull();
  show(undefined, 'Đã thu âm', type);
  wait(time - 50);
  screen.getByRole('alert');
  wait(50);
  expect(screen.toJSON()).toBeNull();
});

it('switches to the second message that it was mounted with, and starts over with the next notice', () => {
  mount({ messageToast2: 'Học lại sau nhé' });
  screen.rerender(<ToastNotifi ref={toast} messageToast2="Khác" duration={50} />);
  show(undefined, 'Sai rồi', Type.INCORRECT);
  wait(1450);
  expect(texts()).toEqual(['Sai rồi']);
  wait(50);
  expect(texts()).toEqual(['Học lại sau nhé']);
  show(undefined, 'Sai rồi', Type.INCORRECT);
  expect(texts()).toEqual(['Sai rồi']);
});

it('keeps the parts of the structure that a new notice omits, and clears those that it sets to ""', () => {
  mount({ structure1: 'I am', structure2: '+', structure3: 'V-ing' });
  show(undefined, 'a');
  expect(texts()).toEqual(['a', 'I am', '+', 'V-ing']);
  show(undefined, 'b', Type.CORRECT, 'She is');
  wait(1500);
  show(undefined, 'c');
  expect(texts()).toEqual(['c', 'She is', '+', 'V-ing']);
  show(undefined, 'd', Type.CORRECT, '', '', '');
  show(undefined, 'e');
  expect(texts()).toEqual(['e']);
});

it('shows a new notice with its own icon for the full time, even if a hide was pending', () => {
  mount();
  show(<Text>🙂</Text>, 'Đang thu');
  wait(1200);
  hide(100);
  show(<Text>🎉</Text>, 'Đang thu');
  wait(1450);
  expect(texts()).toEqual(['Đang thu', '🎉']);
});

it('hides after the requested delay, even if the phase changes meanwhile', () => {
  mount();
  show(undefined, 'Đang thu');
  hide(700);
  wait(650);
  screen.getByRole('alert');
  wait(50);
  expect(screen.toJSON()).toBeNull();
});
