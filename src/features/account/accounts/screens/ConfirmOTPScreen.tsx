/*
 * Checks a code that was sent to a phone, lets the learner request another and leads on to the new
 * password. `channel` starts as the route parameter and follows the last code that was sent
 * successfully. It selects the caption, goes along with a check and is used again for a resend. A
 * right code is stored in `verified` with its own channel, and that state triggers the navigation.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { screen } from '#/components/screen';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { OTP, type OtpChannel } from '#/constants/server-codes';
import { useLeadOn } from '#/hooks/lead-on';
import { goBack, replace } from '#/services/navigation';
import { trackingScreen, trackingUserEngagement } from '#/services/tracking';
import { useRequest } from '#/store/use-request';

import { CodeScreen } from '../components/CodeScreen';
import { SmsOffer } from '../components/SmsOffer';
import { TIME_COUNTDOWN_OTP_SMS, useCodeForm } from '../forms/code-form';
import { codeReport } from '../forms/code-report';
import { useCountdown } from '../forms/countdown';
import { requestOtp } from '../logic/one-time-codes';
import { verifyOTPSMS } from '../requests/codes';
import type { CodeParams } from '../route-params';

/**
 * The lookup by `channel` needs an entry here for each channel that a code can take.
 */
const SENT_TO = {
  [OTP.SMS_ZALO]: 'Nhập mã gồm 6 chữ số đã gửi tới Zalo',
  [OTP.SMS_VOICE]: 'Nhập mã gồm 6 chữ số đang gọi đến',
  [OTP.SMS_BRANDNAME]: 'Nhập mã gồm 6 chữ số đã gửi tới',
};

function leave() {
  codeReport.press('no_OTP');
  goBack();
}

/**
 * The screen where the learner enters the code that was sent to their phone, to create an account or to set
 * a new password.
 */
function ConfirmOTPScreen({ phone, smsType, sms_service_provider, onlySms }: CodeParams) {
  const navigation = useNavigation();
  // `Date.now` is passed without a call, so React runs it once for the first render and the time
  // stays the same in later ones.
  const [openedAt] = useState(Date.now);
  const [channel, setChannel] = useState(sms_service_provider);
  const [secondsToSms, restartSmsOffer] = useCountdown(TIME_COUNTDOWN_OTP_SMS);
  const form = useCodeForm();
  const [verify, isVerifying] = useRequest(verifyOTPSMS);
  /**
   * Set when the learner has entered the right code. Contains how that code was sent, because they may have
   * requested another code since.
   */
  const [verified, setVerified] = useState<Pick<CodeParams, 'sms_service_provider'>>();

  useLeadOn(!!verified, () => {
    trackingUserEngagement({ engagement_time_msec_type: Date.now() - openedAt });
    // `verified` supplies the channel of the right code. The current `channel` may already belong
    // to a newer one.
    replace(SCREEN_NAME.UPDATE_PASSWORD_SCREEN, { phone, smsType, ...verified });
    trackingScreen('create_password');
    const smsService = verified?.sms_service_provider;
    codeReport.step('verify_OTP_success', { smsService, type: smsType });
  });

  const verifyOTP = (otp: string) =>
    verify({
      data: { phone, otp, action: smsType, sms_service_provider: channel },
      // This callback keeps the `channel` of the render in which the check began. If a plain SMS
      // is sent while a Zalo code is being checked, `channel` becomes SMS_BRANDNAME, but SMS_ZALO
      // is stored here.
      onSuccess: () => setVerified({ sms_service_provider: channel }),
      onFail(failure) {
        const message = form.refuse(failure.message);
        codeReport.failure('verify_OTP_fail', { smsService: channel, type: smsType, message });
      },
    });

  /**
   * Requests another code. Reports `step` to monitoring, and then the outcome, as `step` with "_success" or
   * "_fail" appended.
   */
  function sendCode(by: OtpChannel, step: string, details?: object) {
    codeReport.step(step, details);
    form.onRequest();
    void requestOtp({
      phoneNumber: phone,
      smsType,
      smsServiceProvider: by,
      onSuccess() {
        // Changed only after a success. If the sending fails, the caption and the next check still
        // refer to the channel of the code that the learner has.
        if (by !== channel) setChannel(by);
        codeReport.step(`${step}_success`, details);
      },
      onFail({ response }) {
        codeReport.failure(`${step}_fail`, details);
        // The failure is reported in any case, but the toast is left out if the learner is on
        // another screen by now.
        if (!navigation.isFocused()) return;
        showError({ title: response.message || 'Đã có lỗi xảy ra, bạn thử lại sau nhé!' });
      },
    });
  }

  function requestNewOtp() {
    codeReport.press('resend_OTP');
    // A resend by the current channel also starts the wait for the SMS offer again, so that the
    // new code gets time to arrive.
    restartSmsOffer();
    sendCode(channel, 'resend_OTP');
  }

  function requestOtherOtp(other: OtpChannel) {
    codeReport.press('other_option');
    sendCode(other, 'resend_other_OTP', { smsService: other });
  }

  function handleNewSmsOtp() {
    requestOtherOtp(OTP.SMS_BRANDNAME);
    restartSmsOffer();
  }

  return (
    <CodeScreen
      onPressBack={leave}
      sentTo={SENT_TO[channel]}
      address={phone}
      form={form}
      verifyOTP={verifyOTP}
      isVerifying={isVerifying}
      requestNewOtp={requestNewOtp}
    >
      {!onlySms && <SmsOffer secondsLeft={secondsToSms} onPress={handleNewSmsOtp} />}
    </CodeScreen>
  );
}

export default screen('CONFIRM_OTP_SCREEN', ConfirmOTPScreen, ['phone']);
