import { OTP, type OtpChannel } from '#/constants/server-codes';

/** Where a plain SMS is the only way to send a code, there is nothing to choose. */
export const isOnlySms = (channels?: OtpChannel[]) =>
  channels?.length === 1 && channels[0] === OTP.SMS_BRANDNAME;
