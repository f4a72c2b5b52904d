/*
 * Tests what the sign-in screen sends and how it shows a refusal. `open` renders it with a store
 * that merely records the `login` payloads, so no request goes out and a test answers by calling
 * `onFail` itself. One test runs through a table that pairs failures with outcomes, and another
 * covers the validation before anything is sent.
 */
import { configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { showError } from '#/components/toasts/toast-facade';
import type { Failure } from '#/services/http/types';
import type { RequestPayload } from '#/store/answer';

import { login, type SignIn, type SignInReply } from '../requests/signing-in';
import LoginScreen from './LoginScreen';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The screen is rendered without a navigator, so its route comes from here. The number fills in
  // the phone field, which is why the refusal test types only a password.
  useRoute: () => ({ params: { phone: '0912345678' } }),
  useIsFocused: () => true,
}));
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));
jest.mock('#/components/toasts/toast-facade', () => ({ showError: jest.fn() }));

beforeEach(() => {
  jest.useFakeTimers();
  // The refusal test compares the full list of `showError` calls, so those of earlier rows must be
  // gone.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

function open() {
  const asked: RequestPayload<SignIn, SignInReply>[] = [];
  const store = configureStore({
    reducer: (state: null = null, action: UnknownAction) => {
      if (login.match(action)) asked.push(action.payload);
      return state;
    },
    // Without the default middleware, Redux Toolkit doesn't complain about the callbacks in the
    // payload, which can't be serialized.
    middleware: () => new Tuple(),
  });
  render(
    <Provider store={store}>
      <LoginScreen />
    </Provider>,
  );
  const phone = screen.getByPlaceholderText('Nhập số điện thoại của bạn');
  const password = screen.getByPlaceholderText('Nhập mật khẩu');
  const submit = () => fireEvent.press(screen.getByRole('button', { name: 'Đăng nhập' }));
  return { asked, phone, password, submit };
}

const WRONG_ACCOUNT = 'Ôi. Sai thông tin tài khoản rồi bạn ơi 😥';
const UNKNOWN = 'Số điện thoại chưa được đăng ký';
const WRONG_PHONE = 'Sai định dạng số điện thoại';
/**
 * Never part of a failure below, only an expected toast: the screen has to supply this text itself
 * for 448 and 429, which come without a message.
 */
const TROUBLE = 'The Lumora đang có lỗi, bạn chờ chút nhé😕.';
const TOO_OFTEN = 'Bạn truy cập quá số lần cho phép. Xin vui lòng chờ trong giây lát';

/**
 * What the learner sees after a refusal: an error on the form, or a toast with this title. The error
 * disappears when the learner types in the field `takenBackIn`.
 */
type Outcome = { form?: string; takenBackIn?: 'phone' | 'password'; toast?: string };

/**
 * The status matters as well as the message: `UNKNOWN` with status 100 belongs on the form, but
 * with 401 in a toast. A row without `toast` demands that none appears, whereas an empty `toast`
 * demands a call with an empty title.
 */
const refusals: [string, Failure, Outcome][] = [
  [
    'wrong password',
    { status: 100, message: WRONG_ACCOUNT },
    { form: 'Sai mật khẩu', takenBackIn: 'password' },
  ],
  [
    'wrong password, as HTTP 401',
    { status: 401, data: { message: WRONG_ACCOUNT } },
    { form: 'Sai mật khẩu', takenBackIn: 'password' },
  ],
  ['unknown number', { status: 100, message: UNKNOWN }, { form: UNKNOWN, takenBackIn: 'phone' }],
  ['unknown number, as HTTP 401', { status: 401, data: { message: UNKNOWN } }, { toast: UNKNOWN }],
  [
    'malformed number',
    { status: 100, message: WRONG_PHONE },
    { form: WRONG_PHONE, takenBackIn: 'phone' },
  ],
  ['malformed number, with a full stop', { message: `${WRONG_PHONE}.` }, { form: WRONG_PHONE }],
  ['deleted account', { status: '447', message: 'Đã xoá' }, { toast: 'Đã xoá' }],
  ['signed in elsewhere', { status: 448 }, { toast: TROUBLE }],
  ['quota used up', { status: 429, data: null }, { toast: TROUBLE }],
  ['too many attempts', { status: 100, message: TOO_OFTEN }, { toast: TOO_OFTEN }],
  ['no connection', { problem: 'NETWORK_ERROR' }, { toast: '' }],
];

test.each(refusals)('shows a refusal: %s', (_name, failure, { form, takenBackIn, toast }) => {
  const { asked, phone, password, submit } = open();
  fireEvent.changeText(password, 'bí mật');
  submit();
  // The space in the typed password is gone from what is sent.
  expect(asked[0]?.data).toMatchObject({ phone: '0912345678', password: 'bímật' });
  expect(password.props.editable).toBe(false);

  act(() => asked[0]?.onFail?.(failure));
  expect(password.props.editable).toBe(true);
  // Matches the beginnings of the possible form errors, so an error other than the expected one is
  // found too.
  const errors = () => screen.queryAllByText(/^(Sai|Số điện thoại chưa|Bạn truy cập)/);
  expect(errors().map(({ props }) => props.children)).toEqual(form ? [form] : []);
  expect(jest.mocked(showError).mock.calls).toEqual(
    toast === undefined ? [] : [[{ title: toast }]],
  );

  // Types first in the field that must leave the error alone, then in the other. For an unknown
  // number, the password comes first and the error stays, then the phone removes it. Without
  // `takenBackIn`, an error on the form has to outlast both changes.
  fireEvent.changeText(takenBackIn === 'phone' ? password : phone, '0987654321');
  expect(errors()).toHaveLength(form ? 1 : 0);
  fireEvent.changeText(takenBackIn === 'phone' ? phone : password, '0987654321');
  expect(errors()).toHaveLength(form && !takenBackIn ? 1 : 0);
});

it('shows that the number is invalid only when the learner submits the form, and then sends nothing', () => {
  const { asked, phone, password, submit } = open();
  // The password is still empty, and neither the button nor the keyboard may bring up a message
  // about it.
  submit();
  fireEvent(password, 'submitEditing');
  expect(screen.queryByText('Vui lòng nhập mật khẩu')).toBeNull();

  fireEvent.changeText(password, 'x');
  fireEvent.changeText(phone, '0912 345 6');
  expect(screen.queryByText('Sai định dạng số điện thoại.')).toBeNull();
  submit();
  expect(screen.getByText('Sai định dạng số điện thoại.')).toBeOnTheScreen();
  // Covers the three attempts so far: two without a password and one with a number of eight
  // digits.
  expect(asked).toEqual([]);

  // Spaces don't make a number invalid: these ten digits pass. Submitting from the keyboard sends
  // the form just as the button does.
  fireEvent.changeText(phone, '0912 345 678');
  fireEvent(password, 'submitEditing');
  expect(asked).toHaveLength(1);
});
