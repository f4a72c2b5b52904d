import { SCREEN_NAME } from '#/constants/route-names';
import type { OtpChannel } from '#/constants/server-codes';
import { settings } from '#/constants/settings';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { enterApp, leadIn } from '#/features/account/way-in/enter-app';
import { installFacts } from '#/services/device-facts';
import { monitoring } from '#/services/monitoring';
import { replace } from '#/services/navigation';
import { ask } from '#/store/ask';

import { changePasswordWithOTP, register } from './requests/signing-in';

interface ChosenPassword {
  phone: string;
  password: string;
  /** How the code was sent. Absent for a code by e-mail. */
  channel?: OtpChannel;
}

// Both functions below also sign the learner in. The next screen opens even if the learner has pressed Back
// meanwhile, because nobody who is signed in should be left on the sign-in forms.

/** Creates the account and opens its welcome screen. Rejects if the server refuses. */
export async function createAccount({ phone, password }: ChosenPassword) {
  const facts = await installFacts();
  const customData = await ask(register, {
    phone,
    password,
    app_name: settings.APP_NAME,
    ...facts,
  });
  monitoring.addAction('Register_success', { service: DD_RUM_SERVICE.AUTH });
  leadIn(() => replace(SCREEN_NAME.REGISTER_SUCCESS_SCREEN, { customData }));
}

/** Gives the account its new password and leads into the app. Rejects if the server refuses. */
export async function resetPassword({ phone, password, channel }: ChosenPassword) {
  await ask(changePasswordWithOTP, {
    phone,
    type: 'phone',
    pass: password,
    sms_service_provider: channel,
  });
  monitoring.addAction('Change_password_success', { service: DD_RUM_SERVICE.AUTH });
  await enterApp(() => replace(SCREEN_NAME.QUESTION_START_SCREEN));
}
