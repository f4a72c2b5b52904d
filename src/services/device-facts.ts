import { appVersion, deviceName, osName, osVersion } from '#/platform/device';

import { attributionFields } from './attribution';
import { GlobalVariable } from './global-variable';

/** The device as sign-ins, profiles and onboarding answers describe it. */
export const deviceFacts = {
  version: appVersion,
  os: `${osName}-${osVersion}`,
  device_name: deviceName,
};

/** Goes with most requests of the learner's own records. */
export const device = () => ({ device_id: GlobalVariable.deviceId });

/** Goes with most requests of a guest, whom the server knows by the device alone. */
export const guestDevice = (): { device_id?: string } =>
  GlobalVariable.accessToken ? {} : device();

/** Whether the server's notifications reach the learner. */
export const notificationFact = () => ({
  is_enable_notification: GlobalVariable.isGrantPermissionNoti,
});

/** With onboarding answers the server also learns where the install came from. */
export const installFacts = async () => ({ ...deviceFacts, ...(await attributionFields()) });
