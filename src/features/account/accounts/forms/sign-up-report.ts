/*
 * Turns the events of the sign-up's first screen into analytics and monitoring calls. The hook
 * reports the screen itself when it mounts, and returns callbacks for the rest. Two refs keep the
 * times at which the screen and the chooser opened, from which later callbacks work out durations
 * in milliseconds. `onContinue` must come before `onChecked`, because the first starts the action
 * that the second stops.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import { SCREEN_NAME } from '#/constants/route-names';
import { OTP, type OtpChannel } from '#/constants/server-codes';
import { DD_RUM_SERVICE, GESTURE, WIDGET } from '#/constants/tracking';
import { monitoring } from '#/services/monitoring';
import {
  trackingData,
  trackingScreen,
  trackingUserEngagement,
  trackPress,
} from '#/services/tracking';

import { EXIT_ERROR, OTP_TYPE, type PhoneCheckResult } from '../logic/one-time-codes';
import { useTrackSignUpScreen } from '../logic/previous-screen';
import type { SendingSteps } from './code-sending';

const STEP = `${SCREEN_NAME.REGISTER_SCREEN}_custom`;
const service = DD_RUM_SERVICE.AUTH;

/**
 * The names in analytics of the buttons that choose how a code is sent. Plain SMS isn't reported, because it
 * may be sent without a press.
 */
const CHOICES: Partial<Record<OtpChannel, string>> = {
  [OTP.SMS_ZALO]: 'zalo_OTP',
  [OTP.SMS_VOICE]: 'phone_OTP',
};

/**
 * The text becomes part of the error's name. A failure without a message passes an empty string,
 * so the name then ends in the underscore.
 */
const reportFailure = (text: string, attributes: object) =>
  monitoring.addError(`${SCREEN_NAME.REGISTER_SUCCESS_SCREEN}_${text}`, {
    source: 'custom',
    detail: 'create_account',
    service,
    ...attributes,
  });

/** Reports to analytics and monitoring what happens on the first screen of the sign-up. */
export function useSignUpReport() {
  const { previousScreen } = useTrackSignUpScreen();
  // The times are refs because they are never rendered, and setting them must not cause another
  // render.
  const openedAt = useRef(0);
  const chooserOpenedAt = useRef(0);

  // As an effect event, this reads the current `previousScreen` without being a dependency, so a
  // later change of it doesn't report the screen again.
  const open = useEffectEvent(() => {
    openedAt.current = Date.now();
    trackingScreen('create_account', previousScreen);
  });
  useEffect(() => open(), []);

  // The callbacks keep the number they were made with, so they have to be made again whenever it
  // changes. `usePhoneForm` does that by calling its `stepsOf` on each render.
  const sendingSteps = (phone: string): SendingSteps => ({
    onChoosing() {
      chooserOpenedAt.current = Date.now();
      trackingScreen('send_OTP');
    },
    onSending(channel) {
      const choice = CHOICES[channel];
      // Plain SMS must skip this: if it is the only channel, `onChoosing` never ran, and the
      // subtraction would use 0 or an old time. For a Zalo press 4 seconds after the chooser
      // opened, about 4000 is reported.
      if (choice) {
        trackingUserEngagement({ engagement_time_msec_OTP: Date.now() - chooserOpenedAt.current });
        trackPress('send_OTP', choice);
      }
      monitoring.addAction(STEP, { service, phone, type: OTP_TYPE.SIGN_UP, smsService: channel });
    },
    onSent: () => trackingScreen('type_OTP'),
    onFailed: (channel, message) =>
      reportFailure(message ?? '', { phone, type: OTP_TYPE.SIGN_UP, smsService: channel }),
  });

  return {
    onLeave: () => trackPress('create_account', 'stop_create_account'),
    onType: () =>
      trackingData({
        screen_name: 'create_account',
        gesture: GESTURE.TYPE,
        widget_type: WIDGET.TEXT_BOX,
        widget_name: 'type_phone_number',
      }),
    onContinue(phone: string) {
      trackPress('create_account', 'continue_create_account');
      // Monitoring pairs the start with the stop by name, so both have to use `STEP`.
      monitoring.startAction(STEP, { service, phone });
    },
    onFree: () =>
      trackingUserEngagement({ engagement_time_msec_name_account: Date.now() - openedAt.current }),
    /** If the check fails, reports `shownError`, the error that was under the field before the check. */
    onChecked(phone: string, { isExits }: PhoneCheckResult, shownError: string) {
      monitoring.stopAction(STEP, { service, phone });
      // Only a failed request counts as an error here. A number that the server refuses has
      // `isExits: true` and isn't reported.
      if (isExits === EXIT_ERROR) reportFailure(shownError, { phone });
    },
    sendingSteps,
  };
}
