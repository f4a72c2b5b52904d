/*
 * Renders the code screen with a verification reply that is held back, so that another code can be
 * requested during the check. The parameters of the next screen then show which channel was
 * remembered.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, wait } from '#/components/testing/render-route';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import ConfirmOTPScreen from './ConfirmOTPScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

it('remembers how the right code was sent, even if another code has been sent since', async () => {
  jest.useFakeTimers();
  await startStore([{ slices: flagSlices }]);
  const success = { status: 200, data: { status: 200 }, headers: {} };
  // The check stays pending until the test calls `verify`. Other requests succeed at once.
  let verify = () => {};
  jest
    .mocked(transmit)
    .mockImplementation(({ url }) =>
      url.includes('verify-otp-sms')
        ? new Promise((resolve) => (verify = () => resolve(success)))
        : Promise.resolve(success),
    );
  const purpose = { phone: '0912345678', smsType: 'FORGOT_PASSWORD' };
  renderRoute('CONFIRM_OTP_SCREEN', ConfirmOTPScreen, {
    ...purpose,
    sms_service_provider: 'SMS_ZALO',
    onlySms: false,
  });
  await wait(46_000);

  // Entering six digits starts the check without a press.
  fireEvent.changeText(screen.getByLabelText('otp-input'), '123456');
  fireEvent.press(screen.getByText(/qua tin nhắn SMS/));
  await wait();
  // A string has to match the whole text, so the longer Zalo caption wouldn't pass. This proves
  // that the channel has changed before the check is answered.
  screen.getByText('Nhập mã gồm 6 chữ số đã gửi tới');
  act(verify);
  await wait();
  expect(frontParams()).toEqual({ ...purpose, sms_service_provider: 'SMS_ZALO' });
});
