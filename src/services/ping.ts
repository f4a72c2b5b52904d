import NetInfo from '@react-native-community/netinfo';

import { settings } from '#/constants/settings';
import { ping } from '#/platform/ping';

/** The assumed ping time, in milliseconds, if none can be measured. It counts as a good connection. */
const UNKNOWN = 100;

async function measure(server: string) {
  const { isConnected, isInternetReachable } = await NetInfo.fetch();
  if (!server || !isConnected || isInternetReachable === false) return UNKNOWN;
  return ping(/^https?:/.test(server) ? server : `https://${server}`).catch(() => UNKNOWN);
}

/** Measures how many milliseconds the app's server takes to answer. */
export const handleCheckPingNetwork = () => measure(settings.API_URL);
/** Measures how many milliseconds the server for live conversations takes to answer. */
export const handleCheckPingSocket = () => measure(settings.DOMAIN_GRPC);
