/*
 * Shows a card with one button for each channel in `data.available_otp_methods`. A table links the
 * known channels to their text and handler, and other channels share a fallback. The popup holds
 * no state: the parent decides through `isVisible` when it is open, and the handlers only tell the
 * parent what was chosen.
 */
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { OTP } from '#/constants/server-codes';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { PhoneRecord } from '../logic/one-time-codes';

interface Props {
  isVisible: boolean;
  /** The phone number, and the ways in which a code can be sent to it. */
  data?: PhoneRecord;
  /** Called for a tap beside the card, and each time the popup has closed. */
  onClose: () => void;
  /**
   * The popup doesn't close itself after a choice. The parent has to set `isVisible` to false, as
   * `useCodeSending` does by moving on to its `sending` stage.
   */
  handleSMS: () => void;
  handleZalo: () => void;
  handleVoice: () => void;
}

/** Lets the learner choose how a one-time code is sent. */
export function PopupRequestOtp({
  isVisible,
  data,
  onClose,
  handleSMS,
  handleZalo,
  handleVoice,
}: Props) {
  // The keys are typed as plain strings and the record as partial, so the compiler makes the
  // lookup below handle a channel without an entry.
  const ways: Partial<Record<string, { text: string; onPress: () => void }>> = {
    [OTP.SMS_BRANDNAME]: { text: 'Nhận mã qua tin nhắn', onPress: handleSMS },
    [OTP.SMS_ZALO]: { text: 'Nhận mã qua Zalo', onPress: handleZalo },
    [OTP.SMS_VOICE]: { text: 'Nhận mã qua cuộc gọi', onPress: handleVoice },
  };
  /** The button for a channel that this version of the app doesn't know. It only closes the popup. */
  const unknown = { text: 'Nhận mã qua tin nhắn', onPress: onClose };

  // A tap outside can call `onClose` twice, at the press and again once the window is hidden, and
  // a choice is also followed by the second call. `onClose` must therefore be harmless when it is
  // repeated.
  return (
    <ModalWindow
      isVisible={isVisible}
      backdropColor={CommonColors.blue1}
      onPressOutside={onClose}
      onHidden={onClose}
    >
      <View style={styles.card}>
        <Text size={16} weight="bold" style={styles.title}>
          Chọn phương thức xác thực tài khoản
        </Text>
        <Text size={14} style={styles.text}>
          Mã xác thực sẽ được gửi đến số điện thoại{' '}
          <Text weight="semibold" style={styles.phone}>
            {data?.phone}
          </Text>
        </Text>
        <View style={styles.buttons}>
          {data?.available_otp_methods?.map((channel, index) => {
            // Without data or with an empty list, this never runs, and the card shows no buttons.
            const { text, onPress } = ways[channel] ?? unknown;
            const button = { text, onPress };
            // The order of the list decides the emphasis. For `['SMS_ZALO', 'SMS_VOICE']`, Zalo
            // gets the `GlobalButton` and the phone call the `PaleButton`. The channel is also the
            // key, so it must not occur twice in the list.
            return index === 0 ? (
              <GlobalButton key={channel} isLinear {...button} containerStyle={styles.button} />
            ) : (
              <PaleButton
                key={channel}
                {...button}
                containerStyle={[styles.button, styles.further]}
              />
            );
          })}
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '98%',
    alignSelf: 'center',
    paddingHorizontal: ratioW(24),
    paddingVertical: ratioH(28),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  title: { lineHeight: ratioW(24), textAlign: 'center' },
  text: {
    marginTop: ratioH(8),
    lineHeight: ratioW(22),
    textAlign: 'center',
    color: CommonColors.text2,
  },
  phone: { color: CommonColors.text1 },
  buttons: { marginTop: ratioH(24), gap: 16 },
  button: { width: '100%' },
  further: { backgroundColor: 'rgba(232, 248, 247, 0.50)' },
});
