/*
 * Lays out the step at which a learner types a one-time code: where it went, the field, the error
 * and the row that asks for another code. It keeps no state but the ref to the field, which goes
 * both to the form around it, for the keyboard, and to the field itself. The typed code and its
 * error come in through `entry`, the wait and the limit through `resending`, so whoever renders
 * this owns both. What the learner does leaves through the callbacks.
 */
import { useRef, type ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type TextInput } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';
import { formatSecondToMinute } from '#/utils/times';

import type { CodeEntry } from '../logic/code-entry';
import type { Resending } from '../logic/resending';
import { CodeField } from './CodeField';
import { FormScreen } from './FormScreen';

interface Props {
  onPressBack?: () => void;
  /** Where the code has gone: a sentence, and the number or address. */
  sentTo: string;
  address: string;
  /**
   * Its `refuse` empties the code and sets the error together, so a refused code is gone from the
   * field when the reason shows.
   */
  entry: CodeEntry;
  verifyOTP: (code: string) => void;
  isVerifying: boolean;
  resending: Resending;
  /**
   * Has to call `resending.onRequest` itself: nothing here restarts the wait or counts the
   * request.
   */
  requestNewOtp: () => void;
  /** Stands at the bottom. */
  children?: ReactNode;
}

/** Takes the one-time code that the screen before has had sent. */
export function CodeScreen({
  onPressBack,
  sentTo,
  address,
  entry,
  verifyOTP,
  isVerifying,
  resending,
  requestNewOtp,
  children,
}: Props) {
  const field = useRef<TextInput>(null);

  return (
    <FormScreen title="Nhập mã" onPressBack={onPressBack} field={field}>
      <Text style={styles.sentTo}>{sentTo}</Text>
      <Text style={styles.address}>{address}</Text>
      <CodeField
        ref={field}
        code={entry.code}
        onChangeCode={entry.setCode}
        onComplete={verifyOTP}
        isVerifying={isVerifying}
      />
      <View style={styles.errorPlace}>
        {!!entry.error && (
          <Text accessibilityLiveRegion="polite" style={styles.error}>
            {entry.error}
          </Text>
        )}
      </View>
      <Resend resending={resending} onPress={requestNewOtp} />
      {children}
    </FormScreen>
  );
}

/**
 * The order of the checks matters. The wait comes first, so after the fifth request the learner
 * still sees the seconds run down from 30, and only then the text that asks to try later.
 */
function Resend({ resending, onPress }: { resending: Resending; onPress: () => void }) {
  const { secondsLeft, isUsedUp } = resending;
  if (secondsLeft > 0) {
    return (
      <Text style={[styles.resend, styles.waiting]}>
        Gửi lại OTP cho tôi {formatSecondToMinute(secondsLeft)}
      </Text>
    );
  }
  // No button is rendered here, so a sixth request can't be made from this row.
  if (isUsedUp) return <Text style={[styles.resend, styles.waiting]}>Vui lòng thử lại sau</Text>;
  // Reached only at zero seconds with requests left, so the press needs no check of its own.
  return (
    <TouchableOpacity accessibilityRole="button" style={styles.link} onPress={onPress}>
      <Text style={[styles.resend, styles.ready]}>Gửi lại OTP cho tôi</Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  sentTo: {
    marginTop: ratioH(32),
    fontSize: ratioW(16),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text2,
  },
  address: {
    ...Fonts.BeVietnamProBold,
    fontSize: ratioW(16),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text1,
  },
  // Room for two lines: the row below stays where it is.
  errorPlace: { minHeight: ratioW(48), justifyContent: 'center' },
  error: {
    fontSize: ratioW(14),
    lineHeight: ratioW(20),
    textAlign: 'center',
    color: CommonColors.red5,
  },
  resend: {
    paddingVertical: ratioH(12),
    fontSize: ratioW(14),
    lineHeight: ratioW(20),
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
  waiting: { color: CommonColors.gray5 },
  link: { alignSelf: 'center' },
  ready: { ...Fonts.BeVietnamProSemiBold, color: CommonColors.jade_green },
});
