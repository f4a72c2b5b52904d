import { randomInt } from 'node:crypto';

import { OTP, type OtpChannel } from '../../../../src/constants/server-codes';
import type { OtpPurpose } from '../../../../src/features/account/accounts/logic/one-time-codes';
import { Refusal } from '../../../core/refusal';

/** A code serves one purpose, for one number, on the device that has asked for it. */
export interface Claim {
  phone: string;
  device: string;
  purpose: OtpPurpose;
}

interface Code extends Claim {
  digits: string;
  /** In milliseconds, as the clock counts them. */
  expires: number;
  triesLeft: number;
  isVerified: boolean;
}

const LIFE = 10 * 60_000;
const TRIES = 5;

/** For this run only: a code lives no longer than a few minutes anyway. The newest comes first. */
let codes: Code[] = [];

const find = ({ phone, device, purpose }: Claim) =>
  codes.find(
    (code) =>
      code.phone === phone &&
      code.device === device &&
      code.purpose === purpose &&
      code.expires > Date.now(),
  );

/** Local numbers begin with "0"; some requests name the country instead. */
export const localPhone = (phone: unknown) =>
  String(phone ?? '')
    .replace(/\s/g, '')
    .replace(/^\+?84/, '0');

/** So that every way can be tried: the number's last digit decides. */
export function channelsOf(phone: string): OtpChannel[] {
  if (phone.endsWith('0')) return [OTP.SMS_BRANDNAME];
  if (phone.endsWith('1')) return [OTP.SMS_ZALO, OTP.SMS_VOICE];
  return [OTP.SMS_ZALO, OTP.SMS_VOICE, OTP.SMS_BRANDNAME];
}

/** The console stands in for phones and mailboxes. A new code takes the place of the last one. */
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

/** Before an account is made or a password set anew. */
export function demandVerifiedCode(claim: Claim) {
  if (find(claim)?.isVerified) return;
  throw new Refusal(133, 'Phiên xác thực đã hết hạn. Bạn hãy lấy mã mới nhé.');
}

export function spendCode(claim: Claim) {
  const spent = find(claim);
  codes = codes.filter((code) => code !== spent && code.expires > Date.now());
}

/** What a test reads in place of the learner. */
export const lastCode = (phone: string, device: string) =>
  codes.find((code) => code.phone === phone && code.device === device)?.digits;
