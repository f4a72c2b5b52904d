import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { SCREEN_NAME } from '#/constants/route-names';
import { savePopup } from '#/features/course/learn-feed/save-popup';
import { setRoot } from '#/services/navigation';

import { CreateOwnLessonModal, type OwnLessonHandle } from './CreateOwnLessonModal';

jest.mock('#/services/navigation', () => ({ setRoot: jest.fn(), getCurrentRoute: jest.fn() }));
jest.mock('#/features/course/learn-feed/save-popup');

const modal = createRef<OwnLessonHandle>();

function show() {
  act(() => modal.current?.show());
  pass(1000);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(savePopup).mockRejectedValue({ status: 500 });
  renderInHost(<CreateOwnLessonModal ref={modal} />);
  show();
});
afterEach(() => jest.useRealTimers());

it('opens the screen for making a lesson once the popup has closed', () => {
  fireEvent.press(screen.getByText('Tự tạo bài học của mình'));
  expect(setRoot).not.toHaveBeenCalled();
  pass(1000);
  expect(setRoot).toHaveBeenCalledWith(SCREEN_NAME.CREATE_OWN_LESSON_SCREEN);
});

it('confirms a refusal, closes after a while, and doesn’t ask again', () => {
  // A tap beside the popup can't close it before the learner has chosen.
  expect(screen.queryByLabelText('Đóng')).toBeNull();
  fireEvent.press(screen.getByText('Đi loanh quanh xem có gì'));
  expect(screen.getByText('Đã hiểu, mình vẫn ở tab Learn chờ bạn nhé!')).toBeTruthy();
  pass(5000);
  pass(1000);
  expect(screen.queryByText(/Đã hiểu/)).toBeNull();

  show();
  expect(screen.queryByText('Tự tạo bài học của mình')).toBeNull();
  fireEvent.press(screen.getByLabelText('Đóng'));
  pass(1000);
  expect(screen.queryByText(/Đã hiểu/)).toBeNull();
  expect(setRoot).not.toHaveBeenCalled();
});
