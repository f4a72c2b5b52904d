import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { useSharedValue } from 'react-native-reanimated';

import { pass, renderInHost } from '#/components/testing/render-in-host';

import { FooterFinishTask } from './FooterFinishTask';
import { ModalFinish, type ModalFinishHandle } from './ModalFinish';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['Tạm dừng', 1],
  ['Học tiếp', 0],
  ['Đóng', 0],
])('after two presses of "%s", ends the talk %d time(s)', (name, times) => {
  const question = createRef<ModalFinishHandle>();
  const handleFinish = jest.fn();
  renderInHost(<ModalFinish ref={question} handleFinish={handleFinish} />);
  act(() => question.current?.handleUpdateVisible(true));
  pass(1000);
  const button = screen.getByRole('button', { name });
  fireEvent.press(button);
  fireEvent.press(button);
  pass(1000);
  expect(handleFinish).toHaveBeenCalledTimes(times);
  expect(screen.queryByText('Bạn thực sự muốn thoát?')).toBeNull();
});

function Footer({ entrance, ...way }: { entrance: number; isShowFinish?: true; continueData?: 9 }) {
  return (
    <FooterFinishTask timingAnimation={useSharedValue(entrance)} onFinish={jest.fn()} {...way} />
  );
}

it.each([
  ['Xem kết quả', {}],
  ['Hoàn thành', { isShowFinish: true }],
  ['Tiếp tục', { isShowFinish: true, continueData: 9 }],
] as const)('offers the way on "%s" at the end of a talk', (name, way) => {
  renderInHost(<Footer entrance={1} {...way} />);
  pass(100);
  expect(screen.getByRole('button', { name })).toBeOnTheScreen();
});

it('has no button while the footer is below the screen', () => {
  renderInHost(<Footer entrance={0} />);
  pass(100);
  expect(screen.queryByRole('button')).toBeNull();
});
