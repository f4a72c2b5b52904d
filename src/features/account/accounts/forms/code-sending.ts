import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { OTP, type OtpChannel } from '#/constants/server-codes';
import { navigate } from '#/services/navigation';

import { isOnlySms, requestOtp, type OtpPurpose, type PhoneRecord } from '../logic/one-time-codes';

/** Callbacks for screens that report to analytics how a code is sent. */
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
 * Sends a code to the phone, and then opens the screen where the learner enters it. Call `offer` to start.
 * Unless plain SMS is the only option, the learner first chooses in `PopupRequestOtp` how the code is sent.
 * Pass `chooser` to that popup as its props. If the learner has left the screen meanwhile, nothing opens.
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
      // This is also called after the learner's choice has closed the popup. The code is already being sent
      // then, so `sending` must stay.
      onClose: () => setStage((now) => (now === 'choosing' ? 'idle' : now)),
      handleSMS: () => send(OTP.SMS_BRANDNAME),
      handleZalo: () => send(OTP.SMS_ZALO),
      handleVoice: () => send(OTP.SMS_VOICE),
    },
  };
}
