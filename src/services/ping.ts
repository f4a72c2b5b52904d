import NetInfo from '@react-native-community/netinfo';

import { settings } from '#/constants/settings';
import { ping } from '#/platform/ping';

/** What counts as a good connection stands for a time that could not be taken. */
const UNKNOWN = 100;

async function measure(server: string) {
  const { isConnected, isInternetReachable } = await NetInfo.fetch();
  if (!server || !isConnected || isInternetReachable === false) return UNKNOWN;
  return ping(/^https?:/.test(server) ? server : `https://${server}`).catch(() => UNKNOWN);
}

/** Milliseconds that the app's server takes to answer. */
export const handleCheckPingNetwork = () => measure(settings.API_URL);
/** Milliseconds that the server of live conversations takes to answer. */
export const handleCheckPingSocket = () => measure(settings.DOMAIN_GRPC);
