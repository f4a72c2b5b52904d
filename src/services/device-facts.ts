import { appVersion, deviceName, osName, osVersion } from '#/platform/device';

import { attributionFields } from './attribution';
import { GlobalVariable } from './global-variable';

/** The description of the device that is sent with sign-ins, profiles and onboarding answers. */
export const deviceFacts = {
  version: appVersion,
  os: `${osName}-${osVersion}`,
  device_name: deviceName,
};

/** The device's id, sent with most requests for the learner's own records. */
export const device = () => ({ device_id: GlobalVariable.deviceId });

/**
 * The device's id for a guest, whom the server can only recognise by it. Empty for a learner who has signed
 * in.
 */
export const guestDevice = (): { device_id?: string } =>
  GlobalVariable.accessToken ? {} : device();

/** Tells the server whether the learner has allowed notifications. */
export const notificationFact = () => ({
  is_enable_notification: GlobalVariable.isGrantPermissionNoti,
});

/** The description of the device, and where the install came from. Sent with onboarding answers. */
export const installFacts = async () => ({ ...deviceFacts, ...(await attributionFields()) });
