import { appVersion } from '#/platform/device';

export interface GlobalVariables {
  /** The access token, exactly as the sign-in reply contained it. Absent for a guest. */
  accessToken?: string;
  deviceId?: string;
  /** The device's push token. */
  fcmToken: string | null;
  userId?: number | null;
  readonly appVersion: string;
  /** The latest ping times of the app's server and of the one for live conversations, in milliseconds. */
  maxPingUrl: number | null;
  maxPingSocket: number | null;
  /**
   * Whether the server wants speech to be recognised on the device. It only changes what some speaking steps
   * show: all speech is still sent to the server.
   */
  asrOffline: boolean;
  isGrantPermissionNoti: boolean;
  /**
   * What the last push notification was about, such as a kind of lesson ("hoc_tu"). The next request for
   * topics sends it, and clears it here.
   */
  router_button_discovery: string | null;
  app_user_tier?: string;
}

/**
 * Facts that code outside components has to read synchronously. They aren't stored: each start of the app
 * sets them again.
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
