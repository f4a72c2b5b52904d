import { randomBytes } from 'node:crypto';

import type { OtpChannel } from '../../../../src/constants/server-codes';
import type { OtpPurpose } from '../../../../src/features/account/accounts/logic/one-time-codes';
import { deviceOf, type Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import type { Learners } from '../../../core/learners';
import { isPassword, takePassword } from '../../../core/passwords';
import { Refusal } from '../../../core/refusal';
import { forAnyone, type Routes } from '../../../core/routes';
import {
  channelsOf,
  demandVerifiedCode,
  localPhone,
  sendCode,
  spendCode,
  verifyCode,
  type Claim,
} from './codes';

/** The texts of refusals. The app shows them, and recognises some of them by their words. */
const TEXT = {
  wrongPassword: 'Ôi. Sai thông tin tài khoản rồi bạn ơi 😥',
  unknownPhone: 'Số điện thoại chưa được đăng ký',
  wrongPhone: 'Sai định dạng số điện thoại',
  takenPhone: 'Tài khoản đã tồn tại. Bạn đăng nhập nhé.',
  deleted: 'Tài khoản của bạn đã bị xoá, xin vui lòng liên hệ bộ phận CSKH',
  noEmail: 'Tài khoản này chưa có địa chỉ email.',
};

const REFUSED = 100;

const WAYS: Record<OtpChannel, string> = {
  SMS_BRANDNAME: 'SMS',
  SMS_ZALO: 'Zalo',
  SMS_VOICE: 'phone call',
};

const refuse = (text: string): never => {
  throw new Refusal(REFUSED, text);
};

function phoneIn({ body, query }: Pick<Call, 'body' | 'query'>) {
  const phone = localPhone(body.phone ?? query.phone);
  return /^0\d{9}$/.test(phone) ? phone : refuse(TEXT.wrongPhone);
}

function accountOf(call: Call): Learner {
  return call.learners.byPhone(phoneIn(call)) ?? refuse(TEXT.unknownPhone);
}

function demandFreePhone(call: Call) {
  if (call.learners.byPhone(phoneIn(call))) refuse(TEXT.takenPhone);
}

const claimIn = (call: Call, purpose: OtpPurpose): Claim => ({
  phone: phoneIn(call),
  device: deviceOf(call) ?? '',
  purpose,
});

const purposeIn = ({ body }: Call): OtpPurpose =>
  body.action === 'SIGN_UP' ? 'SIGN_UP' : 'FORGOT_PASSWORD';

/** How long a deleted account can be restored by signing in, in milliseconds. */
const TIME_TO_RETURN = 30 * 24 * 60 * 60 * 1000;
const DELETED = 447;

function restore(account: Learner) {
  if (Date.now() - (account.deletedAt ?? Infinity) > TIME_TO_RETURN) {
    throw new Refusal(DELETED, TEXT.deleted);
  }
  delete account.deletedAt;
}

/** Signs the learner in with a new token. It replaces the old one, so any other device is signed out. */
function giveToken(learner: Learner) {
  restore(learner);
  learner.signedInAt = Date.now();
  return (learner.token = randomBytes(24).toString('hex'));
}

const phoneRecord = ({ phone = '', email }: Partial<Learner['profile']>) => ({
  phone,
  email,
  available_otp_methods: channelsOf(phone),
});

/** Turns the guest on the device into the owner of a new account, who keeps what they have learnt so far. */
function openAccount(learners: Learners, { device, phone }: Claim, password: string) {
  const learner = learners.guestOn(device);
  delete learner.deviceId;
  learner.profile.phone = phone;
  learner.password = password;
  return learner;
}

export const signIn: Routes = {
  'POST /auth': forAnyone((call) => {
    const account = accountOf(call);
    if (!isPassword(call.body.password, account.password)) refuse(TEXT.wrongPassword);
    return { Authorization: giveToken(account) };
  }),

  'POST /usersv/api/v1/logout': ({ learner }) => {
    delete learner.token;
    return {};
  },

  'GET /usersv/api/v1/user/pre-sign-up': forAnyone((call) => {
    demandFreePhone(call);
    return phoneRecord({ phone: phoneIn(call) });
  }),

  'GET /usersv/api/v1/user/search': forAnyone((call) => phoneRecord(accountOf(call).profile)),

  'PUT /usersv/api/v1/user/send-otp-sms': forAnyone((call) => {
    const purpose = purposeIn(call);
    if (purpose === 'SIGN_UP') demandFreePhone(call);
    else accountOf(call);
    sendCode(claimIn(call, purpose), WAYS[call.body.sms_service_provider as OtpChannel] ?? 'SMS');
    return {};
  }),

  'PUT /usersv/api/v1/user/send-otp-to-email': forAnyone((call) => {
    const { email } = accountOf(call).profile;
    sendCode(claimIn(call, 'FORGOT_PASSWORD'), `e-mail to ${email ?? refuse(TEXT.noEmail)}`);
    return {};
  }),

  'PUT /usersv/api/v1/user/verify-otp-sms': forAnyone((call) => {
    verifyCode(claimIn(call, purposeIn(call)), call.body.otp);
    return {};
  }),

  'PUT /usersv/api/v1/user/verify-otp-email': forAnyone((call) => {
    verifyCode(claimIn(call, 'FORGOT_PASSWORD'), call.body.otp);
    return {};
  }),

  'POST /usersv/api/v1/user': forAnyone((call) => {
    const claim = claimIn(call, 'SIGN_UP');
    demandFreePhone(call);
    demandVerifiedCode(claim);
    const learner = openAccount(call.learners, claim, takePassword(call.body.password));
    spendCode(claim);
    return {
      token: giveToken(learner),
      acc_from: call.body.app_name,
      description:
        'Chào mừng bạn đến với <JadeGreen>The Lumora</JadeGreen>! Mỗi ngày vài phút luyện nói, bạn sẽ tự tin giao tiếp tiếng Anh.',
    };
  }),

  'PUT /usersv/api/v1/user/update-password-with-otp': forAnyone((call) => {
    const claim = claimIn(call, 'FORGOT_PASSWORD');
    const account = accountOf(call);
    demandVerifiedCode(claim);
    const password = takePassword(call.body.password);
    const token = giveToken(account);
    account.password = password;
    spendCode(claim);
    return token;
  }),
};
