type Values<Field extends string> = Record<Field, string>;
type Rule<Field extends string> = [
  isMet: (text: string, values: Partial<Values<Field>>) => boolean,
  message: string,
];
/** The rules of each field. The learner sees the message of the first rule that the text breaks. */
type Schema<Field extends string> = Record<Field, Rule<Field>[]>;

const isFilled = (text: string) => text !== '';
const isEmail = (text: string) => !text || /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text);

/**
 * Whether a text is a Vietnamese phone number without its country code: a 0 and nine more digits. Whatever
 * follows a space or a punctuation mark is ignored.
 */
export const isVietnamesePhoneNumberValid = (text: string) => /^0\d{9}\b/.test(text);

export const LOGIN_SCHEMA: Schema<'username' | 'password'> = {
  username: [
    [isFilled, 'Vui lòng nhập số điện thoại'],
    [({ length }) => length >= 9, 'Sai định dạng số điện thoại.'],
    [({ length }) => length <= 14, 'Sai định dạng số điện thoại'],
  ],
  password: [[isFilled, 'Vui lòng nhập mật khẩu']],
};

export const PROFILE_SCHEMA: Schema<'username' | 'email'> = {
  username: [[isFilled, 'Bạn chưa nhập Họ và Tên']],
  email: [
    [isEmail, 'Địa chỉ email không hợp lệ'],
    [isFilled, 'Bạn chưa nhập email'],
  ],
};

export const CHANGE_PASSWORD_SCHEMA: Schema<'passwordOld' | 'passwordNew' | 'rePasswordNew'> = {
  passwordOld: [[isFilled, 'Bạn chưa nhập mật khẩu']],
  passwordNew: [[isFilled, 'Bạn chưa nhập mật khẩu']],
  rePasswordNew: [
    [(text, { passwordNew }) => text === passwordNew, 'Nhập lại mật khẩu không khớp'],
    [isFilled, 'Bạn chưa nhập lại mật khẩu'],
  ],
};

/**
 * Returns an error for each field whose text breaks a rule: the message of the first such rule. Fields whose
 * text is undefined are skipped.
 */
export function errorsOf<Field extends string>(
  schema: Schema<Field>,
  values: Partial<Values<Field>>,
) {
  const errors: Partial<Values<Field>> = {};
  for (const field in schema) {
    const text = values[field];
    if (text === undefined) continue;
    const broken = schema[field].find(([isMet]) => !isMet(text, values));
    if (broken) errors[field] = broken[1];
  }
  return errors;
}
