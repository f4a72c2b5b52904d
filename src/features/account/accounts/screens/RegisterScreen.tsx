import { useState } from 'react';

import { SCREEN_NAME } from '#/constants/route-names';
import { goBack, navigate } from '#/services/navigation';

import { PhoneScreen } from '../components/PhoneScreen';
import { usePhoneForm } from '../forms/phone-form';
import { useSignUpReport } from '../forms/sign-up-report';
import { onCheckPhonePre, OTP_TYPE } from '../logic/one-time-codes';

/** Part of the server's message when a number already has an account. */
const ACCOUNT_EXISTS = 'Tài khoản đã tồn tại';

/**
 * The first screen of the sign-up. The learner enters a phone number that has no account yet, and gets a
 * code.
 */
export default function RegisterScreen() {
  const report = useSignUpReport();
  const form = usePhoneForm(OTP_TYPE.SIGN_UP, report.sendingSteps);
  const [registeredPhone, setRegisteredPhone] = useState('');

  async function handleContinue() {
    const { phone, error } = form;
    report.onContinue(phone);
    const result = await form.check(onCheckPhonePre);
    if (result.isExits === false) {
      report.onFree();
      form.offerCode(result);
    } else if (result.isExits === true && result.message?.includes(ACCOUNT_EXISTS)) {
      setRegisteredPhone(phone);
    }
    report.onChecked(phone, result, error);
  }

  return (
    <PhoneScreen
      title="Tạo tài khoản"
      onPressBack={() => {
        report.onLeave();
        goBack();
      }}
      label="Số điện thoại"
      placeholder="Nhập số điện thoại của bạn"
      onFocus={report.onType}
      form={form}
      handleContinue={handleContinue}
      elsewhere={{
        question: 'Bạn đã có tài khoản  ',
        link: 'Đăng nhập',
        onPress: () => navigate(SCREEN_NAME.LOGIN_SCREEN, { phone: registeredPhone }),
      }}
    />
  );
}
