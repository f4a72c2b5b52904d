import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';

import { type OtpPurpose, type PhoneCheckResult } from '../logic/one-time-codes';
import { isVietnamesePhoneNumberValid } from '../logic/schemas';
import { useCodeSending, type SendingSteps } from './code-sending';

/**
 * An invalid number gets its error this many milliseconds after the last change, because the learner may
 * still be typing.
 */
const PATIENCE = 1000;

/**
 * The state of the first screen of the sign-up and of a password reset: the phone number, its check, and the
 * code that is sent to it.
 */
export function usePhoneForm(smsType: OtpPurpose, stepsOf?: (phone: string) => SendingSteps) {
  const navigation = useNavigation();
  const [phone, setPhone] = useState('');
  const [error, setError] = useState('');
  const [isChecking, setChecking] = useState(false);
  const sending = useCodeSending({ phone, smsType, ...stepsOf?.(phone) });

  const isValid = isVietnamesePhoneNumberValid(phone);
  const isBusy = isChecking || sending.isBusy;

  useEffect(() => {
    if (!phone || isValid) return undefined;
    const timer = setTimeout(setError, PATIENCE, 'Số điện thoại không hợp lệ!');
    return () => clearTimeout(timer);
  }, [phone, isValid]);

  function changePhone(text: string) {
    if (text === phone) return;
    setPhone(text);
    setError('');
  }

  /** Has the server check the number. If the learner can't continue with it, they see an error. */
  async function check(ask: (phone: string) => Promise<PhoneCheckResult>) {
    setChecking(true);
    const result = await ask(phone);
    setChecking(false);
    if (result.isExits === true && result.message) setError(result.message);
    else if (result.isExits !== false && navigation.isFocused()) {
      showError({ title: 'Đã có lỗi xảy ra, bạn vui lòng thử lại nhé' });
    }
    return result;
  }

  return {
    phone,
    error,
    changePhone,
    isBusy,
    canContinue: isValid && !isBusy,
    check,
    offerCode: sending.offer,
    chooser: sending.chooser,
  };
}

export type PhoneForm = ReturnType<typeof usePhoneForm>;
