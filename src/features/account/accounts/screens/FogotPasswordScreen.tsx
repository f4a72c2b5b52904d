/*
 * Lets the learner choose where the code for a new password goes, and starts the sending. For the
 * phone, `useCodeSending` takes over and supplies the state of the popup. For e-mail, the request
 * is sent from here and its success opens the screen for the code. The two ways share one busy
 * state, which locks the cards and is passed to the footer.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { FormFooter } from '../components/FormFooter';
import { FormScreen } from '../components/FormScreen';
import { PopupRequestOtp } from '../components/PopupRequestOtp';
import { useCodeSending } from '../forms/code-sending';
import { OTP_TYPE, type PhoneRecord } from '../logic/one-time-codes';
import { sendOTP } from '../requests/codes';

/** Asks whether the code for a new password should go to the phone or to the e-mail address. @public */
function FogotPasswordScreen(account: PhoneRecord) {
  // An absent address becomes an empty string, for which `card` draws nothing.
  const { phone = '', email = '' } = account;
  const navigation = useNavigation();
  const [target, setTarget] = useState<'phone' | 'email'>('phone');
  const [sendByEmail, isSendingEmail] = useRequest(sendOTP);
  const codes = useCodeSending({ phone, smsType: OTP_TYPE.FORGOT_PASSWORD });
  // Either way of sending counts, so that the target can't be changed while a code is being
  // requested by the other hook.
  const isBusy = isSendingEmail || codes.isBusy;

  function handleNext() {
    if (target === 'phone') {
      // Needs the whole account, not just the number. The popup at the end of the screen is drawn
      // from `codes.chooser`, so nothing more happens here for the phone.
      codes.offer(account);
      return;
    }
    // The request names the account by its phone number alone. The e-mail address is only passed
    // on to the next screen, which displays it.
    sendByEmail({
      data: { phone },
      onSuccess() {
        // The reply may arrive after the learner has left. Without this check, the code screen
        // would open on top of wherever they are now.
        if (!navigation.isFocused()) return;
        navigate(SCREEN_NAME.CONFIRM_OTP_EMAIL_SCREEN, { phone, email });
      },
      onFail: ({ message }) =>
        showError({ title: message || 'Đã có lỗi xảy ra, bạn vui lòng thử lại sau nhé.' }),
    });
  }

  // `!!` turns an empty address into `false`, which React doesn't draw, so no bare string ends up
  // inside the `View`. An account without an e-mail address, for example, gets one card.
  const card = (value: typeof target, label: string, address: string) =>
    !!address && (
      <Target
        label={label}
        address={address}
        isChosen={value === target}
        isLocked={isBusy}
        onPress={() => setTarget(value)}
      />
    );

  return (
    <FormScreen title="Nhận mã qua">
      <View accessibilityRole="radiogroup" style={styles.targets}>
        {card('phone', 'Số điện thoại', phone)}
        {card('email', 'Mail', email)}
      </View>
      <FormFooter text="Tiếp tục" isBusy={isBusy} isReady onPress={handleNext} />
      <PopupRequestOtp {...codes.chooser} />
    </FormScreen>
  );
}

export default screen('FORGOT_PASSWORD_SCREEN', FogotPasswordScreen, ['email']);

interface TargetProps {
  label: string;
  address: string;
  isChosen: boolean;
  isLocked: boolean;
  onPress: () => void;
}

/**
 * One choice of the radio group. It keeps no state of its own: a press calls `setTarget` in the
 * screen, and the new `isChosen` comes back as a prop. That way two cards can't be chosen at once.
 */
const Target = ({ label, address, isChosen, isLocked, onPress }: TargetProps) => (
  <Pressable
    role="radio"
    checked={isChosen}
    disabled={isLocked}
    style={[styles.target, isChosen && styles.chosen]}
    onPress={onPress}
  >
    <View style={[styles.mark, isChosen && styles.chosenMark]}>
      {isChosen && <Icon name="check" size={14} strokeWidth={3} color={CommonColors.white} />}
    </View>
    <View style={styles.texts}>
      <Text size={14} style={styles.label}>
        {label}
      </Text>
      <Text size={16} weight="semibold" style={styles.address}>
        {address}
      </Text>
    </View>
  </Pressable>
);

/**
 * `chosen` and `chosenMark` stand last in their style arrays, so their border colours win over the
 * plain ones. The mark is a circle because its radius of 11 is half its side of 22. Its sides
 * bypass `ratioW` and `ratioH`, which could make them unequal.
 */
const styles = StyleSheet.create({
  targets: { marginTop: ratioH(24), gap: 20 },
  target: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(16),
    padding: ratioW(16),
    borderWidth: 1,
    borderRadius: 12,
    borderColor: CommonColors.shadow5,
  },
  chosen: { borderColor: CommonColors.jade_green },
  mark: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 11,
    borderColor: CommonColors.shadow3,
  },
  chosenMark: { borderColor: CommonColors.jade_green, backgroundColor: CommonColors.jade_green },
  texts: { flex: 1, gap: ratioH(4) },
  label: { color: CommonColors.text2 },
  address: { color: CommonColors.text1 },
});
