import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { popupCantLearnRef, popupLookRef } from '#/components/overlay-refs';
import { pass, renderInHost } from '#/components/testing/render-in-host';
import { showError } from '#/components/toasts/toast-facade';
import { navigate } from '#/services/navigation';

import type { LockState, requestLockState } from './lock-state';
import { PopupCantLearn } from './PopupCantLearn';
import { PopupLook } from './PopupLook';

const mockSend = jest.fn();
jest.mock('#/store/use-request', () => ({ useRequest: () => [mockSend, false] }));
jest.mock('#/services/navigation');
let mockIsStillHere = true;
jest.mock('#/services/in-front', () => ({ markVisit: () => () => mockIsStillHere }));
jest.mock('#/components/toasts/toast-facade');

/** How long a window takes to open or to close, in milliseconds. */
const SETTLED = 500;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const press = (name: string) => {
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!);
  pass(SETTLED);
};

function open(popup: ReactElement, show: () => void) {
  const { store } = renderInHost(popup);
  act(show);
  pass(SETTLED);
  return store;
}

const next = { lesson_id: 9, name_en: 'No sugar', name_vi: 'Không đường nhé' };

function openLocked(lock: LockState) {
  open(<PopupLook />, () => popupLookRef.current?.onShow({ lesson_id: 12 }));
  const [request] = mockSend.mock.lastCall as Parameters<typeof requestLockState>;
  expect(request.data).toEqual({ lesson_id: 12 });
  expect(screen.queryByText('Học ngay')).toBeNull();
  act(() => request.onSuccess?.(lock));
  pass(SETTLED);
}

it.each([
  [true, 'COMMUNICATE_OUTLINE_SCREEN'],
  [false, 'COMMUNICATE_STUDY_SCREEN'],
])(
  'offers the lesson that comes before a locked review, and opens it (with an outline: %s)',
  (has_outline, route) => {
    openLocked({ number_of_remaining_lesson: 3, suggest_lesson: { ...next, has_outline } });
    screen.getByText('Vẫn còn 3 bài học phải hoàn thành để mở khoá bài ôn tập');
    screen.getByText('No sugar');
    press('Học ngay');
    expect(screen.queryByText('Học ngay')).toBeNull();
    expect(navigate).toHaveBeenCalledWith(route, expect.objectContaining({ lesson_id: 9 }));
  },
);

it("says that lessons are left to do before a locked review, even if the server doesn't say which", () => {
  openLocked({ suggest_lesson: {} });
  screen.getByText('Vẫn còn bài học phải hoàn thành để mở khoá bài ôn tập');
  expect(screen.queryByText('Học ngay')).toBeNull();
});

it.each([
  [{ status: 500, message: 'Thử lại sau' }, [[{ title: 'Thử lại sau' }]]],
  [{ status: 448, message: 'Máy khác đã đăng nhập' }, []],
])(
  'shows why a locked review could not be checked, unless the learner has been signed out: %j',
  (failure, toasts) => {
    jest.mocked(showError).mockClear();
    open(<PopupLook />, () => popupLookRef.current?.onShow({ lesson_id: 12 }));
    act(() => mockSend.mock.lastCall[0].onFail(failure));
    expect(jest.mocked(showError).mock.calls).toEqual(toasts);
  },
);

it('says nothing about a locked review once the learner is on another screen', () => {
  open(<PopupLook />, () => popupLookRef.current?.onShow({ lesson_id: 12 }));
  const [request] = mockSend.mock.lastCall as Parameters<typeof requestLockState>;
  mockIsStillHere = false;
  act(() => request.onSuccess?.({ number_of_remaining_lesson: 3, suggest_lesson: next }));
  act(() => request.onFail?.({ status: 500, message: 'Thử lại sau' }));
  pass(SETTLED);
  mockIsStillHere = true;
  expect(screen.queryByText('Học ngay')).toBeNull();
  expect(showError).not.toHaveBeenCalled();
});

it('lets the learner close the popup of a locked review without opening a lesson', () => {
  openLocked({ number_of_remaining_lesson: 3, suggest_lesson: next });
  press('Đóng');
  expect(screen.queryByText('Học ngay')).toBeNull();
  expect(navigate).not.toHaveBeenCalled();
});

it.each(['Mình đã hiểu', 'Đóng'])(
  'keeps players paused until the popup about the very first lesson is closed with "%s"',
  (way) => {
    const store = open(<PopupCantLearn />, () => popupCantLearnRef.current?.onShow());
    screen.getByText('Chưa học được rồi!');
    expect(store.getState().app.isModalShow).toBe(true);
    press(way);
    expect(store.getState().app.isModalShow).toBe(false);
  },
);
