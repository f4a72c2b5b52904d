import { settings } from '#/constants/settings';

import { decrypt } from './decrypt';

/** The messages that learners read for the server's statuses. */
export const MESSAGE_CODES = {
  CODE_200: 'SUCCESS',
  CODE_100: 'Dữ liệu không được trống!',
  CODE_401: 'Bạn đã thử quá nhiều. Vui lòng thử lại sau 10 phút.',
  CODE_404: 'App có chút vấn đề, bạn thử lại xem ạ :(',
  CODE_447: 'Tài khoản của bạn đã bị xoá, xin vui lòng liên hệ bộ phận CSKH',
  CODE_448:
    'Có một thiết bị lạ vừa đăng nhập vào tài khoản của em. Nếu không phải là em, thì em hãy nhanh chóng đăng nhập lại và đổi mật khẩu ngay nhé.\\n- From Nessa Tavrin',
  CODE_452: 'Bạn chưa có quyền truy cập vào đây rồi :(',
  CODE_500: 'App đang trở gió, bị ốm mất rồi, bạn thử lại sau ít phút nha :heart:',
  CODE_503: 'App đang trở gió, bị ốm mất rồi, bạn thử lại sau ít phút nha :heart:',
  CODE_504: 'App đang xử lý thông tin hơi lâu, bạn chờ xíu nha ^_^',
} as const;

/** The statuses of replies that the app treats specially. */
export const ERROR_CODES = {
  SUCCESS: '200',
  EMPTY_FIELD: '100',
  WRONG: '404',
  CODE_401: 401,
  CODE_429: 429,
  CODE_447: 447,
  CODE_448: 448,
} as const;

type Status = number | string;

/** The fields that are read from a reply's body, or from the record that was scrambled in it. */
export interface JudgedReply {
  status?: Status;
  success?: unknown;
  data?: unknown;
}

/** The result of `checkErrorCode`. A success has a `message` too. */
export interface CheckErrorCodeResult<Response> {
  message?: Status;
  response: Response;
}
export interface UnscrambledResult<Content> extends CheckErrorCodeResult<Content> {
  audio: Content | null;
}

/** The message for a status, or the status itself if there is no message for it. */
export function getErrorMessage<S extends Status | null | undefined>(status: S): S | string {
  const texts: Record<string, string> = MESSAGE_CODES;
  return texts[`CODE_${status}`] ?? status;
}

const innerStatus = ({ data }: JudgedReply) => (data as JudgedReply | null | undefined)?.status;

function messageOf(reply: JudgedReply) {
  if (String(reply.status) === ERROR_CODES.SUCCESS) return MESSAGE_CODES.CODE_200;
  const inner = innerStatus(reply);
  if (reply.success === true && !inner) return MESSAGE_CODES.CODE_200;
  return getErrorMessage(inner || reply.status);
}

/**
 * Picks the message for a reply. With `isScrambled`, the reply's `data` is unscrambled first, and the record
 * inside decides. Throws if that text can't be read. If there is no record, throws the reply itself: that is a
 * failed request, while an `Error` would be reported as a fault of the app.
 */
export function checkErrorCode<Reply extends JudgedReply>(
  reply: Reply,
  isScrambled?: false,
): CheckErrorCodeResult<Reply>;
export function checkErrorCode<Content extends JudgedReply>(
  reply: JudgedReply,
  isScrambled: true,
): UnscrambledResult<Content>;
export function checkErrorCode(reply: JudgedReply, isScrambled = false) {
  if (!isScrambled) return { message: messageOf(reply), response: reply };

  const { data } = reply;
  const record = data ? decrypt<JudgedReply | null>(settings.KEY_XOR_ENCODE, data as string) : null;
  if (!record) throw reply;
  if (record.success) return { message: MESSAGE_CODES.CODE_200, response: record, audio: record };
  const message = getErrorMessage(innerStatus(record) || record.status);
  return { message, response: record, audio: null };
}
