/*
 * Checks a code that was sent by e-mail and leads on to the new password. The code form holds the
 * refusal, while one request verifies the code and another sends a new one. A successful check
 * only sets a flag, and `useLeadOn` ties the navigation to that flag.
 */
import { useState } from 'react';

import { screen } from '#/components/screen';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLeadOn } from '#/hooks/lead-on';
import { replace, type ParamsOf } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

import { CodeScreen } from '../components/CodeScreen';
import { useCodeForm } from '../forms/code-form';
import { sendOTP, verifyOTPMail } from '../requests/codes';

/**
 * The screen where the learner enters the code that was sent by e-mail. After that, they choose a new
 * password.
 */
function ConfirmOTPEmailScreen({ phone, email }: ParamsOf<'CONFIRM_OTP_EMAIL_SCREEN'>) {
  const form = useCodeForm();
  const [verify, isVerifying] = useRequest(verifyOTPMail);
  const [send] = useRequest(sendOTP);
  const [isVerified, setVerified] = useState(false);

  // `replace` puts the next screen in the place of this one, so that going back doesn't lead to a
  // code that has been used.
  useLeadOn(isVerified, () => replace(SCREEN_NAME.UPDATE_PASSWORD_SCREEN, { phone }));

  const verifyOTP = (otp: string) =>
    verify({
      data: { phone, otp },
      onSuccess: () => setVerified(true),
      onFail: ({ message }) => void form.refuse(message),
    });

  function requestNewOtp() {
    // Runs before the request is sent, so the form is told of it whether or not the sending
    // succeeds.
    form.onRequest();
    send({
      data: { phone },
      onFail: ({ message }) =>
        showError({ title: message || 'Đã có lỗi xảy ra, bạn vui lòng thử lại sau nhé.' }),
    });
  }

  return (
    <CodeScreen
      sentTo="Nhập mã gồm 6 chữ số đã gửi tới"
      address={email}
      form={form}
      verifyOTP={verifyOTP}
      isVerifying={isVerifying}
      requestNewOtp={requestNewOtp}
    />
  );
}

export default screen('CONFIRM_OTP_EMAIL_SCREEN', ConfirmOTPEmailScreen, ['phone']);
