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
  /** How the code came; absent after one by e-mail. */
  channel?: OtpChannel;
}

// Both passwords sign in at once. The way on belongs to no screen: a learner who has pressed Back
// meanwhile must not be left among the forms.

/** Creates the account and welcomes the learner. Rejects with the server's refusal. */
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

/** Gives the account its new password and leads into the app. Rejects with the server's refusal. */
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
