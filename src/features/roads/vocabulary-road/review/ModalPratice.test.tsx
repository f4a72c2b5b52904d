import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { pass, renderInHost } from '#/components/testing/render-in-host';

import { ModalPratice, type PraticeHandle } from './ModalPratice';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('calls `handleStop` at every closing, once the learner has pressed "Tôi đã hiểu"', () => {
  const popup = createRef<PraticeHandle>();
  const handleStop = jest.fn();
  renderInHost(<ModalPratice ref={popup} handleStop={handleStop} />);

  const told = [() => screen.getByLabelText('Đóng'), () => screen.getByText('Tôi đã hiểu')]
    .flatMap((way) => [way, () => screen.getByLabelText('Đóng')])
    .map((way) => {
      act(() => popup.current!.onShow());
      pass(1000);
      fireEvent.press(way());
      pass(1000);
      return handleStop.mock.calls.length;
    });
  expect(told).toEqual([0, 0, 1, 2]);
});
