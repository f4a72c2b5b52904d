import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { OTP, type OtpChannel } from '#/constants/server-codes';
import { navigate } from '#/services/navigation';

import { isOnlySms, requestOtp, type OtpPurpose, type PhoneRecord } from '../logic/one-time-codes';

/** Told of each step, for the screens that are measured. */
export interface SendingSteps {
  onChoosing?: () => void;
  onSending?: (channel: OtpChannel) => void;
  onSent?: () => void;
  onFailed?: (channel: OtpChannel, message?: string) => void;
}

interface Options extends SendingSteps {
  phone: string;
  smsType: OtpPurpose;
}

/**
 * Has a code sent to the phone and goes on to the screen that takes it. `offer` begins: where there
 * is more than one way to send it, the learner chooses first, in the `PopupRequestOtp` that gets
 * the `chooser`. A learner who has left the screen meanwhile is left alone.
 */
export function useCodeSending({ phone, smsType, ...steps }: Options) {
  const navigation = useNavigation();
  const [stage, setStage] = useState<'idle' | 'choosing' | 'sending'>('idle');
  const [record, setRecord] = useState<PhoneRecord>();

  function send(channel: OtpChannel) {
    setStage('sending');
    steps.onSending?.(channel);
    void requestOtp({
      phoneNumber: phone,
      smsType,
      smsServiceProvider: channel,
      onSuccess() {
        setStage('idle');
        if (!navigation.isFocused()) return;
        steps.onSent?.();
        navigate(SCREEN_NAME.CONFIRM_OTP_SCREEN, {
          phone,
          smsType,
          sms_service_provider: channel,
          onlySms: channel === OTP.SMS_BRANDNAME,
        });
      },
      onFail({ response: { message } }) {
        setStage('idle');
        steps.onFailed?.(channel, message);
        if (!navigation.isFocused()) return;
        showError({ title: message || 'Đã có lỗi xảy ra, bạn vui lòng thử lại sau nhé.' });
      },
    });
  }

  function offer(found: PhoneRecord) {
    if (!navigation.isFocused()) return;
    if (isOnlySms(found.available_otp_methods)) {
      send(OTP.SMS_BRANDNAME);
      return;
    }
    setRecord(found);
    setStage('choosing');
    steps.onChoosing?.();
  }

  return {
    isBusy: stage !== 'idle',
    offer,
    chooser: {
      isVisible: stage === 'choosing',
      data: record,
      // Also runs when a choice has closed it: the code is then on its way.
      onClose: () => setStage((now) => (now === 'choosing' ? 'idle' : now)),
      handleSMS: () => send(OTP.SMS_BRANDNAME),
      handleZalo: () => send(OTP.SMS_ZALO),
      handleVoice: () => send(OTP.SMS_VOICE),
    },
  };
}
