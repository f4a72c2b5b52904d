import NetInfo from '@react-native-community/netinfo';
import { useEffect, useState } from 'react';

/**
 * Whether the device is connected. Both values are false until the system has reported for the first time.
 */
export function useNetworkInfo() {
  const [isConnected, setIsConnected] = useState<boolean | null>(null);

  useEffect(() => NetInfo.addEventListener((info) => setIsConnected(info.isConnected)), []);

  return { isConnected: isConnected === true, isOffline: isConnected === false };
}
