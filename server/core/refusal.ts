/** Thrown anywhere in the server to refuse the current request. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    /** Most refusals are sent with the HTTP status 200, and only the reply's body has their `status`. */
    readonly httpStatus = 200,
    /** The texts of a popup that the app shows in place of the message. */
    readonly data?: object,
  ) {
    super(message);
  }
}

/** Refuses a guest who needs an account to continue. */
export const accountNeeded = () => new Refusal(401, 'Bạn đăng ký tài khoản để học tiếp nhé.');
