import { appVersion, deviceName, osName, osVersion } from '#/platform/device';

import { attributionFields } from './attribution';
import { GlobalVariable } from './global-variable';

/**
 * A description of the device. It is part of several requests, such as sign-ins, onboarding answers and
 * ratings.
 */
export const deviceFacts = {
  version: appVersion,
  os: `${osName}-${osVersion}`,
  device_name: deviceName,
};

/** The device's id, as a field of a request. */
export const device = () => ({ device_id: GlobalVariable.deviceId });

/**
 * The device's id for a guest, whom the server can only recognise by it. Empty for a learner who has signed
 * in.
 */
export const guestDevice = (): { device_id?: string } =>
  GlobalVariable.accessToken ? {} : device();

/** The field that tells the server whether the learner has allowed notifications. */
export const notificationFact = () => ({
  is_enable_notification: GlobalVariable.isGrantPermissionNoti,
});

/**
 * The description of the device, and where the install came from. Sent with onboarding answers and sign-ups.
 */
export const installFacts = async () => ({ ...deviceFacts, ...(await attributionFields()) });
