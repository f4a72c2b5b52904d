/*
 * Runs sample texts through `errorsOf` with the form schemas, and through the phone number check,
 * and compares the exact results. The order of the rules matters here, because only the first
 * broken one is reported.
 */
import {
  CHANGE_PASSWORD_SCHEMA,
  errorsOf,
  isVietnamesePhoneNumberValid,
  LOGIN_SCHEMA,
  PROFILE_SCHEMA,
} from './schemas';

/**
 * The two messages differ only in the final full stop, which tells the lower limit's rule from the
 * upper one's.
 */
const tooShort = 'Sai định dạng số điện thoại.';
const tooLong = 'Sai định dạng số điện thoại';

// Lengths 8, 9, 14 and 15 lie on both sides of the limits.
test.each([
  ['', 'Vui lòng nhập số điện thoại'],
  ['09123456', tooShort],
  ['091234567', undefined],
  ['09123456789012', undefined],
  ['091234567890123', tooLong],
])('the error for a sign-in with the number "%s" is: %s', (username, error) => {
  expect(errorsOf(LOGIN_SCHEMA, { username, password: 'x' })).toEqual(
    error ? { username: error } : {},
  );
});

test.each([
  ['', 'Bạn chưa nhập email'],
  ['an@lumora', 'Địa chỉ email không hợp lệ'],
  ['an @lumora.vn', 'Địa chỉ email không hợp lệ'],
  ['minh.an+1@hoc.lumora.vn', undefined],
])('the error for a profile with the e-mail address "%s" is: %s', (email, error) => {
  expect(errorsOf(PROFILE_SCHEMA, { username: 'An', email }).email).toBe(error);
});

// Two empty texts are equal, so they pass the comparison and break only the rule against an empty
// field.
test.each([
  ['mới', '', 'Nhập lại mật khẩu không khớp'],
  ['', '', 'Bạn chưa nhập lại mật khẩu'],
  ['mới', 'mới', undefined],
])(
  'the error for the new password "%s", repeated as "%s", is: %s',
  (passwordNew, rePasswordNew, error) => {
    const values = { passwordOld: 'cũ', passwordNew, rePasswordNew };
    expect(errorsOf(CHANGE_PASSWORD_SCHEMA, values).rePasswordNew).toBe(error);
  },
);

test.each([
  ['0912345678', true],
  ['091234567', false],
  ['09123456789', false],
  ['1912345678', false],
  ['+84912345678', false],
  ['84912345678', false],
  ['0912345678x', false],
  // Only a letter or a digit after the number makes it invalid.
  ['0912345678.', true],
  ['', false],
])('%p is a valid phone number: %p', (text, isValid) =>
  expect(isVietnamesePhoneNumberValid(text)).toBe(isValid),
);
