import type { ValueOf } from '#/utils/value-of';

/** What a code is for. */
export const OTP_TYPE = { SIGN_UP: 'SIGN_UP', FORGOT_PASSWORD: 'FORGOT_PASSWORD' } as const;
export type OtpPurpose = ValueOf<typeof OTP_TYPE>;
