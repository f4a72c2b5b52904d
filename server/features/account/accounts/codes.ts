import { randomInt } from 'node:crypto';

import { OTP, type OtpChannel } from '../../../../src/constants/server-codes';
import type { OtpPurpose } from '../../../../src/features/account/accounts/logic/one-time-codes';
import { Refusal } from '../../../core/refusal';

/** What a one-time code is valid for: one purpose and one phone number, on the device that requested it. */
export interface Claim {
  phone: string;
  device: string;
  purpose: OtpPurpose;
}

interface Code extends Claim {
  digits: string;
  /** When the code expires, in milliseconds since 1970. */
  expires: number;
  triesLeft: number;
  isVerified: boolean;
}

const LIFE = 10 * 60_000;
const TRIES = 5;

/**
 * The codes that have been sent, newest first. They aren't saved, because they expire within minutes anyway.
 */
let codes: Code[] = [];

const find = ({ phone, device, purpose }: Claim) =>
  codes.find(
    (code) =>
      code.phone === phone &&
      code.device === device &&
      code.purpose === purpose &&
      code.expires > Date.now(),
  );

/**
 * Turns a phone number into its local form, which begins with "0". Some requests contain the country code
 * instead.
 */
export const localPhone = (phone: unknown) =>
  String(phone ?? '')
    .replace(/\s/g, '')
    .replace(/^\+?84/, '0');

/**
 * The ways in which a code can be sent to a phone number. They depend on its last digit, so that all cases
 * can be tried out.
 */
export function channelsOf(phone: string): OtpChannel[] {
  if (phone.endsWith('0')) return [OTP.SMS_BRANDNAME];
  if (phone.endsWith('1')) return [OTP.SMS_ZALO, OTP.SMS_VOICE];
  return [OTP.SMS_ZALO, OTP.SMS_VOICE, OTP.SMS_BRANDNAME];
}

/**
 * Creates a code, which replaces the last one for the same claim, and prints it to the console instead of
 * sending it.
 */
export function sendCode(claim: Claim, way: string) {
  const digits = String(randomInt(1_000_000)).padStart(6, '0');
  spendCode(claim);
  codes.unshift({
    ...claim,
    digits,
    expires: Date.now() + LIFE,
    triesLeft: TRIES,
    isVerified: false,
  });
  console.log(`One-time code for ${claim.phone}, by ${way}: ${digits}`);
}

export function verifyCode(claim: Claim, digits: unknown) {
  const code = find(claim);
  if (!code?.triesLeft) throw new Refusal(132, 'Mã xác thực đã hết hạn. Bạn hãy lấy mã mới nhé.');
  if (code.digits !== String(digits)) {
    code.triesLeft -= 1;
    throw new Refusal(131, 'Mã xác thực chưa đúng. Bạn kiểm tra lại nhé.');
  }
  code.isVerified = true;
  code.expires = Date.now() + LIFE;
}

/**
 * Refuses the request unless its code has been verified. Called before an account is created or a password
 * is reset.
 */
export function demandVerifiedCode(claim: Claim) {
  if (find(claim)?.isVerified) return;
  throw new Refusal(133, 'Phiên xác thực đã hết hạn. Bạn hãy lấy mã mới nhé.');
}

export function spendCode(claim: Claim) {
  const spent = find(claim);
  codes = codes.filter((code) => code !== spent && code.expires > Date.now());
}

/** The last code that was sent to a phone number. Tests read it in place of the learner. */
export const lastCode = (phone: string, device: string) =>
  codes.find((code) => code.phone === phone && code.device === device)?.digits;
