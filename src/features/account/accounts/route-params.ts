import { SCREEN_NAME } from '#/constants/route-names';
import type { OtpChannel } from '#/constants/server-codes';

import type { OtpPurpose, PhoneRecord } from './logic/one-time-codes';
import type { SignUpReply } from './requests/signing-in';

/** The parameters with which `PopupRegister` and similar popups open the sign-up or the sign-in. */
export interface RegisterParams {
  /** "REGISTER", or "STAGES_SCREEN" if the guest came from the list of stages. */
  type?: string;
  screenName?: string;
  params?: object;
}

/** The parameters of the screen where the learner enters a code that was sent to their phone. */
export interface CodeParams {
  phone: string;
  smsType: OtpPurpose;
  sms_service_provider: OtpChannel;
  /** The code was sent by plain SMS, so the screen offers no other way. */
  onlySms: boolean;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.REGISTER_SCREEN]: RegisterParams | undefined;
    [SCREEN_NAME.LOGIN_SCREEN]: (RegisterParams & { phone?: string }) | undefined;
    [SCREEN_NAME.CONFIRM_OTP_SCREEN]: CodeParams;
    [SCREEN_NAME.CONFIRM_OTP_EMAIL_SCREEN]: { phone: string; email: string };
    /** Without `smsType`, for example after a code by e-mail, the screen resets the password. */
    [SCREEN_NAME.UPDATE_PASSWORD_SCREEN]: Pick<CodeParams, 'phone'> &
      Partial<Pick<CodeParams, 'smsType' | 'sms_service_provider'>>;
    [SCREEN_NAME.REGISTER_SUCCESS_SCREEN]: { customData?: SignUpReply };
    /** The account that was found. */
    [SCREEN_NAME.FORGOT_PASSWORD_SCREEN]: PhoneRecord;
  }
}
