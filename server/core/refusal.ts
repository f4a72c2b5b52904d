/** Thrown by an interface that says no. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    /** Most refusals travel in a reply that itself succeeded. */
    readonly httpStatus = 200,
    /** What the app shows in place of the message. */
    readonly data?: object,
  ) {
    super(message);
  }
}

/** A guest has come as far as guests can. */
export const accountNeeded = () => new Refusal(401, 'Bạn đăng ký tài khoản để học tiếp nhé.');
