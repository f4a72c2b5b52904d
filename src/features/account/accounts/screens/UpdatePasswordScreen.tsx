/*
 * Takes a password typed twice and saves it, either for a new account or for an existing one. The
 * `smsType` of the route picks a set of texts, a request and a failure name from `MODES`, and the
 * same form serves both. `submit` checks the fields, blocks them while the request runs and hands
 * a refusal to `onRefused`, which decides between a message on the form and a toast.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { screen } from '#/components/screen';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import type { Failure } from '#/services/http/types';
import { monitoring } from '#/services/monitoring';
import { goBack, type ParamsOf } from '#/services/navigation';
import { trackingUserEngagement, trackPress } from '#/services/tracking';

import { FormFooter } from '../components/FormFooter';
import { FormScreen } from '../components/FormScreen';
import { InputPassword } from '../components/InputPassword';
import { OTP_TYPE } from '../logic/one-time-codes';
import { createAccount, resetPassword } from '../new-password';

/** The status with which the server says that the code has expired. The learner has to request a new one. */
const CODE_IS_OLD = 133;

const service = DD_RUM_SERVICE.AUTH;

/**
 * Both `save` functions are called with the same argument, so `submit` needs no branch for them.
 */
const MODES = {
  signUp: {
    title: 'Tạo mật khẩu',
    button: 'Đăng ký',
    save: createAccount,
    failStep: 'Register_fail',
  },
  reset: {
    title: 'Thiết lập mật khẩu mới',
    button: 'Xác nhận',
    save: resetPassword,
    failStep: 'Change_password_fail',
  },
};

/**
 * The screen's name is put in front: 'Register_fail' is reported as the value of
 * `UPDATE_PASSWORD_SCREEN` followed by '_Register_fail'.
 */
const reportFailure = (name: string, detail: string, more?: object) =>
  monitoring.addError(`${SCREEN_NAME.UPDATE_PASSWORD_SCREEN}_${name}`, {
    source: 'custom',
    detail,
    service,
    ...more,
  });

/**
 * The screen after a one-time code. The learner chooses the password of a new account, or a new password for
 * an existing one.
 */
function UpdatePasswordScreen({
  phone,
  smsType,
  sms_service_provider,
}: ParamsOf<'UPDATE_PASSWORD_SCREEN'>) {
  // Any other type, or none, counts as a reset.
  const isSignUp = smsType === OTP_TYPE.SIGN_UP;
  const { title, button, save, failStep } = isSignUp ? MODES.signUp : MODES.reset;

  const navigation = useNavigation();
  const field = useRef<TextInput>(null);
  const repeatField = useRef<TextInput>(null);
  // `Date.now` is passed uncalled, so React runs it only for the first render and the opening time
  // stays fixed.
  const [openedAt] = useState(Date.now);
  const [password, setPassword] = useState('');
  const [repeat, setRepeat] = useState('');
  const [refusal, setRefusal] = useState('');
  const [isBusy, setBusy] = useState(false);

  const isValid = !!password && password === repeat;
  // Nothing is said until the second field has text. With 'abc1' in the first, an empty repeat
  // gives no message, 'abc' gives the mismatch and 'abc1' clears it.
  const mismatch = repeat && !isValid ? 'Mật khẩu không khớp' : '';

  // A refusal hides the mismatch message, so typing in either field has to clear it.
  const typeInto = (set: (text: string) => void) => (text: string) => {
    set(text);
    setRefusal('');
  };

  function onRefused({ status, message }: Failure) {
    reportFailure(failStep, failStep, { message });
    setRefusal(message ?? '');
    // The failure is reported and kept in any case, but `goBack` and a toast would disturb
    // whatever screen is now in front.
    if (!navigation.isFocused()) return;
    // The status may be a number or a string, so '133' counts as well as 133.
    const isOver = isSignUp && Number(status) === CODE_IS_OLD;
    if (isOver) goBack();
    // A toast is needed if the form closes, or if there is no message to show on it.
    if (isOver || !message) showError({ title: message });
  }

  async function submit() {
    // The keyboard's "done" key also leads here, so these checks can't be left to the button.
    if (isBusy) return;
    if (!isValid) {
      reportFailure('Password_not_match', 'Password not match');
      return;
    }
    // Only a sign-up is tracked, and only once the passwords match.
    if (isSignUp) {
      trackPress('create_password', 'sign_up');
      trackingUserEngagement({ engagement_time_msec_password: Date.now() - openedAt });
    }
    setBusy(true);
    try {
      await save({ phone, password, channel: sms_service_provider });
    } catch (failure) {
      onRefused(failure as Failure);
    }
    setBusy(false);
  }

  function leave() {
    if (isSignUp) trackPress('create_password', 'no_sign_up');
    goBack();
  }

  return (
    <FormScreen title={title} field={field} onPressBack={leave}>
      <InputPassword
        ref={field}
        label="Mật khẩu"
        accessibilityLabel="password-input"
        returnKeyType="next"
        editable={!isBusy}
        value={password}
        onChangeText={typeInto(setPassword)}
        onSubmitEditing={() => repeatField.current?.focus()}
      />
      <InputPassword
        ref={repeatField}
        label="Nhập lại mật khẩu"
        accessibilityLabel="re-password-input"
        returnKeyType="done"
        editable={!isBusy}
        value={repeat}
        error={refusal || mismatch}
        onChangeText={typeInto(setRepeat)}
        onSubmitEditing={submit}
      />
      <FormFooter text={button} isBusy={isBusy} isReady={isValid} onPress={submit} />
    </FormScreen>
  );
}

export default screen('UPDATE_PASSWORD_SCREEN', UpdatePasswordScreen, ['phone']);
