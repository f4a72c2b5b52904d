import { useRef, type ReactNode } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { formatSecondToMinute } from '#/utils/times';

import type { CodeForm } from '../forms/code-form';
import { CodeField } from './CodeField';
import { FormScreen } from './FormScreen';
import { TextLink } from './TextLink';

interface Props {
  onPressBack?: () => void;
  /** The sentence above the address. It says how the code was sent. */
  sentTo: string;
  address: string;
  form: CodeForm;
  verifyOTP: (code: string) => void;
  isVerifying: boolean;
  requestNewOtp: () => void;
  /** Shown below the link that requests another code. */
  children?: ReactNode;
}

function resendText({ secondsLeft, isUsedUp }: CodeForm) {
  if (secondsLeft > 0) return `Gửi lại OTP cho tôi ${formatSecondToMinute(secondsLeft)}`;
  return isUsedUp ? 'Vui lòng thử lại sau' : 'Gửi lại OTP cho tôi';
}

/** The screen on which the learner enters a one-time code that has already been sent. */
export function CodeScreen({
  onPressBack,
  sentTo,
  address,
  form,
  verifyOTP,
  isVerifying,
  requestNewOtp,
  children,
}: Props) {
  const field = useRef<TextInput>(null);

  return (
    <FormScreen title="Nhập mã" onPressBack={onPressBack} field={field}>
      <Text size={16} style={styles.sentTo}>
        {sentTo}
      </Text>
      <Text size={16} weight="bold" style={styles.address}>
        {address}
      </Text>
      <CodeField
        ref={field}
        code={form.code}
        onChangeCode={form.setCode}
        onComplete={verifyOTP}
        isVerifying={isVerifying}
      />
      <View style={styles.errorPlace}>
        {!!form.error && (
          <Text accessibilityLiveRegion="polite" size={14} style={styles.error}>
            {form.error}
          </Text>
        )}
      </View>
      <View style={styles.resend}>
        <TextLink
          text={resendText(form)}
          disabled={form.secondsLeft > 0 || form.isUsedUp}
          onPress={requestNewOtp}
        />
      </View>
      {children}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  sentTo: {
    marginTop: ratioH(32),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text2,
  },
  address: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text1 },
  // Has room for two lines, so that an error doesn't move the row below.
  errorPlace: { minHeight: ratioW(48), justifyContent: 'center' },
  error: { lineHeight: ratioW(20), textAlign: 'center', color: CommonColors.red5 },
  resend: { alignItems: 'center' },
});
