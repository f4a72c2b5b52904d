import type { OtpChannel } from '#/constants/server-codes';
import { deviceFacts } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';

import type { OtpPurpose, PhoneRecord } from '../logic/one-time-codes';

interface CodeRequest {
  phone: string;
  action: OtpPurpose;
  isBrandName: boolean;
  smsServiceProvider: OtpChannel;
}

interface CodeCheck {
  phone: string;
  otp: string;
  action: OtpPurpose;
  sms_service_provider: OtpChannel;
}

const USER = '/usersv/api/v1/user';

export const findAccount = (data: { phone: string }) =>
  api.authGetLearn<PhoneRecord | undefined>(`${USER}/search`, data);

export const checkNewPhone = (data: { phone: string }) =>
  api.authGetLearn<PhoneRecord | undefined>(`${USER}/pre-sign-up`, data);

export const sendCodeToPhone = ({ phone, action, isBrandName, smsServiceProvider }: CodeRequest) =>
  api.authPutLearn(`${USER}/send-otp-sms`, {
    phone,
    action,
    is_brandname: isBrandName,
    sms_service_provider: smsServiceProvider,
  });

/** Finds the account of a phone number. No screen uses it. @public */
export const searchPhone = request('SEARCH_PHONE', { send: findAccount });
/** Checks whether a phone number is free for a new account. No screen uses it. @public */
export const preSignUp = request('PRE_SIGN_UP', { send: checkNewPhone });
/** Has a code sent to a phone. No screen uses it. @public */
export const sendSmsOTP = request('SEND_SMS_OTP', { send: sendCodeToPhone });

/** Has a code sent by e-mail. */
export const sendOTP = request('SEND_OTP', {
  send: ({ phone, type }: { phone: string; type?: string }) =>
    api.authPutLearn(`${USER}/send-otp-to-email`, { phone, type }),
});

/** Tells the server that a code has been requested. No screen uses it. @public */
export const saveHistory = request('SAVE_HISTORY', {
  send: ({ phone, verification_id }: { phone: string; verification_id: string }) =>
    api.authPutLearn(`${USER}/sms-firebase-request-history`, { phone, type: verification_id }),
});

export const verifyOTPSMS = request('VERIFY_OTP_SMS', {
  send: (data: CodeCheck) => api.authPutLearn(`${USER}/verify-otp-sms`, data),
});

export const verifyOTPMail = request('VERIFY_OTP_MAIL', {
  send: (data: { phone: string; otp: string }) =>
    api.authPutLearn(`${USER}/verify-otp-email`, data),
});

/** Tells the server that a code has been requested, and on which device. No screen uses it. @public */
export const requestTrackingSMS = (data: { phone: string; type: string }) =>
  api.post('usersv/api/v1/user/send-otp-all-history', { ...data, ...deviceFacts });
