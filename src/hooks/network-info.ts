import NetInfo from '@react-native-community/netinfo';
import { useEffect, useState } from 'react';

/** Whether the device is connected. Until the system's first report it is neither this nor that. */
export function useNetworkInfo() {
  const [isConnected, setIsConnected] = useState<boolean | null>(null);

  useEffect(() => NetInfo.addEventListener((info) => setIsConnected(info.isConnected)), []);

  return { isConnected: isConnected === true, isOffline: isConnected === false };
}
