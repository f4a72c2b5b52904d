import { OTP, type OtpChannel } from '#/constants/server-codes';
import type { ApiResponse, Failure } from '#/services/http/types';
import { isSuccess, toFailure } from '#/store/answer';
import type { ValueOf } from '#/utils/value-of';

import { checkNewPhone, findAccount, sendCodeToPhone } from '../requests/codes';

/** What a code is for. */
export const OTP_TYPE = { SIGN_UP: 'SIGN_UP', FORGOT_PASSWORD: 'FORGOT_PASSWORD' } as const;
export type OtpPurpose = ValueOf<typeof OTP_TYPE>;

/** The result if the check of a phone number has failed, for example without a connection. */
export const EXIT_ERROR = 'EXIT_ERROR';

/** What the server returns about a phone number that the learner can continue with. */
export interface PhoneRecord {
  /** The number as the server has stored it. */
  phone?: string;
  /** The account's e-mail address, if it has one. */
  email?: string;
  /** The ways in which a code can be sent to the number. */
  available_otp_methods?: OtpChannel[];
}

export type PhoneCheckResult =
  /** The learner can continue with the number: it is free, or its account was found. */
  | ({ isExits: false } & PhoneRecord)
  /** The server has refused the number. `message` is its reason. */
  | ({ isExits: true } & Partial<ApiResponse>)
  | { isExits: typeof EXIT_ERROR };

/**
 * Completes the server's record with the number that was checked, if the record has none. Drops
 * `available_otp_methods` if it isn't a list.
 */
const readRecord = (
  { phone, available_otp_methods: ways, ...record }: PhoneRecord,
  asked: string,
): PhoneRecord => ({
  ...record,
  phone: phone || asked,
  available_otp_methods: Array.isArray(ways) ? ways : undefined,
});

const phoneCheck =
  (send: (data: { phone: string }) => Promise<ApiResponse<PhoneRecord | undefined>>) =>
  async (phone: string): Promise<PhoneCheckResult> => {
    try {
      const reply = await send({ phone });
      return isSuccess(reply) && reply.data
        ? { ...readRecord(reply.data, phone), isExits: false }
        : { ...reply, isExits: true };
    } catch {
      return { isExits: EXIT_ERROR };
    }
  };

/** Checks whether a phone number is free for a new account. */
export const onCheckPhonePre = phoneCheck(checkNewPhone);
/** Finds the account of a phone number. */
export const onCheckPhone = phoneCheck(findAccount);

/** Whether plain SMS is the only way to send a code. If so, the learner has nothing to choose. */
export const isOnlySms = (channels?: OtpChannel[]) =>
  channels?.length === 1 && channels[0] === OTP.SMS_BRANDNAME;

interface Sending {
  smsType: OtpPurpose;
  smsServiceProvider: OtpChannel;
  onSuccess?: () => void;
  onFail?: (failure: { response: Failure }) => void;
}

/**
 * Has a code sent to `finalPhone`, a number with its country code. Then calls `onSuccess` or `onFail`.
 * @public
 */
export async function requestOtpBrandName({
  finalPhone,
  smsType,
  smsServiceProvider,
  onSuccess,
  onFail,
}: Sending & { finalPhone: string }): Promise<void> {
  let response: ApiResponse;
  try {
    response = await sendCodeToPhone({
      phone: finalPhone,
      action: smsType,
      isBrandName: true,
      smsServiceProvider,
    });
  } catch (error) {
    onFail?.({ response: toFailure(error) });
    return;
  }
  if (isSuccess(response)) onSuccess?.();
  else onFail?.({ response });
}

/**
 * Has a code sent to a phone number as the learner types it. A leading 0 is replaced by the country code.
 */
export const requestOtp = ({ phoneNumber, ...sending }: Sending & { phoneNumber: string }) =>
  requestOtpBrandName({ ...sending, finalPhone: phoneNumber.replace(/^0/, '+84') });
