/*
 * Looks up the account of a phone number and picks how the learner proves it is theirs. The form
 * runs the check, and its result leads either to a code offered by the form itself or to a
 * separate screen.
 */
import { useNavigation } from '@react-navigation/native';

import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

import { PhoneScreen } from '../components/PhoneScreen';
import { usePhoneForm } from '../forms/phone-form';
import { onCheckPhone, OTP_TYPE } from '../logic/one-time-codes';
import { openSupport } from '../open-support';

/**
 * The first screen of a password reset. The learner enters their phone number, and the server finds the
 * account.
 */
export default function SearchPhoneScreen() {
  const navigation = useNavigation();
  const form = usePhoneForm(OTP_TYPE.FORGOT_PASSWORD);

  async function handleContinue() {
    const result = await form.check(onCheckPhone);
    // A truthy `isExits` ends the press here, with neither a code nor a new screen.
    if (result.isExits) return;
    // The reply may come after the learner has moved on, and must not then open a screen over
    // another.
    if (!result.email) form.offerCode(result);
    else if (navigation.isFocused()) navigate(SCREEN_NAME.FORGOT_PASSWORD_SCREEN, result);
  }

  return (
    <PhoneScreen
      title="Tìm tài khoản"
      label="Nhập số điện thoại đăng ký tài khoản của bạn"
      placeholder="Nhập số điện thoại"
      form={form}
      handleContinue={handleContinue}
      elsewhere={{ question: 'Bạn không nhớ?  ', link: 'Yêu cầu trợ giúp', onPress: openSupport }}
    />
  );
}
