import { OTP, type OtpChannel } from '#/constants/server-codes';
import type { ApiResponse, Failure } from '#/services/http/types';
import { isSuccess, toFailure } from '#/store/answer';
import type { ValueOf } from '#/utils/value-of';

import { checkNewPhone, findAccount, sendCodeToPhone } from '../requests/codes';

/** What a code is for. */
export const OTP_TYPE = { SIGN_UP: 'SIGN_UP', FORGOT_PASSWORD: 'FORGOT_PASSWORD' } as const;
export type OtpPurpose = ValueOf<typeof OTP_TYPE>;

/** The question about a phone number got no answer. */
export const EXIT_ERROR = 'EXIT_ERROR';

/** What the server tells of a phone number that may go on. */
export interface PhoneRecord {
  /** As the server holds it. */
  phone?: string;
  /** The account's address, where it has one. */
  email?: string;
  /** The ways in which a code can reach the number. */
  available_otp_methods?: OtpChannel[];
}

export type PhoneCheckResult =
  /** The number may go on: it is free, or its account is found. */
  | ({ isExits: false } & PhoneRecord)
  /** Refused, with the server's reason as `message`. */
  | ({ isExits: true } & Partial<ApiResponse>)
  | { isExits: typeof EXIT_ERROR };

/** A reply need not repeat the number, nor name a way to reach it. */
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

/** Whether a number is free for a new account. */
export const onCheckPhonePre = phoneCheck(checkNewPhone);
/** Finds the account of a number. */
export const onCheckPhone = phoneCheck(findAccount);

/** Where a plain SMS is the only way to send a code, there is nothing to choose. */
export const isOnlySms = (channels?: OtpChannel[]) =>
  channels?.length === 1 && channels[0] === OTP.SMS_BRANDNAME;

interface Sending {
  smsType: OtpPurpose;
  smsServiceProvider: OtpChannel;
  onSuccess?: () => void;
  onFail?: (failure: { response: Failure }) => void;
}

/** Has a code sent to a number in its international form. One of the callbacks runs, once. */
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

/** Has a code sent to a number as the learner types it. */
export const requestOtp = ({ phoneNumber, ...sending }: Sending & { phoneNumber: string }) =>
  requestOtpBrandName({ ...sending, finalPhone: phoneNumber.replace(/^0/, '+84') });
