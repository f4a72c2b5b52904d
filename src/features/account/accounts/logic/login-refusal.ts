import type { Failure } from '#/services/http/types';
import { ERROR_CODES } from '#/utils/reply';

const TROUBLE = 'The Lumora đang có lỗi, bạn chờ chút nhé😕.';
const UNKNOWN_PHONE = 'Số điện thoại chưa được đăng ký';
const WRONG_PHONE = 'Sai định dạng số điện thoại';
const WRONG_ACCOUNT = 'Ôi. Sai thông tin tài khoản rồi bạn ơi 😥';

const TOASTED = [ERROR_CODES.CODE_447, ERROR_CODES.CODE_448, ERROR_CODES.CODE_429].map(String);

/** Why the server signs nobody in, and whether a toast says it: no field of the form does. */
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
  // Without a text, the toast says how the connection is.
  return { text, isForToast: !Object.values(refusedFields(text)).some(Boolean) };
}

/** The server's words as they stand under a field. */
export const refusedFields = (text: string) => ({
  username: text === UNKNOWN_PHONE ? text : text.includes(WRONG_PHONE) ? WRONG_PHONE : undefined,
  password: text === WRONG_ACCOUNT ? 'Sai mật khẩu' : undefined,
});

/** Typing in a field takes back exactly these. */
export const TAKEN_BACK = {
  username: [UNKNOWN_PHONE, WRONG_PHONE],
  password: [WRONG_ACCOUNT],
};
