import { useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { SCREEN_NAME } from '#/constants/route-names';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { monitoring } from '#/services/monitoring';
import { navigate } from '#/services/navigation';

import { refusedFields, TAKEN_BACK } from '../logic/login-refusal';
import { errorsOf, LOGIN_SCHEMA } from '../logic/schemas';
import { openSupport } from '../open-support';
import { FormField } from './FormField';
import { FormFooter } from './FormFooter';
import { LoginPhoneField } from './LoginPhoneField';
import { TextLink } from './TextLink';

interface Props {
  phone: string;
  phoneField: Ref<TextInput>;
  handleLogin: (phone: string, password: string) => void;
  /** The server's message if it has refused the last attempt to sign in. */
  errorMessage: string;
  onTakeBackError: () => void;
  loading: boolean;
}

function openSignUp() {
  navigate(SCREEN_NAME.REGISTER_SCREEN);
  monitoring.addAction('press_register', { service: DD_RUM_SERVICE.AUTH });
}

/** The sign-in form, with its links and button. */
export function Body({
  phone,
  phoneField,
  handleLogin,
  errorMessage,
  onTakeBackError,
  loading,
}: Props) {
  const [values, setValues] = useState({ username: phone, password: '' });
  const [isSubmitted, setSubmitted] = useState(false);
  const passwordField = useRef<TextInput>(null);

  const isReady = !!values.username && !!values.password;
  const faults = errorsOf(LOGIN_SCHEMA, values);
  const refused = refusedFields(errorMessage);

  const propsOf = (field: keyof typeof values) => ({
    value: values[field],
    editable: !loading,
    error: refused[field] ?? (isSubmitted ? faults[field] : undefined),
    onChangeText: (text: string) => {
      setValues((earlier) => ({ ...earlier, [field]: text }));
      if (TAKEN_BACK[field].includes(errorMessage)) onTakeBackError();
    },
  });

  const submit = () => {
    setSubmitted(true);
    if (!faults.username && !faults.password) handleLogin(values.username, values.password);
  };

  return (
    <>
      <LoginPhoneField
        {...propsOf('username')}
        ref={phoneField}
        label="Số điện thoại"
        placeholder="Nhập số điện thoại của bạn"
        returnKeyType="next"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <FormField
        {...propsOf('password')}
        ref={passwordField}
        label="Mật khẩu"
        placeholder="Nhập mật khẩu"
        secureTextEntry
        autoComplete="current-password"
        returnKeyType="done"
        onSubmitEditing={isReady && !loading ? submit : undefined}
      />
      <View style={styles.links}>
        <TextLink isUnderlined text="Yêu cầu hỗ trợ" onPress={openSupport} />
        <TextLink text="Quên mật khẩu?" onPress={() => navigate(SCREEN_NAME.SEARCH_PHONE_SCREEN)} />
      </View>
      <FormFooter
        text="Đăng nhập"
        isBusy={loading}
        isReady={isReady}
        onPress={submit}
        elsewhere={{ question: 'Bạn chưa có tài khoản ', link: 'Đăng ký', onPress: openSignUp }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', justifyContent: 'space-between' },
});
