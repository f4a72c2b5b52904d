/*
 * Tests how phone numbers are checked, how codes are requested and when the choice of a channel
 * can be skipped. The HTTP client's two calls are mocked, so each test decides what the server
 * answers and sees what was sent.
 */
import { OTP, type OtpChannel } from '#/constants/server-codes';
import { api } from '#/services/http/client';

import { isOnlySms, onCheckPhone, OTP_TYPE, requestOtp } from './one-time-codes';

// The client's other exports stay real, and only `api` is replaced.
jest.mock('#/services/http/client', () => ({
  ...jest.requireActual('#/services/http/client'),
  api: { authGetLearn: jest.fn(), authPutLearn: jest.fn() },
}));

const found = { phone: '0912345678', available_otp_methods: [OTP.SMS_ZALO] };
/**
 * The server's refusal is a reply that resolves, not a rejected request, so the code has to
 * recognise it by its content.
 */
const refused = { status: 100, message: 'Số điện thoại chưa được đăng ký' };

// `isExits` has three outcomes: `false` with a usable record, `true` for a refusal, and
// `'EXIT_ERROR'` for a failed request. `usePhoneForm` compares with `true` and `false` strictly,
// so the string must not be turned into a boolean.
it.each([
  ["the server's record", async () => ({ status: 200, data: found }), { ...found, isExits: false }],
  [
    "the server's record, with the missing number added and an invalid field removed",
    async () => ({ status: 200, data: { email: 'an@example.com', available_otp_methods: 'SMS' } }),
    { phone: '0912345678', email: 'an@example.com', isExits: false },
  ],
  ["a refusal with the server's reason", async () => refused, { ...refused, isExits: true }],
  [
    'a refusal if a successful reply contains no record',
    async () => ({ status: 200 }),
    { status: 200, isExits: true },
  ],
  [
    '"EXIT_ERROR" for a failed request, whatever its message',
    async () => Promise.reject({ status: 400, message: 'x' }),
    { isExits: 'EXIT_ERROR' },
  ],
])('checks a phone number and returns %s', async (_, answer, result) => {
  jest.mocked(api.authGetLearn).mockImplementation(answer as never);
  // Even the rejected request must resolve. `check` in `usePhoneForm` awaits its result without a
  // catch, so a rejection there would leave the form busy.
  await expect(onCheckPhone('0912345678')).resolves.toEqual(result);
});

// Only a leading 0 is turned into the country code +84. A number that starts with 84 is sent
// unchanged, without a plus sign.
it.each([
  ['0912345678', '+84912345678'],
  ['+84912345678', '+84912345678'],
  ['84912345678', '84912345678'],
])('sends the number %s as %s, and accepts only status 200', async (phoneNumber, phone) => {
  jest.mocked(api.authPutLearn).mockResolvedValue({ status: 200, url: '', data: {} });
  const told = { onSuccess: jest.fn(), onFail: jest.fn() };
  const way = { smsType: OTP_TYPE.SIGN_UP, smsServiceProvider: OTP.SMS_VOICE };
  await requestOtp({ phoneNumber, ...way, ...told });
  // The mock keeps its calls from earlier rows, so only the last one is compared.
  expect(api.authPutLearn).toHaveBeenLastCalledWith('/usersv/api/v1/user/send-otp-sms', {
    phone,
    action: 'SIGN_UP',
    is_brandname: true,
    sms_service_provider: 'SMS_VOICE',
  });
  expect(told.onSuccess).toHaveBeenCalledTimes(1);

  // 201 would normally count as a success in HTTP, but here it has to end in `onFail`, which gets
  // the whole reply as `response`.
  const response = { status: 201, url: '', data: {} };
  jest.mocked(api.authPutLearn).mockResolvedValue(response);
  await requestOtp({ phoneNumber, ...way, ...told });
  expect(told.onFail).toHaveBeenCalledWith({ response });
  // The one call is from the first request, so the second added none.
  expect(told.onSuccess).toHaveBeenCalledTimes(1);
});

// An empty or missing list doesn't count as plain SMS only. `offer` in `useCodeSending` then opens
// the chooser and sends nothing yet.
it.each<[OtpChannel[] | undefined, boolean]>([
  [['SMS_BRANDNAME'], true],
  [['SMS_ZALO'], false],
  [['SMS_BRANDNAME', 'SMS_ZALO'], false],
  [[], false],
  [undefined, false],
])('knows whether plain SMS is the only channel in %p: %p', (channels, isUnasked) =>
  expect(isOnlySms(channels)).toBe(isUnasked),
);
