import { appVersion } from '#/platform/device';

export interface GlobalVariables {
  /** Exactly as the sign-in reply gave it; absent for a guest. */
  accessToken?: string;
  deviceId?: string;
  /** The device's push token. */
  fcmToken: string | null;
  userId?: number | null;
  readonly appVersion: string;
  /** Latest ping times in milliseconds. */
  maxPingUrl: number | null;
  maxPingSocket: number | null;
  /** Microphone steps use the recogniser of the device instead of the server. */
  asrOffline: boolean;
  isGrantPermissionNoti: boolean;
  /** Routing key of the last push; the next situation request sends it once. */
  router_button_discovery: string | null;
  app_user_tier?: string;
}

/**
 * Facts about this run that code outside screens must read at once. Never persisted: every start
 * fills it anew.
 */
export const GlobalVariable: GlobalVariables = {
  fcmToken: null,
  userId: null,
  appVersion,
  maxPingUrl: null,
  maxPingSocket: null,
  asrOffline: true,
  isGrantPermissionNoti: false,
  router_button_discovery: null,
};
