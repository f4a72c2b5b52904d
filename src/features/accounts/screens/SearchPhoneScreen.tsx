/*
 * Looks up the account of a phone number and leads on by what the check returns. The phone form
 * holds the number, its error and the busy state, and feeds both the field and the footer. The
 * keyboard's done key and the button run the same handler, which either opens the next screen or
 * offers a code through the chooser rendered last.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import type { TextInput } from 'react-native';

import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

import { FormFooter } from '../components/FormFooter';
import { FormScreen } from '../components/FormScreen';
import { PhoneField } from '../components/PhoneField';
import { PopupRequestOtp } from '../components/PopupRequestOtp';
import { onCheckPhone, OTP_TYPE } from '../logic/one-time-codes';
import { usePhoneForm } from '../forms/phone-form';
import { openSupport } from '../open-support';

/** The first step to a new password: the account of a phone number. */
export default function SearchPhoneScreen() {
  const navigation = useNavigation();
  const field = useRef<TextInput>(null);
  const form = usePhoneForm(OTP_TYPE.FORGOT_PASSWORD);

  async function handleContinue() {
    const result = await form.check(onCheckPhone);
    // A result with `isExits` set goes no further.
    if (result.isExits) return;
    // Without an email the code is offered on this screen. With one, the next screen opens only if
    // this one is still in front, as the learner may have left during the check.
    if (!result.email) form.offerCode(result);
    else if (navigation.isFocused()) navigate(SCREEN_NAME.FORGOT_PASSWORD_SCREEN, result);
  }

  return (
    <FormScreen title="Tìm tài khoản" field={field}>
      <PhoneField
        ref={field}
        label="Nhập số điện thoại đăng ký tài khoản của bạn"
        placeholder="Nhập số điện thoại"
        form={form}
        onDone={handleContinue}
      />
      <FormFooter
        text="Tiếp tục"
        isBusy={form.isBusy}
        isReady={form.canContinue}
        onPress={handleContinue}
        elsewhere={{
          question: 'Bạn không nhớ?  ',
          link: 'Yêu cầu trợ giúp',
          onPress: openSupport,
        }}
      />
      <PopupRequestOtp {...form.chooser} />
    </FormScreen>
  );
}
