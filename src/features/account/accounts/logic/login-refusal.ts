import type { Failure } from '#/services/http/types';
import { ERROR_CODES } from '#/utils/reply';

const TROUBLE = 'The Lumora đang có lỗi, bạn chờ chút nhé😕.';
const UNKNOWN_PHONE = 'Số điện thoại chưa được đăng ký';
const WRONG_PHONE = 'Sai định dạng số điện thoại';
const WRONG_ACCOUNT = 'Ôi. Sai thông tin tài khoản rồi bạn ơi 😥';

const TOASTED = [ERROR_CODES.CODE_447, ERROR_CODES.CODE_448, ERROR_CODES.CODE_429].map(String);

/**
 * Reads why the server has refused a sign-in. `isForToast` is true if the reason isn't shown under a field.
 */
export function readRefusal({ status, message, data }: Failure) {
  const inner = (data as { message?: unknown } | null | undefined)?.message;
  const shown = inner || message;
  const text = typeof shown === 'string' ? shown : '';

  const isUnknownPhone =
    String(status) === String(ERROR_CODES.CODE_401) &&
    String(message || inner)
      .toLowerCase()
      .includes('số điện thoại chưa');
  if (isUnknownPhone || TOASTED.includes(String(status))) {
    return { text: text || TROUBLE, isForToast: true };
  }
  // An empty text also goes into a toast, which then says whether the device is offline.
  return { text, isForToast: !Object.values(refusedFields(text)).some(Boolean) };
}

/** Turns the server's message into the errors that are shown under the fields. */
export const refusedFields = (text: string) => ({
  username: text === UNKNOWN_PHONE ? text : text.includes(WRONG_PHONE) ? WRONG_PHONE : undefined,
  password: text === WRONG_ACCOUNT ? 'Sai mật khẩu' : undefined,
});

/** For each field, the server's messages that disappear when the learner types in it. */
export const TAKEN_BACK = {
  username: [UNKNOWN_PHONE, WRONG_PHONE],
  password: [WRONG_ACCOUNT],
};
