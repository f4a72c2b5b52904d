import DateTimePicker from '@react-native-community/datetimepicker';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import type { PermissionStatus } from '#/platform/microphone/mic-permission';
import { readNotificationPermission } from '#/platform/push/notification-permission';
import { openLearnHome } from '#/services/navigation';

import { _registerNotify, tellWhereRemindersCome } from '../register';
import { ModalPickTime, type ModalPickTimeHandle } from './ModalPickTime';

jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ top: 0, right: 0, bottom: 0, left: 0 }),
}));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/platform/push/notification-permission', () => ({
  readNotificationPermission: jest.fn(),
}));
jest.mock('#/services/navigation', () => ({
  ...jest.requireActual('#/services/navigation'),
  openLearnHome: jest.fn(),
}));
jest.mock('../register', () => ({
  _registerNotify: jest.fn(),
  tellWhereRemindersCome: jest.fn(),
}));

const NOW = new Date(2026, 0, 5, 19, 30);
const PICKED = new Date(2026, 0, 5, 7, 5);
const picker = createRef<ModalPickTimeHandle>();
const submit = jest.fn();

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  jest.clearAllMocks();
});

function open(permission: PermissionStatus) {
  jest.mocked(readNotificationPermission).mockResolvedValue(permission);
  renderInHost(<ModalPickTime ref={picker} handleSubmitPickTime={submit} />);
  act(() => picker.current?.handlehSow([{ data: { text: 'When?' } }]));
  pass(1000);
}

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await act(async () => {});
  pass(1000);
  await act(async () => {});
  pass(1000);
}

const turnWheel = () =>
  act(() => screen.UNSAFE_getByType(DateTimePicker).props.onValueChange({}, PICKED));

it.each([
  ['granted', 0],
  ['unavailable', 1],
] as const)(
  'returns the chosen time if the permission for notifications is %s',
  async (permission, notices) => {
    open(permission);
    expect(screen.getByText('When?')).toBeOnTheScreen();
    turnWheel();
    await press('OK');
    expect(submit.mock.calls).toEqual([[PICKED]]);
    expect(tellWhereRemindersCome).toHaveBeenCalledTimes(notices);
    expect(openLearnHome).not.toHaveBeenCalled();
  },
);

it('shows the time that the learner chose before when it opens again', async () => {
  open('granted');
  turnWheel();
  await press('OK');
  act(() => picker.current?.handlehSow([]));
  pass(1000);
  expect(screen.UNSAFE_getByType(DateTimePicker).props.value).toEqual(PICKED);
  await press('OK');
  expect(submit.mock.calls).toEqual([[PICKED], [PICKED]]);
});

it.each([true, false])(
  'returns the time after the phone has asked about notifications (allowed: %s)',
  async (isAllowed) => {
    open('denied');
    jest.mocked(_registerNotify).mockResolvedValueOnce(isAllowed);
    turnWheel();
    await press('OK');
    await press('Bật ngay');
    expect(submit.mock.calls).toEqual([[PICKED]]);
    expect(openLearnHome).not.toHaveBeenCalled();
  },
);

it("returns the time only once notifications are allowed, if only the phone's settings can help", async () => {
  open('blocked');
  jest.mocked(_registerNotify).mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  await press('OK');
  await press('Bật ngay');
  expect(submit).not.toHaveBeenCalled();
  await press('OK');
  await press('Bật ngay');
  expect(submit.mock.calls).toEqual([[NOW]]);
});

it.each([['Để sau'], ['Đóng']])('leads home if the learner closes it with "%s"', async (way) => {
  open('denied');
  if (way === 'Để sau') await press('OK');
  await press(way);
  expect(openLearnHome).toHaveBeenCalledTimes(1);
  expect(submit).not.toHaveBeenCalled();
});

it("doesn't lead home if `handleHide` is called while it is closed", () => {
  renderInHost(<ModalPickTime ref={picker} handleSubmitPickTime={submit} />);
  act(() => picker.current?.handleHide());
  pass(1000);
  expect(openLearnHome).not.toHaveBeenCalled();
});
