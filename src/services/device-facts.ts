import { appVersion, deviceName, osName, osVersion } from '#/platform/device';

import { attributionFields } from './attribution';

/** The device as sign-ins, profiles and onboarding answers describe it. */
export const deviceFacts = {
  version: appVersion,
  os: `${osName}-${osVersion}`,
  device_name: deviceName,
};

/** With onboarding answers the server also learns where the install came from. */
export const installFacts = async () => ({ ...deviceFacts, ...(await attributionFields()) });
